/** Copies calendar entities into the device's own calendar: each once, and updated in place from then on. */
import { now } from '@/core/time';
import {
  buildDeviceCalendarDrafts,
  type CalendarEntity,
  type DeviceCalendarDraft,
} from '@/features/home/brain/calendarEntities';
import {
  askForCalendar,
  type CalendarEvent,
  createCalendarEvent,
  getDefaultCalendar,
  hasCalendarEvent,
  updateCalendarEvent,
} from '@/platform/calendar';
import { loadEntityMap, saveEntityMap, setLastCalendarSyncAt } from './calendarSyncSettings';

export type DeviceCalendarSyncResult = 'empty' | 'denied' | 'error' | 'synced';

const nothing = () => undefined;

async function openCalendar(): Promise<string | undefined> {
  return (await askForCalendar()) === 'granted' ? getDefaultCalendar() : undefined;
}

/** Gives the id of the device's event. */
async function writeEvent(calendarId: string, knownId: string | undefined, event: CalendarEvent): Promise<string> {
  const create = () => createCalendarEvent(calendarId, event);
  if (!knownId) return create().catch(create);
  try {
    await updateCalendarEvent(knownId, event);
    return knownId;
  } catch (failure) {
    // Only one that the person deleted is made again; any other would then stand there twice.
    if (await hasCalendarEvent(knownId)) throw failure;
    return create();
  }
}

async function writeDrafts(uid: string, calendarId: string, drafts: DeviceCalendarDraft[]): Promise<boolean> {
  const map = await loadEntityMap(uid);
  // A device that can't remember its events fails here, before it makes some that each sync would make again.
  await saveEntityMap(uid, map);
  let hasWritten = false;
  for (const { entityId, ...event } of drafts) {
    const id = await writeEvent(calendarId, map.get(entityId), event).catch(nothing);
    if (!id) continue;
    hasWritten = true;
    // At once: the application may be closed before the last draft.
    if (id !== map.get(entityId)) await saveEntityMap(uid, map.set(entityId, id));
  }
  return hasWritten;
}

/** Syncs take turns, or each would create the events that the other hasn't noted yet. */
let lastTurn: Promise<unknown> = Promise.resolve();

/** Whether anything was written. A device store that can't be written fails it. */
export async function syncEntitiesToDeviceCalendar(uid: string, entities: readonly CalendarEntity[]): Promise<boolean> {
  const drafts = buildDeviceCalendarDrafts(entities);
  if (drafts.length === 0) return false;
  const calendarId = await openCalendar().catch(nothing);
  if (!calendarId) return false;
  const turn = lastTurn.then(() => writeDrafts(uid, calendarId, drafts));
  lastTurn = turn.catch(nothing);
  return turn;
}

/** The sync that a person asks for, and whose outcome they are told. */
export async function requestAndSyncDeviceCalendar(
  uid: string,
  entities: readonly CalendarEntity[],
): Promise<DeviceCalendarSyncResult> {
  if (buildDeviceCalendarDrafts(entities).length === 0) return 'empty';
  try {
    if ((await askForCalendar()) !== 'granted') return 'denied';
    if (!(await syncEntitiesToDeviceCalendar(uid, entities))) return 'error';
    await setLastCalendarSyncAt(uid, now().getTime());
    return 'synced';
  } catch (failure) {
    console.warn('[calendar] requestAndSyncDeviceCalendar:', failure);
    return 'error';
  }
}
