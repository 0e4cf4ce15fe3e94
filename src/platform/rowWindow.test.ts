/*
 * Checks the row window's arithmetic on plain numbers: which rows each step renders, how measured
 * heights stand in for the others, and when the next page is due. `settle` feeds `nextSpan` its
 * own result until nothing changes, which gives the tests both the first step and the resting
 * span.
 */
import { createHeights, isNearEnd, nextSpan, type Span } from './rowWindow';

const ROWS = Array.from({ length: 1000 }, (_, index) => ({ key: `row ${index}` }));
const FIRST_ROWS = 8;

/** Rows of 50 points in a view of 500, so that ten are in sight. */
function settle(start: Span, top: number) {
  const heights = createHeights();
  // One measured row is enough: its 50 is the average that the other 999 take.
  heights.note('row 0', 50);
  const tops = heights.topsOf(ROWS);
  const steps = [start];
  for (;;) {
    const [last = start] = steps.slice(-1);
    const next = nextSpan(last, tops, { top, height: 500 }, FIRST_ROWS);
    // The start is left out, so `steps[0]` is the first move.
    if (next.first === last.first && next.end === last.end) return steps.slice(1);
    steps.push(next);
  }
}

test('what is in sight comes at once, and the rows around it one by one', () => {
  const steps = settle({ first: 0, end: FIRST_ROWS }, 0);
  // Row 10 starts at 500, exactly the lower edge, and counts as in sight.
  expect(steps[0]).toEqual({ first: 0, end: 11 });
  expect(steps[1]).toEqual({ first: 0, end: 12 });
  // 750 points ahead reach 1250, where row 25 starts.
  expect(steps.at(-1)).toEqual({ first: 0, end: 26 });
});

test.each([
  ['further down', { first: 0, end: 26 }, 1000, { first: 5, end: 31 }, { first: 5, end: 46 }],
  ['far away', { first: 0, end: 26 }, 40_000, { first: 800, end: 811 }, { first: 785, end: 826 }],
  ['back up', { first: 785, end: 826 }, 39_750, { first: 784, end: 821 }, { first: 780, end: 821 }],
  ['above all rows, on a high header', { first: 5, end: 31 }, -3000, { first: 0, end: 8 }, { first: 0, end: 8 }],
])('a scroll %s renders what it shows, and drops what is left behind', (_where, start, top, first, last) => {
  const steps = settle(start, top);
  expect(steps[0]).toEqual(first);
  expect(steps.at(-1)).toEqual(last);
});

test('a hidden screen, on which nothing has a height, forgets none', () => {
  const heights = createHeights();
  expect(heights.note('row 0', 80)).toBe(true);
  expect(heights.note('row 0', 0)).toBe(false);
  expect(heights.topsOf(ROWS.slice(0, 2))).toEqual([0, 80, 160]);
  expect(heights.note('row 1', 40)).toBe(true);
  // Row 2 takes the average of 80 and 40, so the end is 120 + 60.
  expect(heights.topsOf(ROWS.slice(0, 3))).toEqual([0, 80, 120, 180]);
});

test('the next page is asked for while there is still something to scroll, and only with the last row rendered', () => {
  const tops = [0, 500, 1000, 1500, 2000];
  const sight = { top: 900, height: 500 };
  // 2000 - 900 - 500 leaves 600 points, under the limit of 1.5 × 500 = 750.
  expect(isNearEnd({ first: 0, end: 4 }, tops, sight)).toBe(true);
  expect(isNearEnd({ first: 0, end: 3 }, tops, sight)).toBe(false);
  expect(isNearEnd({ first: 0, end: 4 }, tops, { ...sight, top: 0 })).toBe(false);
});
