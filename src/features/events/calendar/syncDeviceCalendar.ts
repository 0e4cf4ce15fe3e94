/**
 * Copies a person's entities (the brain's `ownCalendar`) into the device's calendar: each is created once, updated in
 * place, and removed when its event is known to be off.
 */
import { bestEffort } from '@/core/bestEffort';
import type { User } from '@/core/records/user';
import { now } from '@/core/time';
import {
  askForCalendar,
  type CalendarEvent,
  createCalendarEvent,
  deleteCalendarEvent,
  findCalendarEvent,
  getDefaultCalendar,
  updateCalendarEvent,
} from '@/platform/calendar';
import {
  buildDeviceCalendarDrafts,
  type CalendarEntity,
  type DeviceCalendarDraft,
  draftOf,
} from '@/services/brain/calendarEntities';
import { loadEntityMap, saveEntityMap, setLastCalendarSyncAt } from './calendarSyncSettings';
import { lookUpEntity } from './lookUpEntity';

export type DeviceCalendarSyncResult = 'empty' | 'denied' | 'error' | 'synced';

const nothing = () => undefined;

async function openCalendar(): Promise<string | undefined> {
  return (await askForCalendar()) === 'granted' ? getDefaultCalendar() : undefined;
}

/** Returns the id of the device's event. */
async function writeEvent(calendarId: string, knownId: string | undefined, event: CalendarEvent): Promise<string> {
  const create = () => createCalendarEvent(calendarId, event);
  if (!knownId) return create().catch(create);
  try {
    await updateCalendarEvent(knownId, event);
    return knownId;
  } catch (failure) {
    // Recreate it only when the user deleted it, or it would be there twice.
    if (await findCalendarEvent(knownId)) throw failure;
    return create();
  }
}

async function writeDrafts(uid: string, calendarId: string, drafts: DeviceCalendarDraft[]): Promise<boolean> {
  const map = await loadEntityMap(uid);
  // Fail now if the map can't be saved: events created without it would be duplicated by every sync.
  await saveEntityMap(uid, map);
  let hasWritten = false;
  for (const { entityId, ...event } of drafts) {
    const id = await writeEvent(calendarId, map.get(entityId), event).catch(nothing);
    if (!id) continue;
    hasWritten = true;
    // Saved after each one: the application may be closed before the last draft.
    if (id !== map.get(entityId)) await saveEntityMap(uid, map.set(entityId, id));
  }
  return hasWritten;
}

/**
 * Checks the coming entries that this sync doesn't write. Being absent from the drafts proves
 * nothing, since an event may be beyond the limit of twelve, or not loaded, so the server is asked
 * about each. Past entries stay as the user's history.
 */
async function reviewOtherEntries(user: User, drafts: DeviceCalendarDraft[]): Promise<void> {
  const map = await loadEntityMap(user.uid);
  for (const [entityId, id] of [...map]) {
    if (drafts.some(draft => draft.entityId === entityId)) continue;
    const entry = await findCalendarEvent(id);
    if (!entry || entry.endDate < now()) continue;
    await bestEffort(`[calendar] review of ${entityId}`, async () => {
      const entity = await lookUpEntity(user, entityId);
      if (entity === 'unknown') return;
      if (entity !== 'gone') {
        // An event that was postponed beyond the limit of twelve must not stay at its old date.
        const { entityId: _, ...event } = draftOf(entity);
        return updateCalendarEvent(id, event);
      }
      await deleteCalendarEvent(id);
      map.delete(entityId);
      await saveEntityMap(user.uid, map);
    });
  }
}

/** Syncs run one after the other, or each would create the events that the other hasn't saved in the map yet. */
let lastTurn: Promise<unknown> = Promise.resolve();

function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
  const turn = lastTurn.then(work);
  lastTurn = turn.catch(nothing);
  return turn;
}

/** Whether any draft was written. Without drafts it asks for no permission. Fails when the device store does. */
export async function syncEntitiesToDeviceCalendar(user: User, entities: readonly CalendarEntity[]): Promise<boolean> {
  const drafts = buildDeviceCalendarDrafts(entities);
  const calendarId = drafts.length > 0 ? await openCalendar().catch(nothing) : undefined;
  return inTurn(async () => {
    const hasWritten = calendarId !== undefined && (await writeDrafts(user.uid, calendarId, drafts));
    await reviewOtherEntries(user, drafts);
    return hasWritten;
  });
}

/** The manual sync, whose outcome is shown to the user. */
export async function requestAndSyncDeviceCalendar(
  user: User,
  entities: readonly CalendarEntity[],
): Promise<DeviceCalendarSyncResult> {
  const isEmpty = buildDeviceCalendarDrafts(entities).length === 0;
  try {
    if (!isEmpty && (await askForCalendar()) !== 'granted') return 'denied';
    if (!(await syncEntitiesToDeviceCalendar(user, entities))) return isEmpty ? 'empty' : 'error';
    await setLastCalendarSyncAt(user.uid, now().getTime());
    return 'synced';
  } catch (failure) {
    console.warn('[calendar] requestAndSyncDeviceCalendar:', failure);
    return 'error';
  }
}
