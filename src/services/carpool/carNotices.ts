/** Who in a car, or around it, has to hear of a change. */
import { signedInAccount } from '@/core/auth/signedInAccount';
import type { GeoPoint } from '@/core/geo';
import { parseTime } from '@/core/parse';
import type { CarpoolPassenger, CarpoolSlot } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { atTime, now } from '@/core/time';
import { formatDate } from '@/i18n/format';
import { type TransactedNotice, tell } from '../notices/tell';
import {
  type Car,
  type CarChange,
  carToEvent,
  carWithdrawn,
  childLosesSeat,
  driversDesignated,
  driversDropped,
  type Rider,
  seatCancelledByGuardian,
  seatGivenUp,
} from '../notices/whoHears';
import { startOfLiveTrips } from './tripRules';

/** Those aboard, and on a ride those who wait for an answer. */
export const ridersIn = ({ passengers = [] }: { passengers?: CarpoolPassenger[] }): Rider[] =>
  passengers
    .map(({ uid, status }, seat) => ({ uid, seat, status }))
    .filter(({ status }) => status !== 'rejected' && status !== 'cancelled');

/** A passenger gives up the seat, or a guardian does it for a child, who then hears it too. */
export const noticesOfFreedSeat = (
  car: Car,
  driven: { driver_uid: string },
  passengerUid: string,
  { uid, display_name: name }: User,
): TransactedNotice[] =>
  uid === passengerUid
    ? [seatGivenUp(car, driven, name)]
    : [seatCancelledByGuardian(car, driven, name), childLosesSeat(car, passengerUid, name)];

interface Rendezvous {
  meeting_place?: string;
  meeting_location?: GeoPoint;
  seats?: number;
}

/** What passengers must know of a change, or undefined when nothing concerns them. */
export function changeOf(before: Rendezvous, after: Rendezvous, time: boolean, departure?: string) {
  const place =
    before.meeting_place !== after.meeting_place ||
    before.meeting_location?.latitude !== after.meeting_location?.latitude ||
    before.meeting_location?.longitude !== after.meeting_location?.longitude;
  const hasFewerSeats = after.seats !== undefined && before.seats !== undefined && after.seats < before.seats;
  return time || place || hasFewerSeats ? ({ time, place, departure } satisfies CarChange) : undefined;
}

/** The driver types the departure as they like. */
export function changeOfSlot(before: CarpoolSlot, after: CarpoolSlot): CarChange | undefined {
  const leaves = parseTime(after.meeting_time ?? '');
  const departure = leaves && formatDate(atTime(now(), leaves.hours, leaves.minutes), 'time');
  return changeOf(before, after, before.meeting_time !== after.meeting_time, departure);
}

const without = (uids: readonly string[], others: readonly string[]) => uids.filter(uid => !others.includes(uid));

/**
 * After the staff have named an event's drivers. Those who lose their car are still invited, which gives the staff the
 * right to tell them. Returns whether everybody concerned has been told.
 */
export async function tellOfDrivers(before: TeamEvent, uids: readonly string[]): Promise<boolean> {
  if (before.starts_at < startOfLiveTrips()) return true;
  const car = carToEvent(before);
  const designated = (before.carpool_slots ?? []).filter(({ volunteered }) => !volunteered);
  const earlier = designated.map(({ driver_uid }) => driver_uid);
  const dropped = designated.filter(({ driver_uid }) => !uids.includes(driver_uid));
  const notices = [
    driversDesignated(car, without(uids, earlier)),
    driversDropped(car, without(earlier, uids)),
    ...dropped.flatMap(slot => ridersIn(slot).map(rider => carWithdrawn(car, rider, slot.driver_name))),
  ];
  const concerned = notices.flatMap(({ to }) => to).filter(uid => uid !== signedInAccount()?.uid);
  const told = await Promise.all(notices.map(tell));
  return told.reduce((sum, count) => sum + count, 0) === concerned.length;
}
