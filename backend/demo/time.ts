/** Days and times as people in France see them, whatever the time zone of the machine. A day is written 2026-03-08. */
const DAY = 24 * 60 * 60 * 1000;
const clock = new Intl.DateTimeFormat('sv-SE', { timeZone: 'Europe/Paris', dateStyle: 'short', timeStyle: 'medium' });

export const dayOf = (at: Date): string => clock.format(at).slice(0, 10);

/** The moment at which a clock in France shows this day and time ("18:30"). */
export function frenchTime(day: string, time: string): Date {
  const wanted = Date.parse(`${day}T${time}:00Z`);
  const shown = Date.parse(`${clock.format(wanted).replace(' ', 'T')}Z`);
  return new Date(wanted - (shown - wanted));
}

export const addDays = (day: string, count: number): string =>
  new Date(Date.parse(day) + count * DAY).toISOString().slice(0, 10);

/** From 1, a Monday, to 7. */
export const weekdayOf = (day: string): number => new Date(day).getUTCDay() || 7;

/** The first such weekday (from 1, a Monday) that is at least so many days after the given one. */
export function nextWeekday(day: string, weekday: number, days: number): string {
  const earliest = addDays(day, days);
  return addDays(earliest, (weekday - weekdayOf(earliest) + 7) % 7);
}

/** Counts the weeks, from Monday to Sunday, without ever starting again. */
export const weekOf = (day: string): number => Math.floor((Date.parse(day) / DAY + 3) / 7);

/** The ISO week as 2026-W01; its Thursday decides to which year it belongs. */
export function weekKey(day: string): string {
  const thursday = addDays(day, 4 - weekdayOf(day));
  const year = thursday.slice(0, 4);
  const week = Math.floor((Date.parse(thursday) - Date.parse(`${year}-01-01`)) / (7 * DAY)) + 1;
  return `${year}-W${String(week).padStart(2, '0')}`;
}

/** The year in which the season ends; a new one begins in July. */
export const seasonEnd = (day: string): number => Number(day.slice(0, 4)) + (day.slice(5, 7) >= '07' ? 1 : 0);

export const daysBefore = (now: Date, days: number, time: string): Date => frenchTime(addDays(dayOf(now), -days), time);
