/** All changes to an event's cars go through this transaction. */
import type { Transaction } from 'firebase/firestore';
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import { listOf, type Stored, toMap } from '@/core/records/read';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { mergeCarpoolTask, NOT_A_PARTICIPANT } from '../../carpool/eventCarpoolRules';
import { closeLiveTripsOf } from '../../carpool/liveTripWrites';
import { readSelf } from '../../carpool/readSelf';
import { startOfLiveTrips } from '../../carpool/tripRules';
import { type TransactedNotice, tellWithin } from '../../notices/tell';
import type { TeamEventActor } from '../eventAccess';
import { changeEvent, manageEvent, teamEvents } from '../eventRecords';

/**
 * The access rules compare the old and new lists, and let people change only their own entry. So
 * untouched entries are written back exactly as stored, including fields that this version doesn't
 * know.
 */
function keepStored<Entry extends object>(entries: Entry[], read: Entry[] | undefined, stored: unknown): object[] {
  const storedEntries = listOf(stored, entry => entry);
  return entries.map(entry => storedEntries[read?.indexOf(entry) ?? -1] ?? entry);
}

function slotToStore(slot: CarpoolSlot, before?: CarpoolSlot, stored?: Stored): object {
  if (!before || !stored) return slot;
  const was = new Map(Object.entries(before));
  const changed = Object.fromEntries(Object.entries(slot).filter(([field, value]) => value !== was.get(field)));
  if (changed.passengers) changed.passengers = keepStored(changed.passengers, before.passengers, stored.passengers);
  return { ...stored, ...changed };
}

function slotsToStore(slots: CarpoolSlot[], before: CarpoolSlot[], stored: unknown): object[] {
  const storedSlots = listOf(stored, slot => slot);
  return slots.map(slot => {
    const sameDriver = before.findIndex(({ driver_uid }) => driver_uid === slot.driver_uid);
    const index = before.includes(slot) ? before.indexOf(slot) : sameDriver;
    return slotToStore(slot, before[index], storedSlots[index]);
  });
}

export interface Occasion {
  event: TeamEvent;
  tx: Transaction;
  /** Who runs the command. */
  me: User;
  /** Sends notices with the change, unless the event is over. */
  tell: (...notices: TransactedNotice[]) => void;
}

/** Returns the new slots, or undefined to change nothing. */
type SlotChange = (
  slots: CarpoolSlot[],
  occasion: Occasion,
) => CarpoolSlot[] | undefined | Promise<CarpoolSlot[] | undefined>;

/** Removing a car also deletes its live position. */
async function fieldsAfter(change: SlotChange, event: TeamEvent, tx: Transaction, isDesignation = false) {
  const [stored, me] = [toMap((await tx.get(teamEvents.at(event.id))).data()), await readSelf()];
  const before = event.carpool_slots ?? [];
  const isOver = event.starts_at < startOfLiveTrips();
  const tell = (...notices: TransactedNotice[]) => isOver || tellWithin(tx, ...notices);
  const slots = await change(before, { event, tx, me, tell });
  if (!slots) return undefined;
  const gone = before.filter(slot => !slots.some(({ driver_uid }) => driver_uid === slot.driver_uid));
  closeLiveTripsOf(tx, event, gone);

  const carpool_slots = slotsToStore(slots, before, stored.carpool_slots);
  const hasSameDrivers = !isDesignation && slots.length === before.length;
  if (hasSameDrivers) return { carpool_slots };
  const tasks = mergeCarpoolTask(event.event_tasks, slots);
  return { carpool_slots, event_tasks: keepStored(tasks, event.event_tasks, stored.event_tasks) };
}

/** A command of a driver or a passenger, about one car. */
export async function changeSlots(eventId: string, change: SlotChange): Promise<void> {
  await changeEvent(eventId, (event, tx) => fieldsAfter(change, event, tx), NOT_A_PARTICIPANT);
}

/** A staff command that decides who drives. Returns the event as it was before. */
export const manageSlots = (eventId: string, actor: TeamEventActor, change: SlotChange): Promise<TeamEvent> =>
  manageEvent(eventId, actor, (event, tx) => fieldsAfter(change, event, tx, true));
