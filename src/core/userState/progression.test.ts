/*
 * Checks how points turn into level, rank and badges, and what survives when points are added or
 * two progressions are merged. All progressions are built by `computeProgression`, so the expected
 * numbers follow from 12 points per score point and 8 per day.
 */
import { addXp, computeProgression, mergeProgression, type Progression } from './progression';

const earned = ({ badges }: Progression) => badges.filter(({ unlocked }) => unlocked).map(({ id }) => id);

// 1264 points are level 7 with 64 points into it, but the rank stops at the fifth label. Exactly
// 200 points already open level 2, with nothing of it done.
test.each([
  [50, 3, 624, 4, 176, 0.12, 'Korvel', ['first_steps', 'elite_pulse']],
  [0, 1, 8, 1, 192, 0.04, 'Rookie', ['first_steps']],
  [100, 8, 1264, 7, 136, 0.32, 'Elite', ['first_steps', 'streak_7', 'elite_pulse']],
  [0, 25, 200, 2, 200, 0, 'Amateur', ['first_steps', 'streak_7']],
  [0, 0, 0, 1, 200, 0, 'Rookie', []],
])('a score of %i and %i days', (globalScore, streakDays, xp, level, xpToNext, xpProgress, rankLabel, badges) => {
  const progression = computeProgression({ globalScore, streakDays });
  expect(progression).toMatchObject({ xp, level, xpToNext, rankLabel });
  expect(progression.xpProgress).toBeCloseTo(xpProgress);
  expect(earned(progression)).toEqual(badges);
});

test('level, rank and badges follow new points, and a badge once earned stays', () => {
  const before = computeProgression({ globalScore: 16, streakDays: 7 }); // 248
  // The streak falls to 1, so 'streak_7' can only come from the badges held before; 248 + 352
  // reaches the 600 of 'elite_pulse' exactly.
  const after = addXp({ ...before, streakDays: 1 }, 352);
  expect(after).toMatchObject({ xp: 600, level: 4, xpToNext: 200, rankLabel: 'Korvel' });
  expect(earned(after)).toEqual(['first_steps', 'streak_7', 'elite_pulse']);
});

test('the higher progression is shown, with the badges that either has earned', () => {
  const low = computeProgression({ globalScore: 10, streakDays: 8 });
  const high = computeProgression({ globalScore: 50, streakDays: 2 });
  expect(mergeProgression(high, low)).toBe(high);
  // With equal points the computed one wins, so the stored label is not shown.
  expect(mergeProgression(high, { ...high, rankLabel: 'other' })).toBe(high);
  // 184 points against 616: the stored one wins, but the longer streak and its badge come from the
  // computed one.
  const merged = mergeProgression(low, high);
  expect(merged).toMatchObject({ xp: high.xp, streakDays: 8 });
  expect(earned(merged)).toEqual(['first_steps', 'streak_7', 'elite_pulse']);
  // Badges are matched against the stored list, so an empty list gains none.
  expect(mergeProgression(low, { ...high, badges: [] }).badges).toEqual([]);
});
