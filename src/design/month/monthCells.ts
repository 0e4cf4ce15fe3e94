import { addDays } from '@/core/time';

export const firstOfMonth = (date: Date, monthsLater = 0): Date =>
  new Date(date.getFullYear(), date.getMonth() + monthsLater, 1);

export interface MonthCell {
  date: Date;
  /** The first and last weeks are filled up with days of the neighbouring months. */
  isInMonth: boolean;
}

/** Whole weeks from Monday to Sunday. */
export function monthWeeks(month: Date): MonthCell[][] {
  const first = firstOfMonth(month);
  const length = addDays(firstOfMonth(month, 1), -1).getDate();
  const before = (first.getDay() + 6) % 7;
  return Array.from({ length: Math.ceil((before + length) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_day, day) => {
      const date = addDays(first, 7 * week + day - before);
      return { date, isInMonth: date.getMonth() === first.getMonth() };
    }),
  );
}
