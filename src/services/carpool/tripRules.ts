/** What every trip has, to an event or standalone: its id, its three states, and who may see the driver's position. */
import type { CarpoolOffer } from '@/core/records/carpoolOffer';
import {
  type CarpoolPassenger,
  type CarpoolSlot,
  type CarpoolTripStatus,
  mapCarpoolTripStatus,
} from '@/core/records/eventCarpool';
import { HOUR_MS, now } from '@/core/time';

type Passenger = Pick<CarpoolPassenger, 'uid' | 'status'>;

export const eventTripId = (eventId: string, driverUid: string): string => `event_${eventId}_${driverUid}`;
export const standaloneTripId = (offerId: string): string => `standalone_${offerId}`;

export const normalizeTripStatus = (value: unknown, fallback: CarpoolTripStatus = 'scheduled'): CarpoolTripStatus =>
  mapCarpoolTripStatus(value) ?? fallback;

export const slotTripStatus = (slot: Pick<CarpoolSlot, 'trip_status'>): CarpoolTripStatus =>
  normalizeTripStatus(slot.trip_status);

/** A cancelled offer is over: it can be neither started nor ended. */
export function standaloneOfferTripStatus(offer: Pick<CarpoolOffer, 'status' | 'trip_status'>): CarpoolTripStatus {
  return offer.trip_status ?? (offer.status === 'cancelled' ? 'completed' : normalizeTripStatus(offer.status));
}

/** A trip ends by itself after so long, though its driver forgets it. The access rules close its position then. */
const LONGEST_TRIP_MS = 6 * HOUR_MS;

/** What began earlier has ended. */
export const startOfLiveTrips = (time = now()): Date => new Date(time.getTime() - LONGEST_TRIP_MS);

/** The stored status, once it is clear that a trip under way must be over. */
export const tripStatusAt = (status: CarpoolTripStatus, departure: Date, time = now()): CarpoolTripStatus =>
  isTripActive(status) && departure < startOfLiveTrips(time) ? 'completed' : status;

export const isTripActive = (status: CarpoolTripStatus): boolean => status === 'in_progress';

export function nextTripStatusOnStart(status: CarpoolTripStatus): CarpoolTripStatus {
  if (status !== 'scheduled') throw new Error('Ce trajet ne peut plus être démarré.');
  return 'in_progress';
}

export function nextTripStatusOnEnd(status: CarpoolTripStatus): CarpoolTripStatus {
  if (!isTripActive(status)) throw new Error('Ce trajet n’est pas en cours.');
  return 'completed';
}

export const isPassengerConfirmed = ({ status = 'confirmed' }: Passenger): boolean => status === 'confirmed';
export const isPassengerPending = ({ status }: Passenger): boolean => status === 'pending';

export const confirmedPassengerUids = (passengers: Passenger[] = []): string[] =>
  passengers
    .filter(isPassengerConfirmed)
    .map(({ uid }) => uid)
    .filter(Boolean);

/** The access rules, which can't loop, check as many seats. */
const SEATS_CHECKED = 20;

/** The passengers who follow the car's position. */
export const followersAmong = (passengers: Passenger[] = []): string[] =>
  confirmedPassengerUids(passengers.slice(0, SEATS_CHECKED));

export const buildTripParticipantUids = (driverUid: string, passengers?: Passenger[]): string[] => [
  ...new Set([driverUid, ...confirmedPassengerUids(passengers)]),
];

export interface TripViewer {
  viewerUid: string;
  driverUid: string;
  tripStatus: CarpoolTripStatus;
}

export const canStartCarpoolTrip = ({ viewerUid, driverUid, tripStatus }: TripViewer): boolean =>
  viewerUid === driverUid && tripStatus === 'scheduled';

export const canEndCarpoolTrip = ({ viewerUid, driverUid, tripStatus }: TripViewer): boolean =>
  viewerUid === driverUid && isTripActive(tripStatus);

export const canPublishLiveLocation = canEndCarpoolTrip;

export const canViewLiveLocation = (trip: TripViewer & { passengers?: Passenger[] }): boolean =>
  isTripActive(trip.tripStatus) && buildTripParticipantUids(trip.driverUid, trip.passengers).includes(trip.viewerUid);
