/*
 * Checks the page size for a narrow window, a wide one, one tall enough to reach the widest page,
 * and one without a height yet.
 */
import { pageIn } from './stage';

// For 1192 by 800 the room is 764; 9/16 of it is 429.75, floored to 429, and 429 × 16/9 rounds to
// 763. At a height of 1400 the room of 1364 would allow 767, so the limit of 480 applies and gives
// 853.
test.each([
  ['a phone is filled', { width: 390, height: 744 }, { width: 390, height: 744, isFramed: false }],
  ['a wide window frames the page', { width: 1192, height: 800 }, { width: 429, height: 763, isFramed: true }],
  ['a tall one keeps to the widest page', { width: 1192, height: 1400 }, { width: 480, height: 853, isFramed: true }],
  ['nothing is framed before it is measured', { width: 1192, height: 0 }, { width: 1192, height: 0, isFramed: false }],
])('%s', (_, window, page) => {
  expect(pageIn(window)).toEqual(page);
});
