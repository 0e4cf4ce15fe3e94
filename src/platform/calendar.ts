import { Platform } from 'react-native';
import { type Permission, permissionOf } from './permission';

export interface CalendarEvent {
  title: string;
  notes?: string;
  location?: string;
  startDate: Date;
  endDate: Date;
}

export const hasCalendar = (): boolean => true;

const load = () => import('expo-calendar');

export const askForCalendar = async (): Promise<Permission> =>
  permissionOf(await (await load()).requestCalendarPermissions());

/** The id of the calendar into which the person's own events go, or nothing when they have none. */
export async function getDefaultCalendar(): Promise<string | undefined> {
  const { EntityTypes, getCalendars, getDefaultCalendarSync } = await load();
  if (Platform.OS === 'ios') return getDefaultCalendarSync().id;
  // Android names no default one.
  const writable = (await getCalendars(EntityTypes.EVENT)).filter(calendar => calendar.allowsModifications);
  return (writable.find(calendar => calendar.isPrimary) ?? writable[0])?.id;
}

/** Gives the id by which the event can be changed later. */
export async function createCalendarEvent(calendarId: string, event: CalendarEvent): Promise<string> {
  const { ExpoCalendar } = await load();
  return (await (await ExpoCalendar.get(calendarId)).createEvent(event)).id;
}

/** Fails when the person has deleted the event. */
export async function updateCalendarEvent(id: string, event: CalendarEvent): Promise<void> {
  const { ExpoCalendarEvent } = await load();
  await (await ExpoCalendarEvent.get(id)).update(event);
}

/** The system has no other way to say that an event is gone than to fail. */
export async function hasCalendarEvent(id: string): Promise<boolean> {
  const { ExpoCalendarEvent } = await load();
  return ExpoCalendarEvent.get(id).then(Boolean, () => false);
}
