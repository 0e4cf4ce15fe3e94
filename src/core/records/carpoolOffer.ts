/** A document of `carpool_offers`: a ride offered without an event. Every member may list them. */
import type { GeoPoint } from '../geo';
import {
  type CarpoolPassenger,
  type CarpoolTripStatus,
  type CarpoolVehicleType,
  isCarpoolVehicleType,
  mapCarpoolTripStatus,
} from './eventCarpool';
import {
  listOf,
  numericOnly,
  oneOf,
  optionalDate,
  optionalText,
  type Stored,
  strictFlag,
  toGeoPoint,
  toText,
} from './read';

/**
 * Stored statuses are checked against this list, and the type is derived from it, so a new status
 * needs adding only here.
 */
const STATUSES = ['open', 'closed', 'in_progress', 'completed', 'cancelled'] as const;
export type CarpoolOfferStatus = (typeof STATUSES)[number];
/** The pickup comes from a document of its own, which only the people of the car may read. */
export type CarpoolOfferPassenger = CarpoolPassenger;

/** What the rules shared by all rides read. */
export interface CarpoolOffer {
  driver_uid: string;
  status: CarpoolOfferStatus;
  trip_status?: CarpoolTripStatus;
  seats: number;
  /**
   * Optional here, but StandaloneRide narrows it to a list that is always present, though it may
   * be empty.
   */
  passengers?: CarpoolOfferPassenger[];
  departs_at: Date;
  club_only?: boolean;
  club_id?: string;
  city: string;
  meeting_location?: GeoPoint;
}

/** As the carpool's screens show it. */
export interface StandaloneRide extends CarpoolOffer {
  id: string;
  driver_name: string;
  title: string;
  destination_label?: string;
  destination_location?: GeoPoint;
  meeting_time?: string;
  meeting_place?: string;
  vehicle_type?: CarpoolVehicleType;
  notes?: string;
  passengers: CarpoolOfferPassenger[];
}

/**
 * An empty name becomes 'Joueur'. A status outside the four words stays undefined instead of being
 * taken for pending. A pickup found in the entry isn't copied.
 */
const toPassenger = (entry: Stored): CarpoolOfferPassenger => ({
  uid: toText(entry.uid),
  name: toText(entry.name) || 'Joueur',
  status: oneOf(entry.status, ['pending', 'confirmed', 'rejected', 'cancelled'] as const),
});

/**
 * Fills gaps so that a screen can show even an incomplete offer. Without a readable departure the
 * ride is dated to the start of 1970, so it counts as long past; without a number of seats it has
 * 0. An unknown status reads as open, whereas an unknown vehicle type is left undefined.
 * Passengers without a uid are dropped, so the list may be shorter than the stored one.
 */
export const offerFromFirestore = (id: string, data: Stored): StandaloneRide => ({
  id,
  driver_uid: toText(data.driver_uid),
  driver_name: toText(data.driver_name),
  club_id: optionalText(data.club_id),
  city: toText(data.city),
  club_only: strictFlag(data.club_only),
  title: toText(data.title),
  destination_label: optionalText(data.destination_label),
  destination_location: toGeoPoint(data.destination_location),
  departs_at: optionalDate(data.departs_at) ?? new Date(0),
  meeting_time: optionalText(data.meeting_time),
  meeting_place: optionalText(data.meeting_place),
  meeting_location: toGeoPoint(data.meeting_location),
  seats: numericOnly(data.seats) ?? 0,
  vehicle_type: isCarpoolVehicleType(data.vehicle_type) ? data.vehicle_type : undefined,
  notes: optionalText(data.notes),
  passengers: listOf(data.passengers, toPassenger).filter(({ uid }) => uid),
  status: oneOf(data.status, STATUSES) ?? 'open',
  trip_status: mapCarpoolTripStatus(data.trip_status),
});
