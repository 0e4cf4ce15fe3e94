/** What the event's carpool panel shows of each car, and to whom. */

import type { GeoPoint } from '@/core/geo';
import { parseCount } from '@/core/parse';
import type { CarpoolSlot, CarpoolVehicleType } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import { formatCount } from '@/i18n/format';
import {
  carpoolAvailableSeats,
  findCarpoolBooking,
  totalCarpoolAvailableSeats,
  totalCarpoolSeats,
} from '@/services/carpool/eventCarpoolRules';
import type { CarpoolSlotPatch } from '@/services/events/carpool/eventCarpoolCommands';

export const isParticipant = (event: TeamEvent, uid: string): boolean =>
  event.organizer_uid === uid || event.invitee_uids.includes(uid);

/** A car without a number of seats can be tried: the service says that its driver hasn't given one. */
export const isBookable = (event: TeamEvent, slot: CarpoolSlot, uid: string): boolean =>
  isParticipant(event, uid) &&
  slot.driver_uid !== uid &&
  !findCarpoolBooking(event, uid) &&
  carpoolAvailableSeats(slot) !== 0;

/** Where somebody is picked up may be a child's home. */
export const seesPickup = (slot: CarpoolSlot, passengerUid: string, viewer: { uid: string; isStaff: boolean }) =>
  viewer.isStaff || viewer.uid === slot.driver_uid || viewer.uid === passengerUid;

export const destinationOf = ({ location_label, city }: Pick<TeamEvent, 'location_label' | 'city'>): string =>
  [location_label, city].filter(Boolean).join(' · ');

export function ridesHeading(slots: CarpoolSlot[]): string {
  const total = totalCarpoolSeats(slots);
  const seats =
    total > 0 ? `${formatCount(totalCarpoolAvailableSeats(slots) ?? total, 'place')} dispo` : 'places à préciser';
  return `Trajets proposés · ${seats}`;
}

export function seatsOf(slot: CarpoolSlot): string {
  const available = carpoolAvailableSeats(slot);
  if (available === undefined) return 'Places non renseignées par le conducteur';
  return available === 0 ? 'Complet' : `${formatCount(available, 'place(s) restante(s)')} sur ${slot.seats}`;
}

/** A car as its driver's form holds it. */
export interface RideForm {
  seats: string;
  vehicle: CarpoolVehicleType;
  time: string;
  place: string;
  point?: GeoPoint;
  notes: string;
}

export const formOfRide = (slot: CarpoolSlot | undefined, seatsByDefault = ''): RideForm => ({
  seats: slot?.seats === undefined ? seatsByDefault : String(slot.seats),
  vehicle: slot?.vehicle_type ?? 'berline',
  time: slot?.meeting_time ?? '',
  place: slot?.meeting_place ?? '',
  point: slot?.meeting_location,
  notes: slot?.notes ?? '',
});

const MAX_SEATS = 99;

/** "3" or "3 places". Undefined for anything that isn't a number of seats. */
export function parseSeats(text: string): number | undefined {
  const seats = parseCount(text.trim().replace(/\s*places?$/i, ''));
  return seats !== undefined && seats >= 1 && seats <= MAX_SEATS ? seats : undefined;
}

/** An emptied field is cleared on the ride. */
export const rideOfForm = ({ vehicle, time, place, point, notes }: RideForm, seats?: number): CarpoolSlotPatch => ({
  seats,
  vehicle_type: vehicle,
  meeting_time: time.trim() || undefined,
  meeting_place: place.trim() || undefined,
  meeting_location: point,
  notes: notes.trim() || undefined,
});
