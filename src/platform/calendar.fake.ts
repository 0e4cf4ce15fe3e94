import type { CalendarEvent } from './calendar';
import type { Permission } from './permission';

class FakeCalendar {
  /** Off by default: with a calendar, every signed-in test would read its season in the background. */
  isPresent = false;
  permission: Permission = 'granted';
  asked = 0;
  defaultCalendar: string | undefined = 'personal';
  /** The events in the device's calendar, by id. Tests delete from it as a user would. */
  events = new Map<string, CalendarEvent>();
  /** Set to make every write fail. */
  broken = false;
  made = 0;

  reset(): void {
    Object.assign(this, new FakeCalendar());
  }
}

export const fakeCalendar = new FakeCalendar();

function write(id: string, event: CalendarEvent): string {
  if (fakeCalendar.broken) throw new Error('The calendar can’t be written');
  fakeCalendar.events.set(id, event);
  return id;
}

export const hasCalendar = (): boolean => fakeCalendar.isPresent;
export const findCalendarEvent = async (id: string): Promise<CalendarEvent | undefined> => fakeCalendar.events.get(id);
export const getDefaultCalendar = async (): Promise<string | undefined> => fakeCalendar.defaultCalendar;
export const createCalendarEvent = async (_calendarId: string, event: CalendarEvent): Promise<string> =>
  write(`event-${++fakeCalendar.made}`, event);

export async function updateCalendarEvent(id: string, event: CalendarEvent): Promise<void> {
  if (!fakeCalendar.events.has(id)) throw new Error('This event is gone');
  write(id, event);
}

export async function deleteCalendarEvent(id: string): Promise<void> {
  if (fakeCalendar.broken) throw new Error('The calendar can’t be written');
  fakeCalendar.events.delete(id);
}

export async function askForCalendar(): Promise<Permission> {
  fakeCalendar.asked++;
  return fakeCalendar.permission;
}
