/*
 * Checks the percentage and the missing euros together, from the same pair of amounts.
 */
import { goalPercent, goalRemaining } from './goalFigures';

// 0.3 - 0.1 gives 0.19999999999999998 in floating point, so the third row fails without rounding
// to cents.
test.each([
  [1250, 5000, 25, 3750],
  [4995, 10000, 50, 5005],
  [0.1, 0.3, 33, 0.2],
  [1200, 1000, 100, 0],
  [0, 0, 0, 0],
])('%d of %d is %d %%, and %d are missing', (raised_amount_eur, target_amount_eur, percent, remaining) => {
  const goal = { raised_amount_eur, target_amount_eur };
  expect([goalPercent(goal), goalRemaining(goal)]).toEqual([percent, remaining]);
});
