/*
 * Checks the rating formula, the average over matches and the leaderboard built on them. The
 * rating tests are plain arithmetic, while the leaderboard ones run the service against the test
 * kit's backend. That backend is filled either through `upsertFromActivities`, whose record is
 * then read back, or through `store`, which puts entries in directly with chosen ratings and
 * dates. The leaderboard tests sign in first, since a signed-out read fails.
 */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { type PlayerActivity, playerActivityFromFirestore } from '@/core/records/playerActivity';
import { playerPulseLeaderboardService as service } from './playerPulseLeaderboardService';
import { averagePulseRating, computeMatchPulseRating, formatPulseRating, type MatchFigures } from './pulseRating';

const kit = startKit();

test.each<[MatchFigures, number]>([
  [{}, 6.1],
  [{ minutes_played: 0 }, 4.9],
  [{ minutes_played: 500 }, 6.5],
  [{ clean_sheet: true, is_goalkeeper: true, match_result: 'win' }, 7.7],
  [{ goals: 3, assists: 4, match_result: 'win', performance_tags_count: 4 }, 10],
  [{ rating_self: 10 }, 6.7],
  [{ rating_self: 25 }, 6.7],
  [{ rating_self: 5 }, 5.9],
  [{ rating_self: Number.NaN }, 6.1],
  [{ yellow_cards: 10, red_cards: 5, match_result: 'loss', minutes_played: 0 }, 1],
  [{ goals: -4 }, 6.1],
])('a match with %j rates %d', (match, rating) => {
  expect(computeMatchPulseRating(match)).toBe(rating);
});

const activity = (over: object): PlayerActivity => playerActivityFromFirestore('a', { type: 'match', ...over });

test('only rated matches are averaged, the latest first', () => {
  const rated = [7, 8, 6.5].map(rating_pulse => activity({ rating_pulse }));
  // 21.5 / 3 gives 7.2. The unrated match and the training, whose 1 would pull the average down,
  // stay out.
  expect(averagePulseRating([...rated, activity({}), activity({ type: 'training', rating_pulse: 1 })])).toBe(7.2);
  expect(averagePulseRating(rated, 2)).toBe(7.5);
  expect(averagePulseRating([activity({ type: 'training' })])).toBeUndefined();
  expect([undefined, Number.NaN, 6].map(formatPulseRating)).toEqual(['—', '—', '6.0']);
});

const store = (uid: string, over: object) =>
  kit.backend.records.set(`player_pulse/${uid}`, {
    display_name: uid,
    city: 'Lyon',
    level: 'R1',
    pulse_avg: 6,
    goals: 0,
    updated_at: new Date(),
    ...over,
  });
const namesOf = async (list: Promise<{ uid: string }[]>) => (await list).map(({ uid }) => uid);

test('an entry sums up the given matches, and a minor’s says less', async () => {
  // At fourteen the player is a minor, so the entry shortens the surname and names no club.
  const profile = { level: 'R1', category: 'U15', age: 14 };
  const { uid } = await kit.signIn('player', { ...inClub('lyon'), display_name: 'Noé Petit', profile });
  // The totals passed as 0 give way to those of the activities, where the recovery doesn't count.
  // Only one match is rated, so the average is its 8 and not the 6 given here.
  await service.upsertFromActivities({
    uid,
    display_name: 'Noé Petit',
    city: 'Lyon',
    level: 'R1',
    category: 'U15',
    club_id: 'lyon',
    pulse_avg: 6,
    matches_count: 0,
    goals: 0,
    assists: 0,
    activities: [activity({ rating_pulse: 8, goals: 2 }), activity({ assists: 1 }), activity({ type: 'recovery' })],
  });
  expect(kit.backend.records.get(`player_pulse/${uid}`)).toMatchObject({
    display_name: 'Noé P.',
    club_id: null,
    pulse_avg: 8,
    matches_count: 2,
    goals: 2,
    assists: 1,
  });
});

test('a town’s players are found behind the eighty best of the country', async () => {
  await kit.signIn('player');
  // With `sud`, 79 of these fill the first query's eighty places, so the three players of Lyon
  // itself lie beyond it.
  for (let rank = 0; rank < 85; rank++) store(`paris-${rank}`, { city: 'Paris', pulse_avg: 9 });
  store('sud', { city: 'Lyon Sud', pulse_avg: 9.5 });
  store('lea', { pulse_avg: 5 });
  store('noe', { pulse_avg: 7 });
  store('zoe', { pulse_avg: 8, level: 'R2' });
  // The second query compares the town exactly, so `lyon` finds no stored `Lyon`; `sud` comes from
  // the loose match among the eighty.
  expect(await namesOf(service.listTop(12, { city: ' lyon ' }))).toEqual(['sud']);
  expect(await namesOf(service.listTop(12, { city: 'Lyon' }))).toEqual(['sud', 'zoe', 'noe', 'lea']);
  expect(await namesOf(service.listTop(12, { city: 'Lyon', level: 'R1' }))).toEqual(['sud', 'noe', 'lea']);
});

test('the team of the week holds this week’s entries, and a failed read is no empty list', async () => {
  kit.setTime('2026-03-08T20:00'); // a Sunday
  await kit.signIn('player');
  // One hour before the week begins on Monday at midnight, so even the best rating is left out.
  store('before', { pulse_avg: 9, updated_at: new Date('2026-03-01T23:00') });
  store('monday', { pulse_avg: 7, goals: 1, updated_at: new Date('2026-03-02T00:00') });
  store('sunday', { pulse_avg: 7, goals: 3, updated_at: new Date('2026-03-08T12:00') });
  // Both rate 7, so the goals decide: 3 before 1.
  expect(await namesOf(service.teamOfTheWeek())).toEqual(['sunday', 'monday']);
  await kit.signOut();
  await expect(service.teamOfTheWeek()).rejects.toThrow();
});
