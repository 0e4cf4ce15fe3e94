/** The month of a professional player's convocations. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { addDays, dayKey } from '@/core/time';

/** How many convocations start on each local day, by its key. Days without any are left out. */
export type ConvocationMarks = ReadonlyMap<string, number>;

const GROUP_TYPES: readonly TeamEvent['event_type'][] = ['training', 'friendly', 'meeting', 'tournament'];

/** What the staff convokes the group to, the earliest first. */
export const groupEventsOf = (events: readonly TeamEvent[]): TeamEvent[] =>
  events
    .filter(({ event_type }) => GROUP_TYPES.includes(event_type))
    .sort((a, b) => a.starts_at.getTime() - b.starts_at.getTime());

export function buildConvocationMarks(events: readonly Pick<TeamEvent, 'starts_at'>[]): ConvocationMarks {
  const marks = new Map<string, number>();
  for (const { starts_at } of events) {
    const day = dayKey(starts_at);
    marks.set(day, (marks.get(day) ?? 0) + 1);
  }
  return marks;
}

export const firstOfMonth = (date: Date, monthsLater = 0): Date =>
  new Date(date.getFullYear(), date.getMonth() + monthsLater, 1);

export interface MonthCell {
  date: Date;
  /** The first and last weeks are filled up with days of the neighbouring months. */
  isInMonth: boolean;
}

/** Whole weeks from Monday to Sunday. */
export function monthCells(month: Date): MonthCell[] {
  const first = firstOfMonth(month);
  const length = addDays(firstOfMonth(month, 1), -1).getDate();
  const before = (first.getDay() + 6) % 7;
  return Array.from({ length: Math.ceil((before + length) / 7) * 7 }, (_, cell) => {
    const date = addDays(first, cell - before);
    return { date, isInMonth: date.getMonth() === first.getMonth() };
  });
}
