import type { NotificationResponse, NotificationTriggerInput } from 'expo-notifications';
import { Platform } from 'react-native';
import type { Notification, NotificationTap } from './notifications.types';
import { type Permission, permissionOf } from './permission';

export type { Notification, NotificationData, NotificationTap } from './notifications.types';

const load = () => import('expo-notifications');

/** On Android the channel decides on the sound, and people find it by its name in their settings. */
const channelOf = ({ sound }: Notification) => (sound ? 'rappels' : 'informations');

async function nameChannels(): Promise<void> {
  const { AndroidImportance, setNotificationChannelAsync } = await load();
  await setNotificationChannelAsync('rappels', { name: 'Rappels', importance: AndroidImportance.HIGH });
  await setNotificationChannelAsync('informations', {
    name: 'Informations',
    importance: AndroidImportance.DEFAULT,
    sound: null,
  });
}

/**
 * Prompts unless they have agreed before. Local notifications work in Expo Go too; only pushes
 * don't.
 */
export async function askToNotify(): Promise<Permission> {
  const { getPermissionsAsync, requestPermissionsAsync } = await load();
  if (Platform.OS === 'android') await nameChannels(); // Android shows no prompt until a channel exists
  const known = await getPermissionsAsync();
  return permissionOf(known.granted ? known : await requestPermissionsAsync());
}

/** Shows a notification at once, or at the given time whether the application runs then or not. */
export async function notify(notification: Notification, at?: Date): Promise<void> {
  const { SchedulableTriggerInputTypes, scheduleNotificationAsync } = await load();
  const { id, title, body, data, sound } = notification;
  const channelId = channelOf(notification);
  const trigger: NotificationTriggerInput = at
    ? { type: SchedulableTriggerInputTypes.DATE, date: at, channelId }
    : { channelId };
  await scheduleNotificationAsync({ identifier: id, content: { title, body, data, sound }, trigger });
}

/** Cancels a scheduled notification. */
export async function cancelNotification(id: string): Promise<void> {
  const { cancelScheduledNotificationAsync } = await load();
  await cancelScheduledNotificationAsync(id);
}

const tapOf = ({ notification: { request, date } }: NotificationResponse): NotificationTap => ({
  id: request.identifier,
  shownAt: date,
  data: Object.fromEntries(
    Object.entries(request.content.data ?? {}).filter(
      (entry): entry is [string, string] => typeof entry[1] === 'string',
    ),
  ),
});

/** The newest tap, which may be the one that opened the application. */
export async function getLastNotificationTap(): Promise<NotificationTap | undefined> {
  const { getLastNotificationResponse } = await load();
  const response = getLastNotificationResponse();
  return response ? tapOf(response) : undefined;
}

/** Reports each tap on a notification until the returned function is called. */
export function onNotificationTap(tell: (tap: NotificationTap) => void): () => void {
  let stop: (() => void) | undefined;
  let stopped = false;
  load().then(({ addNotificationResponseReceivedListener }) => {
    if (stopped) return;
    const taps = addNotificationResponseReceivedListener(response => tell(tapOf(response)));
    stop = () => taps.remove();
  }, console.warn);
  return () => {
    stopped = true;
    stop?.();
  };
}

/** Lets notifications appear while the application is open, without a sound. */
export async function showNotificationsWhileOpen(): Promise<void> {
  const { setNotificationHandler } = await load();
  const behaviour = { shouldShowBanner: true, shouldShowList: true, shouldSetBadge: true, shouldPlaySound: false };
  setNotificationHandler({ handleNotification: async () => behaviour });
}

/** This device's push token. Android needs `GOOGLE_SERVICES_JSON` at build time, or this fails. */
export async function getPushToken(projectId?: string): Promise<string> {
  const { getExpoPushTokenAsync } = await load();
  return (await getExpoPushTokenAsync(projectId ? { projectId } : {})).data;
}
