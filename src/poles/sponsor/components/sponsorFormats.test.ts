/*
 * Pins the limits at which the short formats change unit.
 */
import { formatNum, formatRelative } from './sponsorFormats';

test('figures and ages are short', () => {
  expect([999, 1000, 1500, 12_000, 2_000_000].map(formatNum)).toEqual(['999', '1k', '1.5k', '12k', '2000k']);
  // A fixed reference time is passed in, so the results don't depend on the clock.
  const time = new Date('2026-03-05T12:00');
  // Negative minutes give a date after `time`, which must read as "just now" too.
  const before = (minutes: number) => formatRelative(new Date(time.getTime() - minutes * 60_000), time);
  expect([-30, 59, 60, 23 * 60 + 59, 47 * 60, 48 * 60].map(before)).toEqual([
    'À l’instant',
    'À l’instant',
    '1h',
    '23h',
    '1j',
    '2j',
  ]);
});
