/** The writes to `carpool_trip_live`, each for a transaction that may also change the ride it belongs to. */
import { arrayRemove, arrayUnion, serverTimestamp, type Transaction } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import {
  type CarpoolLiveTrip,
  type CarpoolTripKind,
  carpoolLiveTripFromFirestore,
} from '@/core/records/carpoolLiveTrip';
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import type { Stored } from '@/core/records/read';
import type { TeamEvent } from '@/core/records/teamEvent';
import { eventTripId, isTripActive, slotTripStatus, startOfLiveTrips } from './tripRules';

/** As it counts now: one that its driver has forgotten has ended, and its last position isn't shown. */
export function readLiveTrip(id: string, data: Stored): CarpoolLiveTrip {
  const trip = carpoolLiveTripFromFirestore(id, data);
  const isForgotten = trip.active && trip.started_at !== undefined && trip.started_at < startOfLiveTrips();
  return isForgotten ? { ...trip, active: false, location: undefined } : trip;
}

export const liveTrips = new RecordSet('carpool_trip_live', readLiveTrip);

export interface TripStart {
  tripId: string;
  kind: CarpoolTripKind;
  driverUid: string;
  participantUids: string[];
  offerId?: string;
  eventId?: string;
}

const NO_POSITION = { location: null, heading: null, accuracy_m: null };

export const endOfSharing = () => ({
  active: false,
  ...NO_POSITION,
  ended_at: serverTimestamp(),
  updated_at: serverTimestamp(),
});

/** A trip that was shared before starts afresh. */
export function openLiveTrip(tx: Transaction, trip: TripStart): void {
  tx.set(liveTrips.at(trip.tripId), {
    trip_id: trip.tripId,
    kind: trip.kind,
    offer_id: trip.offerId ?? null,
    event_id: trip.eventId ?? null,
    driver_uid: trip.driverUid,
    participant_uids: [...new Set([trip.driverUid, ...trip.participantUids])],
    active: true,
    ...NO_POSITION,
    started_at: serverTimestamp(),
    ended_at: null,
    updated_at: serverTimestamp(),
  });
}

const isUnderWay = (slot: CarpoolSlot) => isTripActive(slotTripStatus(slot));

/**
 * Clears the position of the event's cars that are under way: all of them, or the given ones. Staff
 * may end a sharing that they may not read, so nothing is read, and the write succeeds whether or
 * not the record exists.
 */
export function closeLiveTripsOf(tx: Transaction, event: TeamEvent, slots = event.carpool_slots ?? []): void {
  for (const { driver_uid } of slots.filter(isUnderWay)) {
    const trip_id = eventTripId(event.id, driver_uid);
    const ended = { trip_id, kind: 'event', event_id: event.id, driver_uid, ...endOfSharing() };
    tx.set(liveTrips.at(trip_id), ended, { merge: true });
  }
}

/**
 * Somebody who gets a seat in a car that has left may follow its position; giving the seat up ends
 * that.
 */
export function setAboard(tx: Transaction, event: TeamEvent, slot: CarpoolSlot, uid: string, isAboard: boolean): void {
  if (!isUnderWay(slot)) return;
  const participant_uids = isAboard ? arrayUnion(uid) : arrayRemove(uid);
  tx.update(liveTrips.at(eventTripId(event.id, slot.driver_uid)), { participant_uids });
}
