/*
 * Checks that `monthWeeks` gives full weeks from Monday, as few as the month needs, with its own
 * days in order.
 */
import { monthWeeks } from './monthCells';

// Months count from zero. February 2027 fits four weeks exactly.
test.each([
  ['February, from a Sunday', 2026, 1, 5],
  ['February, from a Monday', 2027, 1, 4],
  ['May, from a Friday', 2026, 4, 5],
  ['August, from a Saturday', 2026, 7, 6],
])('%s', (_, year, month, length) => {
  const weeks = monthWeeks(new Date(year, month, 15));
  expect(weeks.map(week => [week.length, week[0]?.date.getDay()])).toEqual(Array(length).fill([7, 1]));
  const days = weeks.flat().filter(({ isInMonth }) => isInMonth);
  expect(days.map(({ date }) => date.getDate())).toEqual(
    Array.from({ length: new Date(year, month + 1, 0).getDate() }, (_day, index) => index + 1),
  );
});
