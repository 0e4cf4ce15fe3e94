/**
 * What "next", "running" and "over" mean, for every screen, list and command. Compare `starts_at` with the clock only
 * for something else, such as what a reminder or a ride needs, and say so there.
 *
 *   the next event     nextEvents(events)[0], which may be running
 *   being played       isRunning
 *   still to begin     isAhead, or else hasBegun
 *   over               isOver
 */
import { endOf, type Scheduled } from '@/core/records/eventLength';
import type { TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS, now, startOfDay } from '@/core/time';

export const PAST_DATE = 'Cette date est passée. Choisissez une date à venir.';

/** How long after its start the staff may still let an event run. */
export const LONGEST_MS = 8 * HOUR_MS;

const latestEndOf = ({ starts_at, ends_at }: Pick<TeamEvent, 'starts_at' | 'ends_at'>): Date =>
  new Date(Math.max(starts_at.getTime() + LONGEST_MS, ends_at?.getTime() ?? 0));

/** Also when the staff forgot to blow the final whistle, and its stored state still says that it is played. */
export const hasRunOut = (event: Pick<TeamEvent, 'starts_at' | 'ends_at'>, at = now()): boolean =>
  latestEndOf(event) < at;

type Dated = Scheduled & Pick<TeamEvent, 'live_state' | 'match_report_finalized_at' | 'cancelled_at'>;
export type EventPhase = 'ahead' | 'running' | 'over';

const isEnded = ({ live_state, match_report_finalized_at }: Dated) =>
  live_state?.status === 'finished' || match_report_finalized_at !== undefined;

const isPlayed = ({ live_state }: Dated) => live_state?.status === 'live' || live_state?.status === 'halftime';

/** The last moment at which it is still on, as things stand. */
export function lastsUntil(event: Dated): Date {
  if (isEnded(event)) return event.starts_at;
  return isPlayed(event) && !isCalledOff(event) ? latestEndOf(event) : endOf(event);
}

/** The staff's word counts before the clock: they may start a match late, and they end it when it ends. */
export function phaseOf(event: Dated, at = now()): EventPhase {
  if (isEnded(event) || lastsUntil(event) < at) return 'over';
  if (isCalledOff(event) || event.live_state?.status === 'scheduled') return 'ahead';
  return isPlayed(event) || event.starts_at <= at ? 'running' : 'ahead';
}

export const isOver = (event: Dated, at = now()): boolean => phaseOf(event, at) === 'over';

/** What was called off never runs. */
export const isRunning = (event: Dated, at = now()): boolean => phaseOf(event, at) === 'running';

/** Called off events are in no list but those that show them as such. */
export const isCalledOff = ({ cancelled_at }: Pick<TeamEvent, 'cancelled_at'>): boolean => cancelled_at !== undefined;

/** It runs or is over. */
export const hasBegun = (event: Dated, at = now()): boolean => !isCalledOff(event) && phaseOf(event, at) !== 'ahead';

/** It hasn't begun, and will. */
export const isAhead = (event: Dated, at = now()): boolean => !isCalledOff(event) && phaseOf(event, at) === 'ahead';

/** It runs or is ahead. People count on it, so it is called off, which tells them. Deleting is for any other. */
export const isStillOn = (event: Dated, at = now()): boolean => !isCalledOff(event) && !isOver(event, at);

/** It stands where it stood, marked "Annulé", until its day has passed. */
export const isShownAsCalledOff = (event: Pick<TeamEvent, 'cancelled_at' | 'starts_at'>, at = now()): boolean =>
  isCalledOff(event) && event.starts_at >= startOfDay(at);

/** An unreadable start comes first. */
export const byStart = (a: Pick<TeamEvent, 'starts_at'>, b: Pick<TeamEvent, 'starts_at'>): number =>
  (a.starts_at.getTime() || 0) - (b.starts_at.getTime() || 0);

/** What runs and what is ahead, the soonest first. */
export const nextEvents = <Event extends Dated>(events: readonly Event[], at = now()): Event[] =>
  events.filter(event => isStillOn(event, at)).sort(byStart);
