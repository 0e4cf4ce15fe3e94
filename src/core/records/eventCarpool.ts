/** The cars that go to a team event, and their occupants' messages. */
import type { GeoPoint } from '../geo';
import {
  numericOnly,
  oneOf,
  optionalListOf,
  optionalText,
  type Stored,
  strictFlag,
  toDate,
  toGeoPoint,
  toText,
  triState,
} from './read';

/**
 * Serves twice: as the list that stored values are checked against at run time, and as the source
 * of the type below. An entry added here is accepted by both at once.
 */
export const CARPOOL_VEHICLE_TYPES = [
  'citadine',
  'berline',
  'break',
  'suv',
  'monospace',
  'utilitaire',
  'pickup',
  'minibus',
  'car',
] as const;
export type CarpoolVehicleType = (typeof CARPOOL_VEHICLE_TYPES)[number];

/**
 * Narrows an unknown value to the union, so that the slot mapper can use it without a cast. It
 * compares with undefined because that is how `oneOf` reports a value outside the list.
 */
export const isCarpoolVehicleType = (value: unknown): value is CarpoolVehicleType =>
  oneOf(value, CARPOOL_VEHICLE_TYPES) !== undefined;

const TRIP_STATUSES = ['scheduled', 'in_progress', 'completed'] as const;
export type CarpoolTripStatus = (typeof TRIP_STATUSES)[number];

const PASSENGER_STATUSES = ['pending', 'confirmed', 'rejected', 'cancelled'] as const;
export type CarpoolPassengerStatus = (typeof PASSENGER_STATUSES)[number];

export interface CarpoolPassenger {
  uid: string;
  name: string;
  pickup_place?: string;
  pickup_location?: GeoPoint;
  /** Without one, a passenger counts as confirmed. */
  status?: CarpoolPassengerStatus;
}

/** One for each driver. */
export interface CarpoolSlot {
  driver_uid: string;
  driver_name: string;
  /**
   * Undefined means that no number was stored, which is not the same as 0 seats; a caller has to
   * handle both.
   */
  seats?: number;
  vehicle_type?: CarpoolVehicleType;
  meeting_time?: string;
  meeting_place?: string;
  meeting_location?: GeoPoint;
  notes?: string;
  volunteered: boolean;
  trip_status?: CarpoolTripStatus;
  passengers?: CarpoolPassenger[];
  /** On a detection day: a minor, or somebody from outside the organizing club, has got in since the car was empty. */
  carries_minor?: boolean;
  carries_visitor?: boolean;
}

export interface CarpoolMessage {
  id: string;
  author_uid: string;
  author_name: string;
  body: string;
  created_at: Date;
}

/**
 * Gives undefined for a status outside the list and leaves the choice of a default to the caller.
 * The slot mapper uses it too, so a status read on its own and one read within a car follow the
 * same rule.
 */
export const mapCarpoolTripStatus = (value: unknown): CarpoolTripStatus | undefined => oneOf(value, TRIP_STATUSES);

/**
 * `status` gets no default here, because a missing one already has a meaning for those who count
 * passengers. Filling in "pending" would change how older entries count.
 */
const mapPassenger = (passenger: Stored): CarpoolPassenger => ({
  uid: toText(passenger.uid),
  name: toText(passenger.name),
  pickup_place: optionalText(passenger.pickup_place),
  pickup_location: toGeoPoint(passenger.pickup_location),
  status: oneOf(passenger.status, PASSENGER_STATUSES),
});

/**
 * Undefined is a possible result besides an empty list, for the cars as for each car's passengers,
 * so callers need `?.` or a fallback. The two `carries_` fields go through `triState` and may stay
 * undefined, unlike `volunteered`, which ends up as a boolean.
 */
export const mapCarpoolSlots = (value: unknown): CarpoolSlot[] | undefined =>
  optionalListOf(value, slot => ({
    driver_uid: toText(slot.driver_uid),
    driver_name: toText(slot.driver_name),
    seats: numericOnly(slot.seats),
    vehicle_type: isCarpoolVehicleType(slot.vehicle_type) ? slot.vehicle_type : undefined,
    meeting_time: optionalText(slot.meeting_time),
    meeting_place: optionalText(slot.meeting_place),
    meeting_location: toGeoPoint(slot.meeting_location),
    notes: optionalText(slot.notes),
    volunteered: strictFlag(slot.volunteered),
    trip_status: mapCarpoolTripStatus(slot.trip_status),
    passengers: optionalListOf(slot.passengers, mapPassenger),
    carries_minor: triState(slot.carries_minor),
    carries_visitor: triState(slot.carries_visitor),
  }));

/**
 * These messages are entries of a list and not documents, so their id is read from the entry
 * itself instead of being passed in.
 */
export const mapCarpoolMessages = (value: unknown): CarpoolMessage[] | undefined =>
  optionalListOf(value, message => ({
    id: toText(message.id),
    author_uid: toText(message.author_uid),
    author_name: toText(message.author_name),
    body: toText(message.body),
    created_at: toDate(message.created_at),
  }));
