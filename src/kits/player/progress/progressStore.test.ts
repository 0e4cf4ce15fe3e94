/*
 * Checks the stored game record through the store's public calls, with a fake clock and fake
 * device storage from the test kit. Tests seed the storage with raw JSON, call the store, then
 * look at the result or at the JSON written back. The last table covers the pure level and rating
 * formulas.
 */
import { startKit } from '@tests/kit';
import { joueurLevelFromXp, joueurOvrFromProgress } from './progressRecord';
import {
  advanceJoueurWeekBeat,
  awardJoueurXp,
  claimJoueurDailyQuest,
  completeJoueurChallenge,
  readJoueurUniverseProgress,
  touchJoueurPlayDay,
} from './progressStore';

const kit = startKit();
/**
 * The key ends with the player's id, so it must match the "lucas" passed to each call.
 */
const KEY = 'korvel_joueur_universe_progress_v1:lucas';
const store = (record: unknown) => kit.store.texts.set(KEY, JSON.stringify(record));
const stored = () => JSON.parse(kit.store.texts.get(KEY) ?? 'null');
// Fixes today as 3 May in UTC, which the streak dates below are relative to.
beforeEach(() => kit.setTime('2026-05-03T10:00:00Z'));

// Only a last play on the day before extends the streak. The same day leaves it alone, and a gap
// or a date in the future starts again at 1.
test.each([
  ['a first day', {}, 1],
  ['the day after', { lastPlayDate: '2026-05-02', streakDays: 4 }, 5],
  ['the same day again', { lastPlayDate: '2026-05-03', streakDays: 4 }, 4],
  ['after a gap', { lastPlayDate: '2026-05-01', streakDays: 9 }, 1],
  ['after the clock went back', { lastPlayDate: '2026-05-09', streakDays: 9 }, 1],
])('the streak on %s', async (_, before, streakDays) => {
  store(before);
  expect(await touchJoueurPlayDay('lucas')).toMatchObject({ streakDays, lastPlayDate: '2026-05-03' });
});

test('a quest counts once a day, and a challenge once for good', async () => {
  const quest = () => claimJoueurDailyQuest('lucas', 'daily-match', 25, 1);
  const challenge = () => completeJoueurChallenge('lucas', 'passes', 4);
  expect(await quest()).toMatchObject({ xpGained: 25, alreadyDone: false });
  expect(await quest()).toMatchObject({ xpGained: 0, alreadyDone: true, progress: { xp: 25, stars: 1 } });
  expect(await challenge()).toMatchObject({ xpGained: 40, progress: { xp: 65, stars: 5 } });

  // Half an hour into the next UTC day. The challenge goes first to show that even a refused award
  // starts the new day: the daily list is empty and the streak is 2. The quest then counts again,
  // 65 + 25 = 90.
  kit.setTime('2026-05-04T00:30:00Z');
  expect(await challenge()).toMatchObject({ alreadyDone: true, progress: { dailyCompletedIds: [], streakDays: 2 } });
  expect(await quest()).toMatchObject({ alreadyDone: false, progress: { xp: 90 } });
});

// The calls overlap on one record, so a lost update would show in the total. 90 + 250 is 340,
// which is level 4; the week beat adds 25 and the negative award nothing, giving 365. Fractions
// are cut off, not rounded.
test('awards that are given at once all count, and cross several levels', async () => {
  store({ xp: 90 });
  const [first] = await Promise.all([
    awardJoueurXp('lucas', 250.7, { starsGain: 1.9 }),
    advanceJoueurWeekBeat('lucas', 7),
    awardJoueurXp('lucas', -5),
  ]);
  expect(first).toMatchObject({ leveledUp: true, previousLevel: 1, nextLevel: 4, xpGained: 250 });
  expect(stored()).toMatchObject({ xp: 365, stars: 1, weekBeatIndex: 1 });
});

// A failed read must reject. Taken for an empty record, it would let the next write erase the 900
// points.
test('points that can’t be read are never written over', async () => {
  store({ xp: 900, stars: 30 });
  kit.store.broken = true;
  await expect(touchJoueurPlayDay('lucas')).rejects.toThrow();
  kit.store.broken = false;
  expect(await touchJoueurPlayDay('lucas')).toMatchObject({ xp: 900, stars: 30 });
});

test('wrongly typed fields take their defaults, and those of a newer version stay', async () => {
  store({ xp: '900', stars: 3, completedChallengeIds: 'passes', weekBeatIndex: null, medals: ['or'] });
  expect(await readJoueurUniverseProgress('lucas')).toMatchObject({ xp: 0, stars: 3, completedChallengeIds: [] });
  await touchJoueurPlayDay('lucas');
  expect(stored()).toMatchObject({ stars: 3, weekBeatIndex: 0, medals: ['or'] });
});

// Stars count up to 12 and the rating up to 99: 500 points and 40 stars give 58 + 12 + 12 = 82,
// while 1400 and 12 would give 100.
test.each([
  [0, 0, 1, 60],
  [99, 3, 1, 63],
  [500, 40, 6, 82],
  [1400, 12, 15, 99],
])('%d points and %d stars make level %d and a rating of %d', (xp, stars, level, rating) => {
  expect(joueurLevelFromXp(xp).level).toBe(level);
  expect(joueurOvrFromProgress({ xp, stars })).toBe(rating);
});
