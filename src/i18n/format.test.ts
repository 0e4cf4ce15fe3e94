/*
 * Checks how dates, amounts, ages and counts read, against the platform's own `Intl` and without
 * mocks. The language of dates is state of the format module, and nothing here calls
 * `showDatesIn`, so a date without a locale comes out in French.
 */
import { formatCount, formatDate, formatEuros, formatNumber, formatTimeAgo, plural } from './format';

/**
 * French groups thousands with a no-break space; `\s` matches it, so the table below can be typed
 * with plain spaces.
 */
const plainSpaces = (text: string) => text.replace(/\s/g, ' ');
/**
 * Months count from zero: this is 5 March, 08:05 local time. One-digit day, month and hour show
 * where a zero is put in front.
 */
const date = new Date(2026, 2, 5, 8, 5);

test.each([
  ['numeric', '05/03/2026'],
  ['time', '08:05'],
  ['weekday', 'jeu. 5 mars'],
  ['long', '5 mars 2026'],
] as const)('a date in its %s form', (shape, text) => {
  expect(formatDate(date, shape)).toBe(text);
});

test('other languages have their own words, and an unreadable date has none', () => {
  expect(formatDate(date, 'longWeekday', 'de')).toBe('Donnerstag, 5. März');
  expect(formatDate(new Date('hier'), 'long')).toBe('');
});

// Rounding comes before the choice of decimals: 99.995 becomes 100, a whole number, and so has
// none. -0.001 must lose its minus sign too.
test.each([
  [80, '80 €'],
  [20.5, '20,50 €'],
  [20.257, '20,26 €'],
  [99.995, '100 €'],
  [2500, '2 500 €'],
  [-0.001, '0 €'],
])('%d euros are written %s', (euros, text) => {
  expect(plainSpaces(formatEuros(euros))).toBe(text);
});

test('an amount stays on one line', () => expect(formatEuros(32)).toBe('32\u00A0€'));

test('a number has the decimals it was asked for', () => {
  expect([formatNumber(12.5, 2, 2), formatNumber(7.25, 1), formatNumber(7, 1)]).toEqual(['12,50', '7,3', '7']);
  expect(formatNumber(0 / 0)).toBe('—');
});

// -60 is a date still to come: it floors to -1 minute, which the minimum of 1 hides. 36 hours are
// a day and a half, floored to 1.
test.each([
  [-60, 'Il y a 1 min'],
  [30, 'Il y a 1 min'],
  [59 * 60 + 59, 'Il y a 59 min'],
  [3600, 'Il y a 1 h'],
  [36 * 3600, 'Il y a 1 j'],
])('%d seconds ago', (seconds, text) => {
  expect(formatTimeAgo(date, new Date(date.getTime() + seconds * 1000))).toBe(text);
});

test('less than two is singular in French', () => {
  expect([0, 1, 1.5, 2].map(count => plural(count, 'heure'))).toEqual(['heure', 'heure', 'heure', 'heures']);
  expect(plural(3, 'cheval', 'chevaux')).toBe('chevaux');
  expect([1, 2].map(count => plural(count, 'joueur(s) présent(s)'))).toEqual(['joueur présent', 'joueurs présents']);
});

test('a count is grouped, and takes the plural from two on', () => {
  expect([0, 1, 2].map(count => formatCount(count, 'club'))).toEqual(['0 club', '1 club', '2 clubs']);
  expect(formatCount(12_500, 'local', 'locaux')).toBe('12\u202F500 locaux');
});
