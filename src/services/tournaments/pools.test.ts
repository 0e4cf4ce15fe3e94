/*
 * Checks the pool functions on made-up entrants, without a backend: how teams are split, how pools
 * are named, which matches are drawn and how the table is counted. The last test chains them as a
 * tournament does, from pool to fixtures to standings.
 */
import type { TournamentFixture } from '@/core/records/tournament';
import { buildRoundRobinFixtures, chunkRegistrationsIntoPools, computePoolStandings, poolName } from './pools';

const entrants = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: `r${index + 1}`, club_name: `Club ${index + 1}` }));

// Five teams stay in one pool and nine make 4 and 5, because a single leftover team joins the pool
// before it. Two leftover teams, as with six or ten, form their own pool.
test.each([
  [1, []],
  [2, [2]],
  [5, [5]],
  [6, [4, 2]],
  [9, [4, 5]],
  [10, [4, 4, 2]],
])('%i teams make pools of %j', (count, sizes) => {
  const pools = chunkRegistrationsIntoPools(entrants(count));
  expect(pools.map(pool => pool.registration_ids.length)).toEqual(sizes);
});

test('pools go on after the letter Z', () => {
  expect([1, 26, 27, 53].map(poolName)).toEqual(['Poule A', 'Poule Z', 'Poule AA', 'Poule BA']);
});

test('every pair meets once, and the table goes by points, then goal difference, then goals', () => {
  const teams = entrants(4);
  const [pool] = chunkRegistrationsIntoPools(teams);
  if (!pool) throw new Error('No pool');
  const fixtures = buildRoundRobinFixtures(pool, teams);
  expect(fixtures.map(({ home_name, away_name }) => `${home_name} ${away_name}`.replaceAll('Club ', ''))).toEqual([
    '1 2',
    '1 3',
    '1 4',
    '2 3',
    '2 4',
    '3 4',
  ]);
  const scores: [number, number][] = [
    [2, 2],
    [0, 1],
    [3, 0],
    [0, 1],
  ]; // prettier
  const played = fixtures.map((fixture, index): TournamentFixture => {
    const [home_score, away_score] = scores[index] ?? [null, null];
    // The fifth match is marked as played but has no scores, so it must not count: Club 2 and Club
    // 4 meet in it and still show 2 and 1 matches.
    return { ...fixture, home_score, away_score, played: index < 5 };
  });
  const table = computePoolStandings(pool, teams, played);
  expect(table.map(row => [row.club_name, row.played, row.points, row.goals_for, row.goals_against])).toEqual([
    ['Club 3', 2, 6, 2, 0],
    ['Club 1', 3, 4, 5, 3],
    ['Club 2', 2, 1, 2, 3],
    ['Club 4', 1, 0, 0, 3],
  ]);
});
