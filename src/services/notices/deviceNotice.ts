/** A notification that the application shows on this device. */
import { bestEffort } from '@/core/bestEffort';
import { askToNotify, type Notification, notify } from '@/platform/notifications';
import type { LocalNotice } from './notificationPayload';

export const isPermitted = async (): Promise<boolean> => (await askToNotify()) === 'granted';

export function forDevice({ identifier, title, body, data }: LocalNotice, sound: boolean): Notification {
  const given = Object.entries(data ?? {}).filter(([, value]) => value !== undefined);
  return { id: identifier, title, body, data: Object.fromEntries(given), sound };
}

/** Shows a notice at once, with its sound. Never fails. */
export const scheduleKorvelLocalNotification = (notice: LocalNotice): Promise<void> =>
  bestEffort('[localNotifications] show', async () => {
    if (await isPermitted()) await notify(forDevice(notice, true));
  });
