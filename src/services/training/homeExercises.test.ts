/*
 * Checks the library of home exercises and the two ways to search it: by explicit filters, and by
 * a trainee's age and position group with fallbacks. Results are compared as lists of ids, so
 * their order counts as much as their content.
 */
import type { JoueurPositionGroup } from '@/core/tactics/positionGroup';
import { exercisesFor, filterHomeExercises, HOME_EXERCISE_LIBRARY } from './homeExercises';

const idsOf = (exercises: readonly { id: string }[]) => exercises.map(({ id }) => id);

// Ages 6, 40 and 41 probe the inclusive bounds. `Gardien` is no position code, so it finds
// nothing, and the padded, capitalised query shows that case and outer spaces don't matter.
test.each([
  [{ age: 6 }, ['passing-wall-family']],
  [{ age: 40 }, ['core-strength-solo']],
  [{ age: 41 }, []],
  [{ mode: 'family' as const }, ['passing-wall-family', 'keeper-reaction-family']],
  [{ mode: 'solo' as const, age: 11 }, ['ball-mastery-solo', 'agility-ladder-solo', 'finishing-city']],
  [{ position: 'GB' }, ['keeper-reaction-family', 'core-strength-solo']],
  [{ position: 'Gardien' }, []],
  [{ focus: 'mental' }, ['core-strength-solo']],
  [{ query: '  Chronomètre ' }, ['agility-ladder-solo', 'core-strength-solo']],
  [{ query: 'échelle' }, ['agility-ladder-solo']],
])('%j finds %j', (filters, ids) => {
  expect(idsOf(filterHomeExercises(filters))).toEqual(ids);
});

test('every exercise is told in full', () => {
  for (const { instructions, tips, summary, reps_label } of HOME_EXERCISE_LIBRARY)
    expect([instructions.length, tips.length, summary !== '', reps_label.includes(' · ')]).toEqual([4, 1, true, true]);
});

test('nobody finds an empty library, whatever their age and position', () => {
  const groups: JoueurPositionGroup[] = ['goalkeeper', 'defender', 'midfielder', 'forward', 'unknown'];
  for (const group of groups)
    for (const age of [undefined, 5, 9, 14, 27, 60])
      for (const mode of ['solo', 'family'] as const) expect(exercisesFor({ age, group }, mode)).not.toEqual([]);
  // Both exercises list `DC` and admit age 14, so no fallback is used here.
  expect(idsOf(exercisesFor({ age: 14, group: 'defender' }, 'solo'))).toEqual([
    'agility-ladder-solo',
    'core-strength-solo',
  ]);
});
