/*
 * Feeds the field parsers with accepted spellings, near misses and empty text, where undefined or
 * false means refused.
 */
import { isPhoneNumber, parseAmount, parseFrenchDate, parseIsoDate, parseTime } from './parse';

// A day that doesn't exist is caught because Date rolls it over: 29/02/2025 becomes 1 March, whose
// month no longer matches. The year 0099 fails likewise, since Date reads 99 as 1999.
test.each([
  ['5/3/2025', new Date(2025, 2, 5)],
  [' 05-03/2025 ', new Date(2025, 2, 5)],
  ['29/02/2024', new Date(2024, 1, 29)],
  ['29/02/2025', undefined],
  ['31/04/2025', undefined],
  ['1/13/2025', undefined],
  ['00/01/2025', undefined],
  ['01/01/0099', undefined],
  ['5/3/25', undefined],
  ['2025-03-05', undefined],
  ['', undefined],
])('the date “%s”', (text, date) => {
  expect(parseFrenchDate(text)).toEqual(date);
});

test.each([
  ['2026-08-21', new Date(2026, 7, 21)],
  ['2026-02-30', undefined],
  ['21/08/2026', undefined],
  ['2026-08-21T10:00', undefined],
])('the stored day “%s”', (text, date) => {
  expect(parseIsoDate(text)).toEqual(date);
});

test.each([
  ['14:30', '14:30'],
  ['14h30', '14:30'],
  ['14 H 30', '14:30'],
  ['9h', '9:0'],
  ['9', '9:0'],
  ['9:5', '9:5'],
  ['0:00', '0:0'],
  ['24:00', undefined],
  ['12:60', undefined],
  ['1430', undefined],
  ['midi', undefined],
  ['', undefined],
])('the time “%s”', (text, time) => {
  const parsed = parseTime(text);
  // Hours and minutes are joined without padding, so 9h is expected as 9:0. A refused text stays
  // undefined instead of becoming a string.
  expect(parsed && `${parsed.hours}:${parsed.minutes}`).toBe(time);
});

test.each([
  ['12,50', 12.5],
  ['12.5 €', 12.5],
  ['12,', 12],
  ['1 250', 1250],
  ['1\u202f250,75 €', 1250.75],
  ['0', 0],
  ['1.250', undefined],
  ['12 50', undefined],
  ['-5', undefined],
  ['12,50,10', undefined],
  ['1e3', undefined],
  ['9 999 999,99', 9_999_999.99],
  ['0612345678', undefined],
  ['', undefined],
])('the amount “%s”', (text, amount) => {
  expect(parseAmount(text)).toBe(amount);
});

// The number with +33 (0) has twelve digits and 0041 begins with two zeros, so neither falls under
// the ten-digit rule. The one followed by a name has ten digits but is refused for its letters.
test.each([
  ['06 12 34 56 78', true],
  [' 06.12.34.56.78 ', true],
  ['+33 (0)6 12 34 56 78', true],
  ['0041 79 123 45 67', true],
  ['06 12 34 56 7', false],
  ['abc', false],
  ['06 12 34 56 78 snap:zoe', false],
  ['', false],
])('“%s” is a phone number: %s', (text, expected) => {
  expect(isPhoneNumber(text)).toBe(expected);
});
