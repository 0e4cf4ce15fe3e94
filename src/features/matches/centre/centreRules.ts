/** Which events the match centre follows, how it sorts them, and what their cards say. */
import type { MatchLiveState, MatchLiveStatus } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { DAY_MS, HOUR_MS, MINUTE_MS, now } from '@/core/time';
import { byStart, hasRunOut } from '@/services/events/comingEvents';
import { MATCH_LIVE_STATUS_LABELS } from '@/services/events/eventLabels';
import { inferMatchStatus, isCoachMatchEvent, isInMatchWindow } from '@/services/events/eventRules';

/**
 * `filter` returns a new array, so the in-place `sort` leaves the caller's readonly list
 * untouched.
 */
export const followedEvents = (events: readonly TeamEvent[], at = now()): TeamEvent[] =>
  events.filter(event => isCoachMatchEvent(event) && !hasRunOut(event, at)).sort(byStart);

/**
 * Keeps the order of `followed`, so `featured` is the first live event, else the first upcoming
 * one, and undefined when both groups are empty.
 */
export function groupFollowedEvents(followed: readonly TeamEvent[], at = now()) {
  const having = (status: MatchLiveStatus) => followed.filter(event => inferMatchStatus(event, at) === status);
  // Live goes by the match window and the other two groups by the inferred status, so nothing here
  // makes the groups exclusive.
  const live = followed.filter(event => isInMatchWindow(event, at));
  const upcoming = having('scheduled');
  return { live, upcoming, finished: having('finished'), featured: live[0] ?? upcoming[0] };
}

/** En direct · 62' */
export const liveStatusLine = ({ status, minute }: MatchLiveState): string =>
  `${MATCH_LIVE_STATUS_LABELS[status]}${minute === undefined ? '' : ` · ${minute}'`}`;

export interface TimeRemaining {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
  /** Below zero after the start. */
  totalMs: number;
  isLive: boolean;
}

/**
 * With 90,061,000 ms left, the whole hours are 25 and 25 % 24 gives 1; the result is 1 day, 1
 * hour, 1 minute and 1 second.
 */
export function computeTimeRemaining(startsAt: Date, at = now()): TimeRemaining {
  const totalMs = startsAt.getTime() - at.getTime();
  // Clamped at zero, so the four counters stay at 0 after the start while `totalMs` goes negative.
  const whole = (unitMs: number) => Math.floor(Math.max(0, totalMs) / unitMs);
  return {
    days: whole(DAY_MS),
    hours: whole(HOUR_MS) % 24,
    minutes: whole(MINUTE_MS) % 60,
    seconds: whole(1000) % 60,
    totalMs,
    isLive: totalMs <= 0,
  };
}
