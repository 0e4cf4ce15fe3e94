/** Which trips are live or about to start. */
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { CarpoolSlot, CarpoolTripStatus } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS, now } from '@/core/time';
import {
  confirmedPassengerUids,
  eventTripId,
  isTripActive,
  slotTripStatus,
  standaloneOfferTripStatus,
  standaloneTripId,
  tripStatusAt,
} from '@/services/carpool/tripRules';

/**
 * Holds what both kinds of trip share; `kind` tells whether an `offer` or an `event` with its
 * `slot` comes along.
 */
interface Trip {
  tripId: string;
  driverUid: string;
  driverName: string;
  tripStatus: CarpoolTripStatus;
}
export type RideTrip = Trip & { kind: 'standalone'; offer: StandaloneRide };
export type ActiveCarpoolTrip = RideTrip | (Trip & { kind: 'event'; event: TeamEvent; slot: CarpoolSlot });

const AHEAD_MS = 3 * HOUR_MS;
const LATE_MS = HOUR_MS / 2;

/**
 * Both ends are included. For a departure at 14:00 a scheduled trip is live from 11:00, when
 * `ahead` is 3 hours, until 14:30, when it is minus half an hour. An active status counts at
 * whatever time.
 */
function isLive(status: CarpoolTripStatus, departure: Date, time: Date): boolean {
  const ahead = departure.getTime() - time.getTime();
  return isTripActive(status) || (status === 'scheduled' && ahead <= AHEAD_MS && ahead >= -LATE_MS);
}

export const tripOfRide = (offer: StandaloneRide, time = now()): RideTrip => ({
  kind: 'standalone',
  offer,
  tripId: standaloneTripId(offer.id),
  driverUid: offer.driver_uid,
  driverName: offer.driver_name,
  tripStatus: tripStatusAt(standaloneOfferTripStatus(offer), offer.departs_at, time),
});

/** Those under way first. */
export function findActiveCarpoolTripsForUser(
  uid: string,
  events: readonly TeamEvent[],
  offers: readonly StandaloneRide[],
  time = now(),
): ActiveCarpoolTrip[] {
  // Rides and event cars name these two fields alike, so one check serves both.
  const isAboard = ({ driver_uid, passengers }: Pick<CarpoolSlot, 'driver_uid' | 'passengers'>) =>
    driver_uid === uid || confirmedPassengerUids(passengers).includes(uid);
  // The two kinds keep their departure in different fields, so it is copied next to the trip for
  // the filter below.
  const ofOffers = offers.filter(isAboard).map((offer): ActiveCarpoolTrip & { departure: Date } => ({
    ...tripOfRide(offer, time),
    departure: offer.departs_at,
  }));
  // Each car of an event is a trip of its own, with an id made from event and driver. The event's
  // start stands for the departure.
  const ofEvents = events.flatMap(event =>
    (event.carpool_slots ?? []).filter(isAboard).map((slot): ActiveCarpoolTrip & { departure: Date } => ({
      kind: 'event',
      event,
      slot,
      tripId: eventTripId(event.id, slot.driver_uid),
      driverUid: slot.driver_uid,
      driverName: slot.driver_name,
      tripStatus: tripStatusAt(slotTripStatus(slot), event.starts_at, time),
      departure: event.starts_at,
    })),
  );
  // Subtracting the flags puts active trips before scheduled ones. The sort is stable, so within
  // each group the offers stay ahead of the event cars.
  return [...ofOffers, ...ofEvents]
    .filter(({ tripStatus, departure }) => isLive(tripStatus, departure, time))
    .sort((a, b) => Number(isTripActive(b.tripStatus)) - Number(isTripActive(a.tripStatus)));
}
