/*
 * Checks the reading and writing of birth dates, the ages and groups drawn from them, and the
 * limits of an acceptable player. The rows sit on the edges: the day before and the day of a
 * birthday, 29 February, and the first and last accepted ages. Each case that depends on today
 * passes its own date.
 */
import {
  ageYearsAsOf,
  birthDateIsoForAgeGroup,
  isValidPlayerBirthDate,
  nextAgeGroupTransitionDate,
  parseBirthDateIso,
  resolveJoueurAgeGroupFromBirth,
  toBirthDateIso,
} from './joueurBirthAge';

/**
 * Without an offset this is local time. A bare "2025-06-01" would be read as midnight UTC, which
 * is still the day before in zones west of it.
 */
const noonOf = (day: string) => new Date(`${day}T12:00`);

// A plain day gives local midnight, while a moment with an offset gives its exact instant: 22:30
// at +02:00 is 20:30 UTC.
test.each<[unknown, Date | undefined]>([
  [' 2010-05-03 ', new Date(2010, 4, 3)],
  ['2012-02-29', new Date(2012, 1, 29)],
  ['2010-05-03T22:30:00.000+02:00', new Date(Date.UTC(2010, 4, 3, 20, 30))],
  ['2011-02-29', undefined],
  ['2011-02-30T10:00:00Z', undefined],
  ['2010-05-03T29:00', undefined],
  ['0099-01-01', undefined],
  ['03/05/2010', undefined],
  ['May 3, 2010', undefined],
  [20100503, undefined],
])('%j is read as %s', (text, date) => expect(parseBirthDateIso(text)).toEqual(date));

test.each([
  [2010, 3, 5, '2010-03-05'],
  [2010, 2, 30, undefined],
  [2010, 0, 10, undefined],
  [2010, 3.5, 5, undefined],
])('%d, %d, %d is written %s', (year, month, day, text) => expect(toBirthDateIso(year, month, day)).toBe(text));

// Born on 29 February 2012, a player is still 12 on 28 February 2025 and turns 13 on 1 March. The
// last row is a birth in the future: no age, so the adult group and no transition.
test.each([
  ['2010-05-03', '2023-05-02', 12, 'youth', new Date(2023, 4, 3)],
  ['2010-05-03', '2023-05-03', 13, 'teen', new Date(2028, 4, 3)],
  ['2010-05-03', '2028-05-03', 18, 'adult', undefined],
  ['2012-02-29', '2025-02-28', 12, 'youth', new Date(2025, 2, 1)],
  ['2012-02-29', '2025-03-01', 13, 'teen', new Date(2030, 2, 1)],
  ['2030-01-01', '2025-03-01', undefined, 'adult', undefined],
])('born on %s, on %s a player is %s and %s', (born, day, age, group, next) => {
  // The three rules share the same parameters, so one row can test them together.
  const asked = [ageYearsAsOf, resolveJoueurAgeGroupFromBirth, nextAgeGroupTransitionDate];
  expect(asked.map(rule => rule(born, noonOf(day)))).toEqual([age, group, next]);
});

// Each expectation is spread over `ok: false`, so refusals list only their reason. Born in 1904,
// the player would be 121, beyond any age that is computed, hence "invalide" and not "Vérifie".
test.each([
  [undefined, { reason: 'Date de naissance invalide.' }],
  ['2025-06-02', { reason: 'La date de naissance ne peut pas être dans le futur.' }],
  ['2025-06-01', { reason: 'Âge minimum : 5 ans.' }],
  ['2020-06-01', { ok: true, age: 5, ageGroup: 'youth' }],
  ['1944-06-02', { ok: true, age: 80, ageGroup: 'adult' }],
  ['1944-06-01', { reason: 'Vérifie la date de naissance.' }],
  ['1904-06-01', { reason: 'Date de naissance invalide.' }],
])('on 1 June 2025, %s gives %j', (born, check) =>
  expect(isValidPlayerBirthDate(born, noonOf('2025-06-01'))).toEqual({ ok: false, ...check }),
);

// Day 30 exceeds the limit of 28 and becomes 15 while month 2 is kept. Month 2.5 passes the range
// test but makes no date, so the whole wish falls back to 15 June.
test.each([
  ['adult', {}, '2003-06-15'],
  ['teen', { month: 2, day: 30 }, '2010-02-15'],
  ['youth', { month: 2.5, day: 3 }, '2014-06-15'],
] as const)('a typical %s with %j was born on %s', (group, wishes, born) =>
  expect(birthDateIsoForAgeGroup(group, { asOf: noonOf('2025-01-10'), ...wishes })).toBe(born),
);
