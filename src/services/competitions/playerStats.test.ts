/*
 * Feeds small match sheets to the season totals, the clean sheet rule and the automatic choice of
 * the best player. `rollUp` fills in an empty season without clean sheets, so each test names only
 * the input that matters to it.
 */
import { totalsOf } from '@tests/leagues';
import { computeAutoPotm } from './playerOfTheMatch';
import { cleanSheetsOf, type RollupInput, rollupPlayerCompetitionStats } from './playerStats';

const line = (uid: string, figures: object = {}) => ({ uid, player_name: uid.toUpperCase(), ...figures });
const rollUp = (input: Partial<RollupInput>) =>
  rollupPlayerCompetitionStats({
    seasonId: 'season',
    competitionId: 'league',
    sheetStats: [],
    existing: [],
    homeCleanSheet: false,
    awayCleanSheet: false,
    ...input,
  });

test('a sheet adds to the rows there are, and starts those of newcomers', () => {
  const figures = { minutes_played: 90, goals: 2, assists: 1, yellow_cards: 1, red_cards: 1, rating: 7.5 };
  const before = { matches: 1, minutes: 45, goals: 1, assists: 3, rating_sum: 6, rating_count: 1, team_id: 'lyon' };
  // Ana's empty name must not replace the stored one, and the newcomer's NaN must count as 0.
  const rows = rollUp({
    existing: [totalsOf('rest', { matches: 4 }), totalsOf('ana', before)],
    sheetStats: [line('new', { goals: Number.NaN }), line('ana', { ...figures, player_name: '' })],
    potmUid: 'ana',
  });
  expect(rows).toMatchObject([
    { uid: 'rest', matches: 4 },
    { uid: 'ana', display_name: 'ana', team_id: 'lyon', matches: 2, minutes: 135, goals: 3, assists: 4, motm: 1 },
    { uid: 'new', display_name: 'NEW', team_id: null, matches: 1, goals: 0, rating_sum: 0, rating_count: 0, motm: 0 },
  ]);
  // The ratings add up as 6 + 7.5 = 13.5 over two matches. Her 90 minutes earn no clean sheet,
  // because neither side kept one.
  expect(rows[1]).toMatchObject({ yellow_cards: 1, red_cards: 1, rating_sum: 13.5, rating_count: 2, clean_sheets: 0 });
  expect(rows[1]).not.toHaveProperty('id');
});

test('a clean sheet takes an hour on the pitch', () => {
  // One player is exactly at the limit of 60 minutes, which counts, and the other a minute below
  // it.
  const sheetStats = [line('a', { minutes_played: 60 }), line('b', { minutes_played: 59 })];
  expect(rollUp({ sheetStats, awayCleanSheet: true }).map(row => row.clean_sheets)).toEqual([1, 0]);
});

test.each([
  ['the winner', [2, 0], { club_id: 'lyon' }, 'paris', true],
  ['the loser', [2, 0], { club_id: 'paris' }, 'paris', false],
  ['the winner away', [0, 1], { club_id: 'paris' }, 'paris', true],
  ['the loser at home', [0, 1], { club_id: 'lyon' }, 'paris', false],
  ['a side of a goalless draw', [0, 0], { club_id: 'paris' }, 'paris', true],
  ['a side of a 1-1', [1, 1], { club_id: 'lyon' }, 'paris', false],
  ['the losing one of two teams of a club', [2, 0], { club_id: 'lyon', team_id: 'b' }, 'lyon', false],
  ['a club that has both sides', [2, 0], { club_id: 'lyon' }, 'lyon', true],
  ['no club', [0, 2], {}, 'paris', true],
] as const)('the sheet of %s is clean or not', (_, [home_score, away_score], event, guest, clean) => {
  // Lyon's team 'a' is at home. When the guest is also 'lyon', only the team can tell the sides
  // apart: a sheet of team 'b' is closer to the away side, 2 against 1.
  const sides = [
    { club_id: 'lyon', team_id: 'a' },
    { club_id: guest, team_id: 'b' },
  ] as const;
  const sheets = cleanSheetsOf({ home_score, away_score }, event, ...sides);
  // Either flag will do, since the rollup also joins them with "or". A sheet without a club is
  // equally far from both sides, so at 0-2 the guests' clean sheet counts.
  expect(sheets.homeCleanSheet || sheets.awayCleanSheet).toBe(clean);
});

test('without votes, the best line of the sheet is picked, and the first of equals', () => {
  // Scores 3 for the goal, 6 for the assumed rating and 1 for the full 90 minutes, which makes 10.
  const scorer = line('a', { goals: 1, minutes_played: 90 });
  // Scores 4 for the assists, 7.5 for the rating and 0.5 for half a match, which makes 12. Player
  // 'c' has the same 12 and must not displace 'b'.
  const passer = { assists: 2, rating: 7.5, minutes_played: 45 };
  expect(computeAutoPotm({})).toBeNull();
  expect(computeAutoPotm({ a: scorer })?.score).toBe(10);
  expect(computeAutoPotm({ a: scorer, b: line('b', passer), c: line('c', passer) })).toEqual({
    uid: 'b',
    name: 'B',
    score: 12,
  });
});
