import { clamp } from '@/core/numbers';
import { addDays } from '@/core/time';

export const MAX_WEEKS = 12;

/** The dates of a weekly series: at the same local time, also after the clocks change. */
export const weeklyDates = (first: Date, weeks: number): Date[] =>
  Array.from({ length: clamp(Math.floor(weeks) || 1, 1, MAX_WEEKS) }, (_, week) => addDays(first, 7 * week));
