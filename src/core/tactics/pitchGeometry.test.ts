/*
 * Checks how a formation's text becomes lines, coordinates and filled places, and which texts a
 * coach may type. Reading is lenient and falls back to 4-4-2, while the check of typed text is
 * strict.
 */
import {
  assignStartersToPitch,
  countFormationSlots,
  isValidFormation,
  layoutPitchTokens,
  parseFormationLines,
} from './pitchGeometry';
import { cellsByFormationLine } from './stadiumCells';

// `parseInt` takes 4 from "4a", and the 0 is dropped. "-" yields no number and 4-4000000 exceeds
// 30 players, so both fall back.
it.each([
  ['4-2-3-1', [1, 4, 2, 3, 1]],
  ['4a- 3 -0', [1, 4, 3]],
  ['-', [1, 4, 4, 2]],
  ['4-4000000', [1, 4, 4, 2]],
])('"%s" has the lines %j', (formation, lines) => {
  expect(parseFormationLines(formation)).toEqual(lines);
});

// Four lines divide the height 0.78 into steps of 0.26: 0.9, 0.64, 0.38, 0.12. The side margin is
// 0.1 for the line of five, else 0.14.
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
  // Starter 0 is falsy on purpose of the check: only null may count as an empty place.
  const starters = Array.from({ length }, (_, place) => place);
  expect(assignStartersToPitch(starters, '4-4-2')).toMatchObject(lines.map((lineIndex, slot) => ({ slot, lineIndex })));
});

it.each([
  ['2-3-5', true],
  ['7-3', true],
  ['3-2-2-2-1', true],
  ['10', false],
  ['5-5-1', false],
  ['4-0-6', false],
  ['4-4-', false],
])('a coach may type "%s": %s', (text, isValid) => {
  expect(isValidFormation(text)).toBe(isValid);
});

it('splits cells into lines, and fills a short list with empty places', () => {
  expect(countFormationSlots('4-4-2')).toBe(11);
  expect(cellsByFormationLine([0, 1, 2, 3, 4, 5, 6], '4-4-2')).toEqual([
    { lineIndex: 0, startIdx: 0, slots: [0] },
    { lineIndex: 1, startIdx: 1, slots: [1, 2, 3, 4] },
    { lineIndex: 2, startIdx: 5, slots: [5, 6, null, null] },
    { lineIndex: 3, startIdx: 9, slots: [null, null] },
  ]);
});
