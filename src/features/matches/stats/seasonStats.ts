/** A season's figures, from the match sheets of its events. */
import { round } from '@/core/numbers';
import type { PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { getMyMatchStat } from '@/services/events/eventRules';

/**
 * These two limit the lists only. The totals are taken before the cut.
 */
const MAX_RECENT = 8;
const MAX_HISTORY = 12;

type Lines = readonly PlayerMatchStatLine[];

/**
 * An event without a sheet gives an empty list, so callers needn't check for one.
 */
export const sheetLines = (event: TeamEvent): Lines => Object.values(event.player_match_stats ?? {});

/**
 * Copies first, since sort would reorder the caller's array in place.
 */
const newestFirst = (events: readonly TeamEvent[]) =>
  [...events].sort((a, b) => b.starts_at.getTime() - a.starts_at.getTime());

const sumOf = (lines: Lines, figure: 'goals' | 'assists' | 'minutes_played' | 'rating'): number =>
  lines.reduce((sum, line) => sum + (line[figure] ?? 0), 0);

/** With one decimal and a point. A line that nobody rated doesn't pull it down. */
export function averageRating(lines: Lines): string | undefined {
  // Ratings of 7, none and 8 give 15 / 2 = "7.5". With no rating at all there is nothing to divide
  // by, hence undefined.
  const rated = lines.filter(({ rating }) => rating !== undefined).length;
  return rated > 0 ? round(sumOf(lines, 'rating') / rated, 1).toFixed(1) : undefined;
}

/** Goals ("buts") and assists ("passes"): 2B · 1P */
export const goalsAndAssists = (lines: Lines): string => `${sumOf(lines, 'goals')}B · ${sumOf(lines, 'assists')}P`;

/**
 * A match counts once its sheet has a line, even one without figures. The rating averages all
 * lines together, not the matches' averages, and a player on several sheets counts once.
 */
export function aggregateTeamStats(events: readonly TeamEvent[]) {
  const played = newestFirst(events).filter(event => sheetLines(event).length > 0);
  const lines = played.flatMap(sheetLines);
  return {
    played: played.length,
    goals: sumOf(lines, 'goals'),
    assists: sumOf(lines, 'assists'),
    players: new Set(lines.map(({ uid }) => uid)).size,
    avgRating: averageRating(lines) ?? '—',
    recent: played.slice(0, MAX_RECENT),
  };
}

/**
 * Events without a line for this person drop out through the empty list.
 */
export function aggregatePlayerStats(events: readonly TeamEvent[], uid: string) {
  const played = newestFirst(events).flatMap(event => {
    const line = getMyMatchStat(event, uid);
    return line ? [{ event, line }] : [];
  });
  const lines = played.map(({ line }) => line);
  return {
    matches: played.length,
    goals: sumOf(lines, 'goals'),
    assists: sumOf(lines, 'assists'),
    minutes: sumOf(lines, 'minutes_played'),
    avgRating: averageRating(lines),
    history: played.slice(0, MAX_HISTORY),
  };
}
