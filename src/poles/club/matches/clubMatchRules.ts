/** What the club's match centre shows of its matches. */
import type { MatchLiveStatus } from '@/core/records/eventMatch';
import { NO_OPPONENT } from '@/core/records/matchFacts';
import type { TeamEvent } from '@/core/records/teamEvent';
import { isSameCalendarDay, now } from '@/core/time';
import type { ClubTeamRow } from '@/kits/club/workspace/clubAggregations';
import { byStart } from '@/services/events/comingEvents';
import { eventTypeLabel, MATCH_LIVE_STATUS_LABELS } from '@/services/events/eventLabels';
import { isCoachMatchEvent, resolveLiveState } from '@/services/events/eventRules';
import type { HeroAction } from '../schedule/EventHeroCard';
import {
  formatMatchClock,
  formatMatchDay,
  type MatchPresenceSummary,
  opponentOf,
  placeLabelOf,
  resolveHero,
  summarizeMatchPresence,
  teamLabelOf,
} from '../schedule/eventCardRules';

/**
 * All that a card draws, worked out beforehand so that the hero and the row agree on a match and
 * need no rules of their own.
 */
export interface ClubMatchCardModel {
  id: string;
  homeLabel: string;
  awayLabel: string;
  /** Undefined before the kick-off. */
  score?: { home: number; away: number };
  clockLabel: string;
  dayLabel: string;
  teamLabel?: string;
  locationLabel?: string;
  typeLabel: string;
  status: MatchLiveStatus;
  statusLabel: string;
  presence: MatchPresenceSummary;
  /**
   * Independent of isLive: a match that starts at 23:30 and is still live after midnight is live
   * but no longer today's.
   */
  isToday: boolean;
  isLive: boolean;
}

/** A chapter of the match's hub. */
export type MatchHubAction = HeroAction<'apercu' | 'effectif' | 'composition' | 'live'>;

/**
 * The filter returns a new array, so sorting in place leaves the caller's events in their order.
 */
export const sortClubMatches = (events: readonly TeamEvent[]): TeamEvent[] =>
  events.filter(isCoachMatchEvent).sort(byStart);

/** The matches are in order already. */
export const resolveClubMatchHero = resolveHero;

/**
 * The live state and the test for today use the same instant, so they can't fall on two sides of
 * midnight.
 */
export function buildClubMatchCardModel(
  event: TeamEvent,
  teamRows: readonly ClubTeamRow[],
  at = now(),
): ClubMatchCardModel {
  const live = resolveLiveState(event, at);
  // A scheduled match gets no score, although the live state has figures for it, so the card shows
  // dashes and not a result. The home name falls back with ||, so a label of spaces, empty once
  // trimmed, gives way to the club's name and then to 'Domicile'.
  const { status } = live;
  return {
    id: event.id,
    homeLabel: live.home_label?.trim() || event.club_name?.trim() || 'Domicile',
    awayLabel: opponentOf(event) ?? NO_OPPONENT,
    score: status === 'scheduled' ? undefined : { home: live.home_score, away: live.away_score },
    clockLabel: formatMatchClock(event.starts_at),
    dayLabel: formatMatchDay(event.starts_at),
    teamLabel: teamLabelOf(event, teamRows),
    locationLabel: placeLabelOf(event),
    typeLabel: eventTypeLabel(event.event_type),
    status,
    statusLabel: MATCH_LIVE_STATUS_LABELS[status],
    presence: summarizeMatchPresence(event),
    isToday: isSameCalendarDay(event.starts_at, at),
    isLive: status === 'live' || status === 'halftime',
  };
}

/**
 * The actions keep a fixed order, and each condition yields either an action or false. A match
 * next week with nobody invited gets Détail and Compo; a live one with 14 invited gets Ouvrir,
 * Convocations, Compo and Live.
 */
export function resolveMatchHubActions({ presence, status, isLive, isToday }: ClubMatchCardModel): MatchHubAction[] {
  const actions: (MatchHubAction | false)[] = [
    { id: 'apercu', label: isLive ? 'Ouvrir' : 'Détail' },
    presence.invited > 0 && { id: 'effectif', label: 'Convocations' },
    { id: 'composition', label: 'Compo' },
    (isLive || isToday || status === 'finished') && { id: 'live', label: isLive ? 'Live' : 'Score' },
  ];
  // Drops the actions whose condition failed, and narrows the element type so that no cast is
  // needed.
  return actions.filter(action => action !== false);
}
