/** Which trips are live or about to start, and which cars to an event suit the user best. */
import { distanceBetween, type GeoPoint } from '@/core/geo';
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { CarpoolSlot, CarpoolTripStatus } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS, now } from '@/core/time';
import { rankScore } from '@/services/brain/ranking';
import {
  confirmedPassengerUids,
  eventTripId,
  isTripActive,
  slotTripStatus,
  standaloneOfferTripStatus,
  standaloneTripId,
} from '@/services/carpool/tripRules';

interface Trip {
  tripId: string;
  driverUid: string;
  driverName: string;
  tripStatus: CarpoolTripStatus;
}
export type ActiveCarpoolTrip = Trip &
  ({ kind: 'standalone'; offer: StandaloneRide } | { kind: 'event'; event: TeamEvent; slot: CarpoolSlot });

export interface CarpoolEventRide {
  event: TeamEvent;
  slot: CarpoolSlot;
}

const AHEAD_MS = 3 * HOUR_MS;
const LATE_MS = HOUR_MS / 2;

function isLive(status: CarpoolTripStatus, departure: Date, time: Date): boolean {
  const ahead = departure.getTime() - time.getTime();
  return isTripActive(status) || (status === 'scheduled' && ahead <= AHEAD_MS && ahead >= -LATE_MS);
}

/** Those under way first. */
export function findActiveCarpoolTripsForUser(
  uid: string,
  events: readonly TeamEvent[],
  offers: readonly StandaloneRide[],
  time = now(),
): ActiveCarpoolTrip[] {
  const isAboard = ({ driver_uid, passengers }: Pick<CarpoolSlot, 'driver_uid' | 'passengers'>) =>
    driver_uid === uid || confirmedPassengerUids(passengers).includes(uid);
  const ofOffers = offers.filter(isAboard).map((offer): ActiveCarpoolTrip & { departure: Date } => ({
    kind: 'standalone',
    offer,
    tripId: standaloneTripId(offer.id),
    driverUid: offer.driver_uid,
    driverName: offer.driver_name,
    tripStatus: standaloneOfferTripStatus(offer),
    departure: offer.departs_at,
  }));
  const ofEvents = events.flatMap(event =>
    (event.carpool_slots ?? []).filter(isAboard).map((slot): ActiveCarpoolTrip & { departure: Date } => ({
      kind: 'event',
      event,
      slot,
      tripId: eventTripId(event.id, slot.driver_uid),
      driverUid: slot.driver_uid,
      driverName: slot.driver_name,
      tripStatus: slotTripStatus(slot),
      departure: event.starts_at,
    })),
  );
  return [...ofOffers, ...ofEvents]
    .filter(({ tripStatus, departure }) => isLive(tripStatus, departure, time))
    .sort((a, b) => Number(isTripActive(b.tripStatus)) - Number(isTripActive(a.tripStatus)));
}

const URBAN_SPEED_KMH = 42;

export function travelLabel(km: number | null): string | undefined {
  if (!km || km <= 0) return undefined;
  const minutes = Math.max(1, Math.round((km / URBAN_SPEED_KMH) * 60));
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  if (hours === 0) return `~${minutes} min`;
  return rest > 0 ? `~${hours} h ${rest} min` : `~${hours} h`;
}

/** From 0 to 100, by the way to the meeting point, the car's seats, and how soon the event is. */
export function scoreOfRide({ event, slot }: CarpoolEventRide, from?: GeoPoint, time = now()): number {
  const km = distanceBetween(from, slot.meeting_location);
  const near = km === null ? 0.5 : Math.max(0.15, 1 - km / 40);
  const { seats = 3 } = slot;
  const room = seats >= 2 ? 0.85 : seats >= 1 ? 0.65 : 0.4;
  const hours = (event.starts_at.getTime() - time.getTime()) / HOUR_MS;
  return rankScore(0.55 * near + 0.3 * room + (hours >= 0 && hours <= 48 ? 0.15 : 0));
}

/** Equal ones keep their order. */
export function sortCarpoolRides(rides: readonly CarpoolEventRide[], from?: GeoPoint, time = now()) {
  return rides
    .map(ride => ({ ride, score: scoreOfRide(ride, from, time) }))
    .sort((a, b) => b.score - a.score)
    .map(({ ride }) => ride);
}
