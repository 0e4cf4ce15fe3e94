/*
 * Counts a league table from teams and fixtures, without reading or storing anything. Every team
 * starts with an empty row, each fixture that qualifies is added to the rows of both its teams,
 * and the rows are sorted at the end.
 */
import { type CompetitionRules, DEFAULT_COMPETITION_RULES } from '@/core/records/competition';
import type { CompetitionFixture, StandingsRow } from '@/core/records/competitionResults';
import { mapTally } from '@/core/records/tally';
import { scoreOf } from './resultRules';
import type { NamedTeam } from './schedule';

type PointsRules = Omit<CompetitionRules, 'contest_hours'>;
type Result = Pick<CompetitionFixture, 'status' | 'home_team_id' | 'away_team_id' | 'home_score' | 'away_score'>;

/**
 * Changes the row in place, from the view of one team. It has to run twice for a match, with the
 * goals swapped.
 */
function countMatch(row: StandingsRow, scored: number, conceded: number, rules: PointsRules): void {
  row.played += 1;
  row.goals_for += scored;
  row.goals_against += conceded;
  row.goal_difference += scored - conceded;
  if (scored > conceded) {
    row.won += 1;
    row.points += rules.points_win;
  } else if (scored < conceded) {
    row.lost += 1;
    row.points += rules.points_loss;
  } else {
    row.drawn += 1;
    row.points += rules.points_draw;
  }
}

/**
 * Each `||` moves on to the next criterion only when the difference before it is 0.
 */
const byRank = (a: StandingsRow, b: StandingsRow): number =>
  b.points - a.points ||
  b.goal_difference - a.goal_difference ||
  b.goals_for - a.goals_for ||
  a.display_name.localeCompare(b.display_name, 'fr');

/** The league table, best first. Only validated results between two of these teams count. */
export function computeCompetitionStandings(
  teams: readonly NamedTeam[],
  fixtures: readonly Result[],
  rules: PointsRules = DEFAULT_COMPETITION_RULES,
): StandingsRow[] {
  // Rows are made from the teams, not from the matches, so a team that has not played is listed
  // too.
  const rows = new Map<string, StandingsRow>(
    teams.map(({ id, display_name }) => [id, { team_id: id, display_name, ...mapTally({}), goal_difference: 0 }]),
  );
  for (const fixture of fixtures) {
    const score = scoreOf(fixture);
    const home = rows.get(fixture.home_team_id);
    const away = rows.get(fixture.away_team_id);
    // One unknown team drops the match for both sides, or the known one would have goals and
    // points with no counterpart in the table.
    if (fixture.status !== 'validated' || !score || !home || !away) continue;
    countMatch(home, score.home_score, score.away_score, rules);
    countMatch(away, score.away_score, score.home_score, rules);
  }
  return [...rows.values()].sort(byRank);
}
