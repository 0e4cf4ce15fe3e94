/** What is still to come, for screens that show the next event. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { addDays, HOUR_MS, MINUTE_MS, now, startOfDay } from '@/core/time';

export const PAST_DATE = 'Cette date est passée. Choisissez une date à venir.';

/** An event stays the next one for a while after it has begun. */
export const STILL_NEXT_MS = 30 * MINUTE_MS;

export const isStillNext = ({ starts_at }: Pick<TeamEvent, 'starts_at'>, at = now()): boolean =>
  starts_at.getTime() >= at.getTime() - STILL_NEXT_MS;

const LONGEST_MS = 8 * HOUR_MS;

/** Also when the staff forgot to blow the final whistle, and its stored state still says that it is played. */
export const hasRunOut = ({ starts_at, ends_at }: Pick<TeamEvent, 'starts_at' | 'ends_at'>, at = now()): boolean =>
  Math.max(starts_at.getTime() + LONGEST_MS, ends_at?.getTime() ?? 0) <= at.getTime();

type Ending = Pick<TeamEvent, 'starts_at' | 'ends_at' | 'live_state' | 'match_report_finalized_at'>;

/** Without an end of its own, an event may go on until midnight. */
export const isOver = (event: Ending, at = now()): boolean =>
  event.live_state?.status === 'finished' ||
  event.match_report_finalized_at !== undefined ||
  (event.ends_at ?? startOfDay(addDays(event.starts_at, 1))) <= at;

/** Called off events are in no list but those that show them as such. */
export const isCalledOff = ({ cancelled_at }: Pick<TeamEvent, 'cancelled_at'>): boolean => cancelled_at !== undefined;

/** People count on it, so it is called off, which tells them. Deleting is for any other. */
export const isStillOn = (event: Ending & Pick<TeamEvent, 'cancelled_at'>, at = now()): boolean =>
  !isCalledOff(event) && !isOver(event, at);

/** It stands where it stood, marked "Annulé", until its day has passed. */
export const isShownAsCalledOff = (event: Pick<TeamEvent, 'cancelled_at' | 'starts_at'>, at = now()): boolean =>
  isCalledOff(event) && event.starts_at >= startOfDay(at);

/** An unreadable start comes first. */
export const byStart = (a: Pick<TeamEvent, 'starts_at'>, b: Pick<TeamEvent, 'starts_at'>): number =>
  (a.starts_at.getTime() || 0) - (b.starts_at.getTime() || 0);
