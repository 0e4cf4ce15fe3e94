/** Which of a coach's events their home is about. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { byStart, hasBegun, isAhead, isRunning } from '@/services/events/comingEvents';

export interface CoachDay {
  /** The soonest first. */
  upcoming: TeamEvent[];
  next?: TeamEvent;
  live?: TeamEvent;
  /** The latest that has started, whose report is due. */
  started?: TeamEvent;
}

export function coachDayOf(events: readonly TeamEvent[], time = now()): CoachDay {
  const upcoming = events.filter(event => isAhead(event, time)).sort(byStart);
  return {
    upcoming,
    next: upcoming[0],
    live: events.find(event => isRunning(event, time)),
    started: events
      .filter(event => hasBegun(event, time))
      .sort(byStart)
      .at(-1),
  };
}
