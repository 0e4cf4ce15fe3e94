/*
 * Keeps notifications in memory, so a test can set the answers and read back what was asked for.
 * The exported functions all work on the one `fakeNotifications` object or on `taps`. Nothing here
 * watches the clock: a scheduled entry stays in its map until it is cancelled, replaced or reset.
 */
import { fakeEvent } from './fakeEvent';
import type { Notification, NotificationTap } from './notifications.types';
import type { Permission } from './permission';

const taps = fakeEvent<NotificationTap>();

class FakeNotifications {
  /** The person's answer, and how often they were asked. */
  permission: Permission = 'granted';
  asked = 0;
  /** Shown at once, in their order. */
  shown: Notification[] = [];
  /** Waiting for their time, by id. */
  scheduled = new Map<string, Notification & { at: Date }>();
  shownWhileOpen = false;
  /** Absent when the push service gives none. */
  pushToken: string | undefined = 'push-token';
  lastTap: NotificationTap | undefined;

  /** The person taps a notification. */
  tap(tap: NotificationTap): void {
    // Stored before it is sent, so a listener that calls `getLastNotificationTap` already gets
    // this tap.
    this.lastTap = tap;
    taps.send(tap);
  }

  reset(): void {
    // Copies fresh fields onto the same object, because the functions below and the tests hold on
    // to it.
    Object.assign(this, new FakeNotifications());
    taps.reset();
  }
}

export const fakeNotifications = new FakeNotifications();

export async function askToNotify(): Promise<Permission> {
  fakeNotifications.asked++;
  return fakeNotifications.permission;
}

export async function notify(notification: Notification, at?: Date): Promise<void> {
  // Without an id the title is the key, so a second scheduled notification with that title
  // replaces the first.
  if (at) fakeNotifications.scheduled.set(notification.id ?? notification.title, { ...notification, at });
  else fakeNotifications.shown.push(notification);
}

export const cancelNotification = async (id: string): Promise<void> => void fakeNotifications.scheduled.delete(id);
export const getLastNotificationTap = async (): Promise<NotificationTap | undefined> => fakeNotifications.lastTap;
export const onNotificationTap = taps.listen;

export async function showNotificationsWhileOpen(): Promise<void> {
  fakeNotifications.shownWhileOpen = true;
}

export async function getPushToken(): Promise<string> {
  if (!fakeNotifications.pushToken) throw new Error('The push service gives no token');
  return fakeNotifications.pushToken;
}
