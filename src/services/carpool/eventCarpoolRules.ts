/** The seats, drivers and bookings of a team event, as screens and reminders count them. */
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import type { EventTask, TeamEvent } from '@/core/records/teamEvent';
import { stampedId } from '@/core/stampedId';

/**
 * Asking for the slots alone lets callers pass a bare object instead of a whole event.
 */
type Rides = Pick<TeamEvent, 'carpool_slots'>;

/** Every entry takes a seat, whatever its status. */
export const carpoolPassengerCount = (slot: CarpoolSlot): number => slot.passengers?.length ?? 0;

/** Unknown until the driver has said how many they offer. */
export const carpoolAvailableSeats = (slot: CarpoolSlot): number | undefined =>
  slot.seats === undefined ? undefined : Math.max(0, slot.seats - carpoolPassengerCount(slot));

/**
 * A car of unknown size adds 0, so this is a lower bound: 4 seats and an unknown car give 4, where
 * the count of free seats gives undefined.
 */
export const totalCarpoolSeats = (slots: CarpoolSlot[] = []): number =>
  slots.reduce((total, { seats = 0 }) => total + seats, 0);

/** Unknown while any car's number is unknown. */
export const totalCarpoolAvailableSeats = (slots: CarpoolSlot[] = []): number | undefined =>
  slots.some(({ seats }) => seats === undefined)
    ? undefined
    : slots.reduce((total, slot) => total + (carpoolAvailableSeats(slot) ?? 0), 0);

export const isCarpoolPassenger = ({ passengers = [] }: CarpoolSlot, uid: string): boolean =>
  passengers.some(passenger => passenger.uid === uid);

/**
 * Somebody listed in several cars gets the first in slot order. Like the seat count, this ignores
 * the passenger's status.
 */
export function findCarpoolBooking(event: Rides, uid: string): { slot: CarpoolSlot; driverUid: string } | undefined {
  const slot = event.carpool_slots?.find(slot => isCarpoolPassenger(slot, uid));
  return slot && { slot, driverUid: slot.driver_uid };
}

export const carpoolSlotForDriver = (event: Rides, driverUid: string): CarpoolSlot | undefined =>
  event.carpool_slots?.find(slot => slot.driver_uid === driverUid);

export const isCarpoolDriver = (event: Rides, uid: string): boolean => carpoolSlotForDriver(event, uid) !== undefined;

/**
 * `availableTotal` can't be derived from `seatTotal` minus the passengers, since an overfull car
 * counts as 0 free seats. One person may be a driver and hold a booking in another car at once.
 */
export interface CarpoolEventSummary {
  driverCount: number;
  seatTotal: number;
  availableTotal?: number;
  isDriver: boolean;
  myBookingDriverUid?: string;
}

export const carpoolEventSummaryForUser = (event: Rides, uid: string): CarpoolEventSummary => ({
  driverCount: event.carpool_slots?.length ?? 0,
  seatTotal: totalCarpoolSeats(event.carpool_slots),
  availableTotal: totalCarpoolAvailableSeats(event.carpool_slots),
  isDriver: isCarpoolDriver(event, uid),
  myBookingDriverUid: findCarpoolBooking(event, uid)?.driverUid,
});

export interface CarpoolDriverBalance {
  uid: string;
  name: string;
  trips: number;
  last_trip_at: Date;
}

/** Who drives how often, the most willing first. */
export function aggregateCarpoolBalance(
  events: Pick<TeamEvent, 'carpool_slots' | 'starts_at'>[],
): CarpoolDriverBalance[] {
  // Keyed by uid, so two drivers who share a name stay apart.
  const drivers = new Map<string, CarpoolDriverBalance>();
  for (const { carpool_slots = [], starts_at } of events) {
    for (const { driver_uid: uid, driver_name: name } of carpool_slots) {
      // The name is taken from the first slot met for this driver; a different one in a later
      // event is ignored. Every slot counts as a trip, whatever the event's date, so the caller
      // decides the period by the events it passes.
      const driver = drivers.get(uid) ?? { uid, name, trips: 0, last_trip_at: starts_at };
      driver.trips += 1;
      // Events may arrive in any order, so the date only ever moves forward.
      if (starts_at > driver.last_trip_at) driver.last_trip_at = starts_at;
      drivers.set(uid, driver);
    }
  }
  // Equal trip counts subtract to 0, which is falsy, and the names then decide.
  return [...drivers.values()].sort((a, b) => b.trips - a.trips || a.name.localeCompare(b.name));
}

export type CarpoolScope = 'all' | 'match' | 'training' | 'event';

/**
 * A type named in none of these lists, such as `competition`, shows under `all` alone. A new event
 * type has to be added here to appear in a narrower scope.
 */
export function matchesCarpoolScopeFilter({ event_type }: Pick<TeamEvent, 'event_type'>, scope: CarpoolScope): boolean {
  if (scope === 'all') return true;
  if (scope === 'match') return event_type === 'friendly' || event_type === 'tournament';
  if (scope === 'training') return event_type === 'training';
  return event_type === 'detection' || event_type === 'meeting' || event_type === 'other';
}

export const NOT_A_PARTICIPANT = 'Réservé aux personnes convoquées à cet événement.';

/**
 * Throws instead of returning false, so it has to run before the change it guards. The organizer
 * passes even when not among the invitees.
 */
export function assertCarpoolParticipant(event: Pick<TeamEvent, 'organizer_uid' | 'invitee_uids'>, uid: string): void {
  if (event.organizer_uid !== uid && !event.invitee_uids.includes(uid)) throw new Error(NOT_A_PARTICIPANT);
}

export const newCarpoolMessageId = (): string => stampedId('cp');
export const newEventTaskId = (): string => stampedId('task');

/** The event's tasks, with the carpool task naming these drivers and open again. */
export function mergeCarpoolTask(tasks: EventTask[] | undefined, slots: CarpoolSlot[]): EventTask[] {
  const known = tasks ?? [];
  const earlier = known.find(({ kind }) => kind === 'carpool');
  // Only the id carries over from the earlier task; an empty one is replaced by a new id.
  const merged: EventTask = {
    id: earlier?.id || newEventTaskId(),
    kind: 'carpool',
    label: 'Covoiturage',
    assignee_uids: slots.map(({ driver_uid }) => driver_uid),
    done: false,
  };
  // Swapping by identity keeps the task's place: meal, carpool, music stays in that order. The
  // given array isn't changed.
  return earlier ? known.map(task => (task === earlier ? merged : task)) : [...known, merged];
}
