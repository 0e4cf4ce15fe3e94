/** The calendar sync's state, stored on the device for each user. */
import { isMap } from '@/core/records/read';
import { getStored, getStoredJson, setStored } from '@/platform/deviceStore';

const switchKey = (uid: string) => `korvel_v3_calendar_sync_v1:${uid}`;
const lastSyncKey = (uid: string) => `korvel_v3_calendar_last_sync_v1:${uid}`;
const mapKey = (uid: string) => `korvel_device_cal_map_v1:${uid}`;

/** On until the user turns it off. */
export const isCalendarSyncEnabled = async (uid: string): Promise<boolean> =>
  ((await getStored(switchKey(uid))) ?? '1') === '1';

export const setCalendarSyncEnabled = (uid: string, on: boolean): Promise<void> =>
  setStored({ [switchKey(uid)]: on ? '1' : '0' });

/** In epoch milliseconds. */
export async function getLastCalendarSyncAt(uid: string): Promise<number | undefined> {
  const time = Number((await getStored(lastSyncKey(uid)))?.trim() || Number.NaN);
  return Number.isFinite(time) ? time : undefined;
}

export const setLastCalendarSyncAt = (uid: string, ms: number): Promise<void> =>
  setStored({ [lastSyncKey(uid)]: String(ms) });

/** The id of the device's event for each entity that was copied and not removed. */
export type EntityMap = Map<string, string>;

export async function loadEntityMap(uid: string): Promise<EntityMap> {
  const stored = await getStoredJson(mapKey(uid));
  const entries = isMap(stored) ? Object.entries(stored) : [];
  return new Map(entries.filter((entry): entry is [string, string] => typeof entry[1] === 'string'));
}

export const saveEntityMap = (uid: string, map: EntityMap): Promise<void> =>
  setStored({ [mapKey(uid)]: JSON.stringify(Object.fromEntries(map)) });
