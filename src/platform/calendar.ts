import { isRunningInExpoGo } from 'expo';
import { Platform } from 'react-native';
import { type Permission, permissionOf } from './permission';

export interface CalendarEvent {
  title: string;
  notes?: string;
  location?: string;
  startDate: Date;
  endDate: Date;
}

/** In Expo Go every call of expo-calendar throws. */
export const hasCalendar = (): boolean => !isRunningInExpoGo();

const load = () => import('expo-calendar');

export const askForCalendar = async (): Promise<Permission> =>
  hasCalendar() ? permissionOf(await (await load()).requestCalendarPermissions()) : 'unavailable';

/** The id of the calendar that receives the user's events, or undefined when they have none. */
export async function getDefaultCalendar(): Promise<string | undefined> {
  const { EntityTypes, getCalendars, getDefaultCalendarSync } = await load();
  if (Platform.OS === 'ios') return getDefaultCalendarSync().id;
  // Android has no default calendar.
  const writable = (await getCalendars(EntityTypes.EVENT)).filter(calendar => calendar.allowsModifications);
  return (writable.find(calendar => calendar.isPrimary) ?? writable[0])?.id;
}

/** Returns the id by which the event can be changed later. */
export async function createCalendarEvent(calendarId: string, event: CalendarEvent): Promise<string> {
  const { ExpoCalendar } = await load();
  return (await (await ExpoCalendar.get(calendarId)).createEvent(event)).id;
}

/** Fails when the user has deleted the event. */
export async function updateCalendarEvent(id: string, event: CalendarEvent): Promise<void> {
  const { ExpoCalendarEvent } = await load();
  await (await ExpoCalendarEvent.get(id)).update(event);
}

export async function deleteCalendarEvent(id: string): Promise<void> {
  const { ExpoCalendarEvent } = await load();
  await (await ExpoCalendarEvent.get(id)).delete();
}

/** Undefined when the event is gone or the calendar may not be read: the system fails for both. It never prompts. */
export async function findCalendarEvent(id: string): Promise<Pick<CalendarEvent, 'endDate'> | undefined> {
  const { ExpoCalendarEvent } = await load();
  const event = await ExpoCalendarEvent.get(id).catch(() => undefined);
  return event && { endDate: new Date(event.endDate) };
}
