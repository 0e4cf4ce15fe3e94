/** The month of a professional player's convocations. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { dayKey } from '@/core/time';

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
