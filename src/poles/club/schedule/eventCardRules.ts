/** What the cards of a club's matches and trainings have in common. */

import { storedOpponentOf } from '@/core/records/matchFacts';
import type { TeamEvent } from '@/core/records/teamEvent';
import { isSameCalendarDay, now } from '@/core/time';
import { formatCount, formatDate } from '@/i18n/format';
import { opponentInTitle } from '@/kits/club/components/matchCardRules';
import type { ClubTeamRow } from '@/kits/club/workspace/clubAggregations';
import { isCalledOff, isRunning, isStillOn } from '@/services/events/comingEvents';
import { calledOffLine } from '@/services/events/eventLabels';
import { countRsvpYes, getPendingInviteeUids } from '@/services/events/eventRules';

/** 08:30 */
export const formatMatchClock = (date: Date): string => formatDate(date, 'time') || 'Horaire à confirmer';
/** sam. 14 mars */
export const formatMatchDay = (date: Date): string => formatDate(date, 'weekday') || 'Date à confirmer';

/** Undefined for an event of no team, and of one that the club's lists don't show. */
export const teamLabelOf = ({ team_id }: TeamEvent, teamRows: readonly ClubTeamRow[]): string | undefined =>
  (team_id?.trim() && teamRows.find(({ teamId }) => teamId === team_id.trim())?.name.trim()) || undefined;

export const placeLabelOf = ({ location_label, city }: TeamEvent): string | undefined =>
  location_label?.trim() || city.trim() || undefined;

/** As the staff stored it, else as the title has it. */
export const opponentOf = (event: TeamEvent): string | undefined =>
  storedOpponentOf(event) ?? opponentInTitle(event.title, event.club_name);

/** Where a convocation stands. */
export interface MatchPresenceSummary {
  invited: number;
  confirmed: number;
  pending: number;
  label: string;
}

export function summarizeMatchPresence(event: TeamEvent): MatchPresenceSummary {
  const invited = event.invitee_uids.length;
  if (isCalledOff(event)) return { invited, confirmed: 0, pending: 0, label: calledOffLine(event) };
  if (invited === 0) return { invited, confirmed: 0, pending: 0, label: 'Pas encore de convocations' };
  const confirmed = countRsvpYes(event);
  const pending = getPendingInviteeUids(event).length;
  const label =
    pending > 0
      ? `${formatCount(pending, 'réponse')} en attente · ${confirmed}/${invited} OK`
      : `${confirmed}/${invited} présents confirmés`;
  return { invited, confirmed, pending, label };
}

/**
 * The event put forward in a list that begins with the earliest: one that runs, else the next one, else today's first,
 * else the last of the list.
 */
export function resolveHero(events: readonly TeamEvent[], at = now()): TeamEvent | undefined {
  const isToday = ({ starts_at }: TeamEvent) => isSameCalendarDay(starts_at, at);
  const on = events.filter(event => !isCalledOff(event));
  return (
    on.find(event => isRunning(event, at)) ?? on.find(event => isStillOn(event, at)) ?? on.find(isToday) ?? on.at(-1)
  );
}

/** All but the one put forward: first what is to come, the soonest first, then the past, the latest first. */
export function othersThan(hero: TeamEvent | undefined, events: readonly TeamEvent[], at = now()): TeamEvent[] {
  const others = events.filter(event => event !== hero);
  const isPast = (event: TeamEvent) => !isStillOn(event, at);
  return [...others.filter(event => !isPast(event)), ...others.filter(isPast).reverse()];
}

export type EventCardTone = 'live' | 'warn' | 'done' | 'today' | 'soon';

interface Standing {
  isRunning: boolean;
  isFinished: boolean;
  isToday: boolean;
  presence: MatchPresenceSummary;
}

/** Missing answers matter more than the date, and even after the end. */
export function statusTone({ isRunning, isFinished, isToday, presence }: Standing): EventCardTone {
  if (isRunning) return 'live';
  if (presence.pending > 0) return 'warn';
  if (isFinished) return 'done';
  return isToday ? 'today' : 'soon';
}
