/*
 * Checks a tournament day from its plan to its final, with the real planner, delay and match rules
 * working together and nothing replaced. Plans come from one base input that each test varies, and
 * `planToLiveFixtures` turns them into matches that can be scored, started or delayed. Changes are
 * functions from one list of matches to the next, so the tests pass each result on to the
 * following step. A shared clash finder judges both fresh plans and delayed ones.
 */
import type { ClubTournamentFixture } from '@/core/records/clubTournament';
import { MINUTE_MS } from '@/core/time';
import { proposeTournamentReschedule } from './clubTournamentDelay';
import { type ClubTournamentPlanInput, generateClubTournamentPlan, padTeamNames } from './clubTournamentPlan';
import { computePoolTable, delaying, planToLiveFixtures, scoring, seatLeaders, starting } from './clubTournamentRules';

/**
 * Months count from 0, so this is a moment on 10 May, in local time.
 */
const at = (hours: number, minutes = 0) => new Date(2026, 4, 10, hours, minutes);

/**
 * Matches of 15 minutes with a break of 5 start every 20 minutes from 9:00. `over` is spread last,
 * so that it wins over the base.
 */
const planOf = (over: Partial<ClubTournamentPlanInput> = {}) =>
  generateClubTournamentPlan({
    ...{ name: 'Open', category: 'U13', teamCount: 8, pitchCount: 2, matchDurationMin: 15, breakBetweenMin: 5 },
    ...{ poolCount: 2, format: 'pools_then_knockout', startsAt: at(9), endsAt: at(18) },
    ...over,
  });

type Timed = Pick<ClubTournamentFixture, 'startsAt' | 'endsAt' | 'homeTeamId' | 'awayTeamId' | 'pitchIndex' | 'phase'>;

/** Pairs of matches that can't both be played: one pitch or one team at the same time, or a final before its pools. */
const clashesOf = (fixtures: readonly Timed[]) =>
  fixtures.flatMap((a, index) =>
    fixtures.slice(index + 1).filter(b => {
      // Knockout matches have empty team ids until the pools are over. Kept in, they would make
      // two of them look as if they shared a team.
      const teams = [a.homeTeamId, a.awayTeamId].filter(Boolean);
      const isShared = a.pitchIndex === b.pitchIndex || teams.includes(b.homeTeamId) || teams.includes(b.awayTeamId);
      // A match may begin at the very moment another ends: 9:00 to 9:15 and 9:15 to 9:30 don't
      // overlap.
      const overlaps = a.startsAt < b.endsAt && b.startsAt < a.endsAt;
      // Each pair is looked at once, in list order, so the second test counts on pool matches
      // coming before the knockout in the list.
      return (isShared && overlaps) || (a.phase === 'pool' && b.phase === 'knockout' && b.startsAt < a.endsAt);
    }),
  );

test('eight teams play two pools and a final by eleven', () => {
  const { pools, fixtures, warnings } = planOf();
  expect(pools).toMatchObject([
    { name: 'Poule A', teamIds: ['team_1', 'team_3', 'team_5', 'team_7'] },
    { name: 'Poule B', teamIds: ['team_2', 'team_4', 'team_6', 'team_8'] },
  ]);
  // Two pools of four have 6 matches each. Those 12 fill six turns on two pitches, so the final is
  // the 13th and starts 6 × 20 minutes after 9:00.
  expect(fixtures).toHaveLength(13);
  expect(fixtures.at(-1)).toMatchObject({
    ...{ id: 'fx_13', phase: 'knockout', poolId: null, roundLabel: 'Demi / finale', startsAt: at(11), pitchIndex: 1 },
    ...{ homeTeamId: '', homeName: '1er Poule A', awayName: '1er Poule B' },
  });
  expect(warnings).toEqual([expect.stringContaining('nom générique')]);
});

// The rows go from a single match to pools of unequal size. Twelve pitches are more than 20 teams
// can fill, since at most 10 matches fit side by side.
test.each([
  [2, 1, 1],
  [5, 2, 1],
  [7, 3, 2],
  [16, 4, 4],
  [20, 12, 3],
  [64, 6, 9],
])('%i teams on %i pitches in %i pools: nobody plays twice at once', (teamCount, pitchCount, poolCount) => {
  const { fixtures, pools } = planOf({ teamCount, pitchCount, poolCount });
  expect(clashesOf(fixtures)).toEqual([]);
  // A plan that left matches out would have no clashes either, so the count is checked too: a pool
  // of n teams needs n × (n - 1) / 2 matches.
  const pairs = pools.reduce((sum, { teamIds: { length } }) => sum + (length * (length - 1)) / 2, 0);
  expect(fixtures.filter(({ phase }) => phase === 'pool')).toHaveLength(pairs);
});

test.each([
  ['one pool has no knockout', { poolCount: 1 }, 0],
  ['three pools seed two', { poolCount: 3 }, 1],
  ['seven pools seed four', { teamCount: 14, poolCount: 7 }, 2],
  ['five teams make two pools at most', { teamCount: 5, poolCount: 4 }, 1],
  ['another format has none', { format: 'round_robin' as const }, 0],
])('%s', (_, over, count) => {
  expect(planOf(over).fixtures.filter(({ phase }) => phase === 'knockout')).toHaveLength(count);
});

test('a day that is too short is said once, and a match may end with it', () => {
  const warn = expect.stringContaining('Fenêtre horaire');
  const names = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h'];
  // All eight teams have names, which keeps the warning about generic names out. Several matches
  // end after 10:00, yet there is one warning.
  expect(planOf({ teamNames: names, endsAt: at(10) }).warnings).toEqual([warn]);
  // The final runs from 11:00 to 11:15, exactly the end of the day.
  expect(planOf({ teamNames: names, endsAt: at(11, 15) }).warnings).toEqual([]);
  expect(padTeamNames(5, ['Lyon', '', 'Metz', ' ', 'Nice'])).toEqual(['Lyon', 'Metz', 'Nice', 'Équipe 4', 'Équipe 5']);
});

const live = () => planToLiveFixtures(planOf());
/**
 * Compares by place in the list, so it needs a reschedule that keeps the matches in order.
 */
const idsMoved = (before: readonly ClubTournamentFixture[], after: readonly ClubTournamentFixture[]) =>
  after.filter(({ startsAt }, index) => startsAt.getTime() !== before[index]?.startsAt.getTime()).map(({ id }) => id);

test('a delay moves its pitch, and makes no team play twice at once', () => {
  const fixtures = live();
  const { updated, summary } = proposeTournamentReschedule(fixtures, 'fx_4', 15);
  const moved = idsMoved(fixtures, updated);
  // With two matches a turn, even ids are on pitch 2 and move with fx_4. The final is on pitch 1
  // but must wait for fx_12, which now ends at 11:10 or later.
  expect(moved).toEqual(expect.arrayContaining(['fx_4', 'fx_6', 'fx_8', 'fx_10', 'fx_12', 'fx_13']));
  expect(moved).not.toEqual(expect.arrayContaining(['fx_1']));
  expect(summary).toBe(`Retard 15 min sur terrain 2 : ${moved.length} matchs à décaler. Confirmation requise.`);
  expect(clashesOf(updated)).toEqual([]);
  expect(proposeTournamentReschedule(fixtures, 'none', 15)).toMatchObject({
    updated: fixtures,
    summary: 'Match introuvable — aucune modification proposée.',
  });
});

test('two people who confirm the same delay move the match once', () => {
  const fixtures = live();
  const [first] = fixtures;
  if (!first) throw new Error('No match');
  const once = delaying(first)(fixtures);
  expect(once[0]).toMatchObject({
    status: 'delayed',
    delay_min: 15,
    startsAt: new Date(+first.startsAt + 15 * MINUTE_MS),
  });
  // The second person still holds the match as it stood at 9:00. It now starts at 9:15, so their
  // change finds no match as they saw it and leaves the list alone.
  expect(delaying(first)(once)).toEqual(once);
});

test('the leaders of the pools play the final, once the pools are over', () => {
  const { pools } = planOf();
  let fixtures = live();
  // A function, because `fixtures` is replaced after each score.
  const final = () => fixtures.at(-1);
  expect(() => starting('fx_13')(fixtures)).toThrow('à la fin des poules');
  for (const { id, phase, homeTeamId } of fixtures) {
    if (phase === 'knockout') continue;
    // The away seat belongs to Poule B. This runs before each pool match is scored, so the seat
    // must stay empty until the last one.
    expect(final()).toMatchObject({ awayTeamId: '' });
    // Teams 7 and 2 win all their matches.
    const isHomeWin = homeTeamId === 'team_7' || homeTeamId === 'team_2';
    fixtures = seatLeaders(scoring(id, isHomeWin ? 2 : 0, isHomeWin ? 0 : 1)(fixtures), pools);
  }
  expect(final()).toMatchObject({ homeTeamId: 'team_7', homeName: 'Équipe 7', awayTeamId: 'team_2' });
  // Nine points are three wins, and 3 goals mean that each was 1-0 away: a home win would have
  // brought 2.
  expect(computePoolTable(fixtures, 'pool_1')[0]).toEqual({
    ...{ teamId: 'team_7', name: 'Équipe 7', played: 3, pts: 9, gf: 3, ga: 0 },
  });
  fixtures = starting('fx_13')(fixtures);
  expect(final()).toMatchObject({ status: 'live' });
});
