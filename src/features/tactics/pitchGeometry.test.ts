/*
 * Checks how a formation is read, where its places lie and how starters fill them from the goal
 * outwards.
 */
import { assignStartersToPitch, layoutPitchTokens, parseFormationLines } from './pitchGeometry';

it.each([
  ['4-2-3-1', [1, 4, 2, 3, 1]],
  ['4a- 3 -0', [1, 4, 3]],
  ['-', [1, 4, 4, 2]],
])('"%s" has the lines %j', (formation, lines) => {
  expect(parseFormationLines(formation)).toEqual(lines);
});

// Place 4 opens the line of five, so x is the margin 0.1 and y is 0.9 - 0.78 × 2 / 3 = 0.38.
it.each([
  [0, 0.5, 0.9],
  [1, 0.14, 0.64],
  [4, 0.1, 0.38],
  [10, 0.86, 0.12],
])('place %i of a 3-5-2 lies at %d, %d', (place, x, y) => {
  expect(layoutPitchTokens('3-5-2')[place]).toMatchObject({ x: expect.closeTo(x), y: expect.closeTo(y) });
});

it.each([
  [5, [0, 1, 1, 1, 1]],
  [12, [0, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3]],
])('%i starters fill a 4-4-2 from the goal', (length, lines) => {
  const starters = Array.from({ length }, (_, place) => place);
  expect(assignStartersToPitch(starters, '4-4-2')).toMatchObject(lines.map((lineIndex, slot) => ({ slot, lineIndex })));
});
