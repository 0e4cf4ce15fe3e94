/*
 * Checks rounding at halves, below zero and where floating point falls just short, and clamping at
 * both limits.
 */
import { clamp, round } from './numbers';

test.each([
  [23.5, 0, 24],
  [-2.5, 0, -2],
  [7.25, 1, 7.3],
  [1.005, 2, 1.01],
  [8.325, 2, 8.33],
  [1.00499, 2, 1],
  [-8.345, 2, -8.34],
  [99.995, 2, 100],
  [-0.004, 2, 0],
])('%d to %d decimals is %d', (value, decimals, rounded) => {
  // toBe tells -0 from 0, so the row for -0.004 also guards the sign.
  expect(round(value, decimals)).toBe(rounded);
});

test('a number stays within its limits', () => {
  expect([clamp(-3, 0, 100), clamp(42, 0, 100), clamp(130, 0, 100)]).toEqual([0, 42, 100]);
});
