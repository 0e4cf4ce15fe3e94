import type { Notification, NotificationTap } from './notifications.types';
import { showPageNotice } from './pageNotice';
import type { Permission } from './permission';

/** Browsers keep a delay in 31 bits; a longer one would end at once. */
const LONGEST_DELAY = 2 ** 31 - 1;

const waiting = new Map<string, ReturnType<typeof setTimeout>>();
const listeners = new Set<(tap: NotificationTap) => void>();
let made = 0;

function show(id: string, { title, body, data = {} }: Notification): void {
  const shownAt = Date.now();
  const onPress = () => {
    for (const tell of [...listeners]) tell({ id, shownAt, data });
  };
  showPageNotice({ title, body, onPress });
}

function wait(id: string, notification: Notification, at: Date): void {
  const left = at.getTime() - Date.now();
  const next = () => {
    if (left > LONGEST_DELAY) return wait(id, notification, at);
    waiting.delete(id);
    show(id, notification);
  };
  waiting.set(id, setTimeout(next, Math.min(left, LONGEST_DELAY)));
}

/** Notices are shown inside the page, so they need no permission. */
export const askToNotify = async (): Promise<Permission> => 'granted';

/**
 * Scheduled notifications last as long as the page; the application schedules them again when it
 * starts.
 */
export async function notify(notification: Notification, at?: Date): Promise<void> {
  const id = notification.id ?? `page-${++made}`;
  await cancelNotification(id);
  if (at) wait(id, notification, at);
  else show(id, notification);
}

export async function cancelNotification(id: string): Promise<void> {
  clearTimeout(waiting.get(id));
  waiting.delete(id);
}

export const getLastNotificationTap = async (): Promise<NotificationTap | undefined> => undefined;

export function onNotificationTap(tell: (tap: NotificationTap) => void): () => void {
  listeners.add(tell);
  return () => void listeners.delete(tell);
}

export const showNotificationsWhileOpen = async (): Promise<void> => undefined;

export async function getPushToken(): Promise<string> {
  throw new Error('Aucune notification distante ne parvient à ce navigateur.');
}
