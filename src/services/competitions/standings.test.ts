/*
 * Counts tables from made-up matches and checks the totals, the ranking and which fixtures are
 * left out. The teams are deliberately listed out of rank, so the expected order can only come
 * from the sorting.
 */
import { fixtureOf, scored } from '@tests/leagues';
import { computeCompetitionStandings } from './standings';

const teamsNamed = (...names: string[]) => names.map(id => ({ id, display_name: id }));
const match = (home_team_id: string, home: number, away: number, away_team_id: string) =>
  fixtureOf({ home_team_id, away_team_id, ...scored(home, away) });

test('wins, draws and losses are counted for both sides, by the rules given', () => {
  const played = [match('A', 3, 1, 'B'), match('B', 2, 2, 'A'), match('B', 0, 1, 'A')];
  const rules = { points_win: 2, points_draw: 1, points_loss: 1 };
  // B gets its 3 points from one draw and two defeats, as these rules give a point for a loss.
  expect(computeCompetitionStandings(teamsNamed('B', 'A'), played, rules)).toMatchObject([
    { team_id: 'A', played: 3, won: 2, drawn: 1, lost: 0, goals_for: 6, goals_against: 3, goal_difference: 3 },
    { team_id: 'B', played: 3, won: 0, drawn: 1, lost: 2, goal_difference: -3, points: 3 },
  ]);
  // Without rules the defaults apply: two wins and a draw make 3 + 3 + 1 = 7.
  expect(computeCompetitionStandings(teamsNamed('B', 'A'), played).map(row => row.points)).toEqual([7, 1]);
});

// Each neighbouring pair is separated by the next criterion: 4 points against 3, a difference of 2
// against 1, 5 goals against 1, and finally Élan before Espoir, which a plain comparison of
// characters would reverse.
test('points rank first, then the difference, the goals scored and the French alphabet', () => {
  const teams = teamsNamed('Z', 'Espoir', 'Élan', 'Plus de buts', 'Écart', 'Points');
  const played = [
    match('Points', 1, 0, 'Z'),
    match('Points', 0, 0, 'Z'),
    match('Écart', 2, 0, 'Z'),
    match('Plus de buts', 5, 4, 'Z'),
    match('Espoir', 1, 0, 'Z'),
    match('Élan', 1, 0, 'Z'),
  ];
  const ranking = computeCompetitionStandings(teams, played).map(row => row.team_id);
  expect(ranking).toEqual(['Points', 'Écart', 'Plus de buts', 'Élan', 'Espoir', 'Z']);
});

// Such fixtures are passed over without an error, and both teams keep their rows.
test.each([
  ['awaits validation', scored(1, 0, 'awaiting_validation')],
  ['is contested', scored(1, 0, 'contested')],
  ['is void', scored(1, 0, 'void')],
  ['lacks a score', scored(1, null)],
  ['has a score that is no number', scored(Number.NaN, 0)],
  ['names a team from elsewhere', { ...scored(1, 0), away_team_id: 'nice' }],
])('a fixture that %s counts for nobody', (_, over) => {
  const rows = computeCompetitionStandings(teamsNamed('lyon', 'paris'), [fixtureOf(over)]);
  expect(rows.map(row => row.played)).toEqual([0, 0]);
});
