/*
 * Checks the replaceable clock and the calendar arithmetic built on it. The clock is shared by the
 * whole module, so it is put back after each test; the other dates are passed in and don't depend
 * on it.
 */
import { addDays, atTime, dayKey, isSameCalendarDay, now, setClock, startOfWeek, utcDayKey } from './time';

// Paris turned its clocks on 29 March 2026, so a day of 23 hours lies between the two.
const saturday = new Date(2026, 2, 28, 18, 30);
const sundayNight = new Date(2026, 2, 29, 23, 59);

afterEach(() => setClock());

test('the whole application reads the clock that a test sets', () => {
  setClock(() => saturday);
  expect([now(), dayKey(), isSameCalendarDay(saturday)]).toEqual([saturday, '2026-03-28', true]);
  setClock();
  expect(Math.abs(now().getTime() - Date.now())).toBeLessThan(1000);
});

test('a week has its Monday, also on a Sunday night and on the Monday itself', () => {
  const monday = new Date(2026, 2, 23);
  // Sunday is day 0, and (0 + 6) % 7 goes back six days, not one forward.
  expect(startOfWeek(sundayNight)).toEqual(monday);
  expect(startOfWeek(monday)).toEqual(monday);
  expect(startOfWeek(new Date(2026, 0, 1))).toEqual(new Date(2025, 11, 29));
});

test('a later day keeps the time of day when the clocks change', () => {
  // Counts calendar days: adding 7 × 24 hours would end at 19:30 in Paris.
  expect(addDays(saturday, 7)).toEqual(new Date(2026, 3, 4, 18, 30));
  expect(addDays(new Date(2026, 11, 31, 9), 1)).toEqual(new Date(2027, 0, 1, 9));
  expect(atTime(saturday, 7, 5)).toEqual(new Date(2026, 2, 28, 7, 5));
});

test('a local day and a day in Greenwich are told apart', () => {
  expect(dayKey(new Date(2026, 2, 5, 0, 0))).toBe('2026-03-05');
  expect(dayKey(new Date(2026, 2, 5, 23, 59))).toBe('2026-03-05');
  // Half past midnight at +01:00 is 23:30 UTC on the day before, whatever the device's time zone.
  expect(utcDayKey(new Date('2026-03-05T00:30:00+01:00'))).toBe('2026-03-04');
});
