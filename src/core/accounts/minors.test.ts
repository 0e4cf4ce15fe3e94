/*
 * Checks the rules on minors as plain functions, without a backend: who counts as one, which typed
 * ages are taken, what an edit does to the parental settings and how a child's name is shortened.
 * The users come from `userOf`, with just the age, role or settings that a case is about.
 */
import { userOf } from '@tests/people';
import {
  childsPublicName,
  enforceMinorParentalPatch,
  isKnownMinor,
  isMinorUser,
  mergePlayerParentalOnProfileEdit,
  parseAgeInput,
} from './minors';

const player = (age?: number, parental_settings?: object) => userOf('player', { profile: { age }, parental_settings });

// An age above 0 outweighs the mark: 17 is a minor without it, 18 is none despite it. An age of
// undefined or 0 counts as not given, and only then does the mark decide.
it.each([
  [17, false, true],
  [18, true, false],
  [undefined, true, true],
  [undefined, false, false],
  [0, true, true],
  [0, false, false],
])('a player aged %s and marked %s is known as a minor: %s', (age, is_minor, expected) => {
  expect(isKnownMinor(player(age, { is_minor }))).toBe(expected);
});

// A missing age protects a player but not a coach.
it.each([
  ['player', undefined, true],
  ['player', 0, true],
  ['player', 18, false],
  ['player', 17, true],
  ['coach', undefined, false],
  ['coach', 17, true],
] as const)('a %s aged %s has the protection of minors: %s', (role, age, expected) => {
  expect(isMinorUser(userOf(role, { profile: { age } }))).toBe(expected);
});

// The digits must make a number from 5 to 99. An empty text becomes 0 and falls below that range.
it.each([
  ['12 ans', 12],
  ['5', 5],
  ['99', 99],
  ['4', undefined],
  ['100', undefined],
  ['', undefined],
])('reads the typed age "%s" as %s', (text, age) => {
  expect(parseAgeInput(text)).toBe(age);
});

describe('the settings saved with a profile', () => {
  // The 30 minutes must not turn up in a result, which names only the entries that the edit
  // decides.
  const relaxed = { supervision_enabled: false, contacts_filter_enabled: false, daily_limit_minutes: 30 };
  const supervised = { is_minor: true, supervision_enabled: true, contacts_filter_enabled: true };

  it.each([
    ['a minor who gives no age', player(14, relaxed), undefined, supervised],
    [
      'a minor whose guardian has opened the filter',
      player(14, { ...relaxed, is_minor: true }),
      undefined,
      { is_minor: true, supervision_enabled: true },
    ],
    ['an adult who turns out to be a minor', player(20, relaxed), 16, supervised],
    ['an adult', player(20, relaxed), 21, undefined],
    ['a player who first gives an adult age', player(), 21, undefined],
  ])('of %s', (_who, user, age, expected) => {
    expect(mergePlayerParentalOnProfileEdit(user, age)).toEqual(expected);
  });

  it('refuse an adult age to a minor', () => {
    expect(() => mergePlayerParentalOnProfileEdit(player(14), 18)).toThrow(
      'Le statut mineur ne peut pas être retiré depuis l’application. Contactez le support avec l’accord d’un tuteur.',
    );
  });
});

// The strict comparison tells a removed `is_minor` from one that is present but undefined.
it.each([false, undefined])('a patch to %s switches off an adult’s supervision only', off => {
  const patch = { supervision_enabled: off, contacts_filter_enabled: off, is_minor: off, screen_time_enabled: off };
  expect(enforceMinorParentalPatch({ is_minor: true }, patch)).toStrictEqual({
    supervision_enabled: true,
    contacts_filter_enabled: true,
    screen_time_enabled: off,
  });
  expect(enforceMinorParentalPatch({ is_minor: false }, patch)).toBe(patch);
});

// The initial is that of the last word, and a hyphen doesn't split words.
test.each([
  ['Léa Martin-Durand', 'Léa M.'],
  ['  Léa  de la  Tour ', 'Léa T.'],
  ['Léa', 'Léa'],
])('a child called %j is shown to strangers as %s', (name, shown) => {
  expect(childsPublicName(name)).toBe(shown);
});
