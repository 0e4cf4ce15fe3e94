/** What a season's totals say of its players and teams. */
import { round } from '@/core/numbers';
import type { PlayerCompetitionStats, StandingsRow } from '@/core/records/competitionResults';

type Stats = PlayerCompetitionStats;
type Figure = 'goals' | 'assists' | 'clean_sheets' | 'minutes' | 'matches';

export interface CompetitionLeaderboards {
  scorers: Stats[];
  assists: Stats[];
  cleanSheets: Stats[];
  discipline: Stats[];
  minutes: Stats[];
}

export interface TeamSeasonAnalyticsRow
  extends Pick<StandingsRow, 'team_id' | 'display_name' | 'points' | 'played' | 'goal_difference'> {
  /** In whole percents. */
  win_rate: number;
  form_label: string;
}

/** A red card weighs as much as three yellow ones. */
const cardWeight = ({ yellow_cards, red_cards }: Stats) => yellow_cards + 3 * red_cards;

/**
 * A row whose leading figure is zero stays off that board, so a board may hold fewer than max rows
 * or none. The filter also makes the copy that sort reorders, which leaves the caller's array as
 * it was.
 */
export function buildCompetitionLeaderboards(playerStats: readonly Stats[], max = 10): CompetitionLeaderboards {
  // The second figure breaks ties: 5 goals with 2 assists stand before 5 goals with 1. Without
  // one, as for discipline, equal rows keep their input order because the sort is stable. There, 2
  // yellows and 1 red weigh 5, ahead of 4 yellows.
  const rank = (first: (row: Stats) => number, second: (row: Stats) => number = () => 0) =>
    playerStats
      .filter(row => first(row) > 0)
      .sort((a, b) => first(b) - first(a) || second(b) - second(a))
      .slice(0, max);
  const board = (first: Figure, second: Figure) =>
    rank(
      row => row[first],
      row => row[second],
    );
  return {
    scorers: board('goals', 'assists'),
    assists: board('assists', 'goals'),
    cleanSheets: board('clean_sheets', 'minutes'),
    discipline: rank(cardWeight),
    minutes: board('minutes', 'matches'),
  };
}

/**
 * Undefined for a player nobody has rated, so that no rating can be told from a low one and
 * nothing is divided by zero.
 */
export const averageRating = ({ rating_sum, rating_count }: Pick<Stats, 'rating_sum' | 'rating_count'>) =>
  rating_count > 0 ? round(rating_sum / rating_count, 1) : undefined;

function formOf({ played, won }: StandingsRow): string {
  // Must come before the division: 0 / 0 is NaN, which fails both comparisons below and would read
  // as 'Stable'.
  if (played === 0) return '—';
  // Draws weigh like defeats here. 6 wins in 10 give 0.6 and the best label, 1 in 4 gives 0.25 and
  // the worst; both bounds are included.
  const ratio = won / played;
  if (ratio >= 0.6) return 'En forme';
  return ratio <= 0.25 ? 'En difficulté' : 'Stable';
}

export const buildTeamSeasonAnalytics = (rows: readonly StandingsRow[]): TeamSeasonAnalyticsRow[] =>
  rows.map(row => ({
    team_id: row.team_id,
    display_name: row.display_name,
    points: row.points,
    played: row.played,
    goal_difference: row.goal_difference,
    win_rate: row.played > 0 ? round((100 * row.won) / row.played) : 0,
    form_label: formOf(row),
  }));
