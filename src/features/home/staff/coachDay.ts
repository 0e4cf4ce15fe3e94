/** Which of a coach's events their home is about. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { isInMatchWindow } from '@/services/events/eventRules';

const byStart = (a: TeamEvent, b: TeamEvent) => a.starts_at.getTime() - b.starts_at.getTime();

export interface CoachDay {
  /** The soonest first. */
  upcoming: TeamEvent[];
  next?: TeamEvent;
  live?: TeamEvent;
  /** The latest that has started, whose report is due. */
  started?: TeamEvent;
}

export function coachDayOf(events: readonly TeamEvent[], time = now()): CoachDay {
  const upcoming = events.filter(event => event.starts_at > time).sort(byStart);
  return {
    upcoming,
    next: upcoming[0],
    live: events.find(event => isInMatchWindow(event, time)),
    started: events
      .filter(event => event.starts_at <= time)
      .sort(byStart)
      .at(-1),
  };
}
