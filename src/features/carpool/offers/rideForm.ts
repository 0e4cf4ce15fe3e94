/** A standalone ride as its driver's form holds it. */
import type { GeoPoint } from '@/core/geo';
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { CarpoolVehicleType } from '@/core/records/eventCarpool';
import type { MessageKey } from '@/i18n/translate';
import type { StandaloneRideDraft } from '@/services/carpool/carpoolOffersService';
import {
  formatFrenchDepartureDate,
  formatFrenchDepartureTime,
  parseFrenchDeparture,
} from '@/services/carpool/departure';
import { defaultSeatsForVehicleType } from '@/services/carpool/vehicles';

/**
 * The texts are kept exactly as typed, and are checked and parsed only in readStandaloneForm.
 */
export interface StandaloneForm {
  title: string;
  destination: string;
  date: string;
  time: string;
  place: string;
  point?: GeoPoint;
  seats: number;
  /**
   * Undefined for a stored ride without a vehicle type, which must then be chosen before saving.
   */
  vehicle?: CarpoolVehicleType;
  notes: string;
  clubOnly: boolean;
}

/**
 * A new ride starts as a 'berline' with the default seats for it. A stored ride without a type is
 * not given one, so the form doesn't invent a vehicle.
 */
export const formOfOffer = (offer?: StandaloneRide): StandaloneForm => ({
  title: offer?.title ?? '',
  destination: offer?.destination_label ?? '',
  date: offer ? formatFrenchDepartureDate(offer.departs_at) : '',
  time: offer ? formatFrenchDepartureTime(offer.departs_at) : '',
  place: offer?.meeting_place ?? '',
  point: offer?.meeting_location,
  seats: offer?.seats ?? defaultSeatsForVehicleType('berline'),
  vehicle: offer ? offer.vehicle_type : 'berline',
  notes: offer?.notes ?? '',
  clubOnly: offer?.club_only ?? false,
});

type Problem = [title: MessageKey, text: MessageKey];

/** The ride to store, or the first thing that is missing. */
export function readStandaloneForm(form: StandaloneForm): { draft: StandaloneRideDraft } | { problem: Problem } {
  const key = 'carpool.standalone.form';
  // Trimmed for the check only: the draft takes the title as typed.
  if (!form.title.trim()) return { problem: [`${key}.titleRequired`, `${key}.titleRequiredBody`] };
  if (form.seats < 1) return { problem: [`${key}.seatsRequired`, `${key}.seatsRequiredBody`] };
  if (!form.vehicle) return { problem: ['carpool.vehicle.required', 'carpool.vehicle.requiredBody'] };
  // Accepts the French way of writing times: "18h30" and "18 h 30" both become "18:30" before
  // parsing.
  const departs_at = parseFrenchDeparture(form.date, form.time.replace(/\s*h\s*/i, ':'));
  if (!departs_at) return { problem: [`${key}.dateInvalid`, `${key}.dateInvalidBody`] };
  // Either is enough: a written place or a point on the map.
  if (!form.place.trim() && !form.point) return { problem: [`${key}.pickupRequired`, `${key}.pickupRequiredBody`] };
  // meeting_time is written anew from the parsed departure, so its format doesn't depend on the
  // typing; a blank time gives an empty string.
  const draft = {
    title: form.title,
    destination_label: form.destination,
    departs_at,
    meeting_time: form.time.trim() && formatFrenchDepartureTime(departs_at),
    meeting_place: form.place,
    meeting_location: form.point,
    seats: form.seats,
    vehicle_type: form.vehicle,
    notes: form.notes,
    club_only: form.clubOnly,
  };
  return { draft };
}
