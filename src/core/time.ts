/** The time by the application's clock. Rules take it as an input, with the present as their default. */

export const MINUTE_MS = 60_000;
export const HOUR_MS = 60 * MINUTE_MS;
export const DAY_MS = 24 * HOUR_MS;

const deviceClock = () => new Date();
let clock = deviceClock;

export const now = (): Date => clock();

/** Tests set the time; without a clock, the device's own runs again. */
export const setClock = (read?: () => Date): void => {
  clock = read ?? deviceClock;
};

/** This local day at this time. */
export const atTime = (date: Date, hours: number, minutes = 0): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate(), hours, minutes);

/** What asks from the present on asks the same for an hour, so that a list that is still followed serves again. */
export const startOfHour = (date = now()): Date => new Date(Math.floor(date.getTime() / HOUR_MS) * HOUR_MS);

export const startOfDay = (date = now()): Date => atTime(date, 0);

/** The same time of day so many days later, also when the clocks change in between. */
export function addDays(date: Date, days: number): Date {
  const moved = new Date(date);
  moved.setDate(moved.getDate() + days);
  return moved;
}

/** Midnight of the local Monday. */
export function startOfWeek(date = now()): Date {
  const daysSinceMonday = (date.getDay() + 6) % 7;
  return startOfDay(addDays(date, -daysSinceMonday));
}

const JULY = 6;

/** A football season begins on the first of July. */
export const startOfSeason = (date = now()): Date =>
  new Date(date.getFullYear() - (date.getMonth() < JULY ? 1 : 0), JULY, 1);

/** The local day as text: 2026-03-05. */
export function dayKey(date = now()): string {
  const digits = (value: number, length: number) => String(value).padStart(length, '0');
  return [digits(date.getFullYear(), 4), digits(date.getMonth() + 1, 2), digits(date.getDate(), 2)].join('-');
}

/** The UTC day, which changes at the same moment for everybody. */
export const utcDayKey = (date = now()): string => date.toISOString().slice(0, 10);

export const isSameCalendarDay = (date: Date, other = now()): boolean => dayKey(date) === dayKey(other);
