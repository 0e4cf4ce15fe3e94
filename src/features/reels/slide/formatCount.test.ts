/*
 * Checks counts around 1000 and 10 000, where the format changes.
 */
import { formatCount } from './formatCount';

// 9999 is 9.999 thousand, which rounds to 10 at one decimal; 10 500 has no decimals left, and its
// half rounds up to 11.
test.each([
  [0, '0'],
  [999, '999'],
  [1000, '1k'],
  [1500, '1.5k'],
  [9999, '10k'],
  [10_500, '11k'],
  [12_345, '12k'],
])('%d reads %s', (count, text) => expect(formatCount(count)).toBe(text));
