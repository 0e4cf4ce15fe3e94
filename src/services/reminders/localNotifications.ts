/** The reminders and alerts that this device raises from the user's events. Nothing here fails its caller. */
import { bestEffort } from '@/core/bestEffort';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { textList } from '@/core/records/read';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { now } from '@/core/time';
import { getStoredJson, removeStored, setStored } from '@/platform/deviceStore';
import { cancelNotification, notify } from '@/platform/notifications';
import { forDevice, isPermitted } from '../notices/deviceNotice';
import type { LocalNotice } from '../notices/notificationPayload';
import { succeeds } from '../notices/succeeds';
import {
  carpoolAlert,
  type DatedNotice,
  datedReminders,
  type NotificationSyncFlags,
  nearbyMatches,
  nearbyMatchesAlert,
} from './localNoticeRules';

const LOG = '[localNotifications]';

interface DeviceList {
  key: string;
  max: number;
}
/**
 * One list per device, not per user, so that the next user's sync cancels the previous user's
 * reminders.
 */
const SCHEDULED: DeviceList = { key: 'korvel:local-notif-scheduled', max: 80 };
const announcedRides = (uid: string): DeviceList => ({ key: `korvel:local-notif-carpool:${uid}`, max: 50 });
const announcedMatches = (uid: string): DeviceList => ({ key: `korvel:local-notif-nearby-matches:${uid}`, max: 100 });

const readIds = async ({ key }: DeviceList) => textList(await getStoredJson(key));
const storeIds = ({ key, max }: DeviceList, ids: string[]) => setStored({ [key]: JSON.stringify(ids.slice(-max)) });

const showQuietly = (alert: LocalNotice) => succeeds(`${LOG} alert`, () => notify(forDevice(alert, false)));

const scheduleAt = (reminder: DatedNotice) =>
  succeeds(`${LOG} reminder`, async () => {
    await cancelNotification(reminder.identifier);
    await notify(forDevice(reminder, true), reminder.at);
  });

async function replaceReminders(reminders: DatedNotice[]): Promise<void> {
  for (const identifier of await readIds(SCHEDULED)) await cancelNotification(identifier);
  await removeStored(SCHEDULED.key);
  const scheduled: string[] = [];
  for (const reminder of reminders) if (await scheduleAt(reminder)) scheduled.push(reminder.identifier);
  await storeIds(SCHEDULED, scheduled);
}

async function announceFreeSeats(uid: string, events: TeamEvent[]): Promise<void> {
  const announced = await readIds(announcedRides(uid));
  for (const event of events) {
    const alert = announced.includes(event.id) ? undefined : carpoolAlert(event, uid, now());
    if (alert && (await showQuietly(alert))) announced.push(event.id);
  }
  await storeIds(announcedRides(uid), announced);
}

async function announceNearbyMatches(user: User, friendlyMatches: FriendlyMatch[]): Promise<void> {
  const announced = await readIds(announcedMatches(user.uid));
  const news = nearbyMatches(friendlyMatches, user, now()).filter(({ id }) => !announced.includes(id));
  const alert = nearbyMatchesAlert(news, user);
  if (alert && (await showQuietly(alert)))
    await storeIds(announcedMatches(user.uid), [...announced, ...news.map(({ id }) => id)]);
}

/** Two syncs at once would each announce the same thing, and leave reminders that no list knows of. */
let lastSync = Promise.resolve();
function inTurn(sync: () => Promise<void>): Promise<void> {
  lastSync = lastSync.then(() => bestEffort(`${LOG} sync`, sync));
  return lastSync;
}

/**
 * Reschedules the user's reminders, and announces free seats and open matches that this device
 * hasn't announced.
 */
export async function syncKorvelLocalNotifications(
  user: User | null | undefined,
  events: TeamEvent[],
  friendlyMatches: FriendlyMatch[],
  flags: NotificationSyncFlags = {},
): Promise<void> {
  if (!user) return;
  await inTurn(async () => {
    if (!(await isPermitted())) return;
    await replaceReminders(datedReminders(user, events, flags, now()));
    await announceFreeSeats(user.uid, events);
    await announceNearbyMatches(user, friendlyMatches);
  });
}

/** For who signs out: the phone may be somebody else's, and a reminder names a child's training. */
export const cancelReminders = (): Promise<void> => inTurn(() => replaceReminders([]));
