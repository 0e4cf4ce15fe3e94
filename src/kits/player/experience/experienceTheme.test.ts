/*
 * Checks the path from loose hints to a finished theme: link parameters become hints, hints become
 * age, gender and position groups, and these choose texts and pictures. The sample profiles are
 * looked up by id and only the listed fields are compared, so a theme can gain fields without
 * breaking these cases.
 */
import { resolveJoueurPositionGroup } from '@/core/tactics/positionGroup';
import { joueurHintsFromSearchParams, resolveJoueurGenderVisual, resolvePlayerAgeYears } from '../identity/themeHints';
import { resolveJoueurExperienceTheme } from './experienceTheme';
import { JOUEUR_THEME_SMOKE_PROFILES } from './smokeProfiles';

test.each([
  [
    'boy-u13',
    {
      visualStyle: 'warm_playful',
      position: 'forward',
      copy: { weekSubtitle: 'Défis, matchs, covoit — simple et positif pour un joueur.' },
    },
  ],
  [
    'girl-teen',
    {
      ageGroup: 'teen',
      isMinor: true,
      copy: { brand: 'Korvel Joueuse', parentNote: expect.stringContaining('Les parents') },
      imagery: { hero: '/showcase/woman/woman-match.jpg', training: '/images/football-training-01.jpg' },
    },
  ],
  ['unknown-age', { ageGroup: 'adult', isMinor: false, position: 'defender' }],
  [
    'empty',
    {
      gender: 'neutral',
      copy: { brand: 'Korvel Joueur', parentNote: undefined },
      imagery: { training: '/images/football-boots-01.jpg' },
      positionMotif: 'Terrain · progression · match',
    },
  ],
])('the theme of %s', (name, theme) => {
  // A misspelt id gives undefined, which fails the match instead of passing unnoticed.
  const sample = JOUEUR_THEME_SMOKE_PROFILES.find(({ id }) => id === name);
  expect(sample && resolveJoueurExperienceTheme(sample.hints)).toMatchObject(theme);
});

// Months count from 0, so the reference day is 1 June 2026. Born on 2 June 2013 means still 12,
// and the birth date beats the stated age of 40. A birth year of 1906 would make 120 and gives no
// age; an invalid date falls back to the stated 15.
test.each([
  [{ birthDate: '2013-06-02', age: 40 }, 12],
  [{ birthDate: new Date(2013, 5, 1) }, 13],
  [{ birthDate: '1906-06-01' }, undefined],
  [{ birthDate: new Date(Number.NaN), age: 15 }, 15],
  [{ age: Number.NaN }, undefined],
])('%j is %s years old', (hints, age) => expect(resolvePlayerAgeYears(hints, new Date(2026, 5, 1))).toBe(age));

// 'milieu défensif' counts as a defender although it also names the midfield, so the order in
// which words are tried matters.
test('words become groups', () => {
  const positions = ['Défenseur central', 'milieu défensif', 'Avant-centre', 'GK', 'Relayeur', 'remplaçant'];
  expect(positions.map(resolveJoueurPositionGroup).join()).toBe(
    'defender,defender,forward,goalkeeper,midfielder,unknown',
  );
  expect([' Femme ', 'GARÇON', 'mixte'].map(resolveJoueurGenderVisual)).toEqual(['female', 'male', 'neutral']);
});

// An age that is empty or not a number is left out, not turned into 0 or NaN. The long name wins
// over 'g', and a repeated parameter gives its first value.
test.each([
  [new URLSearchParams('age=abc&pos=ailier'), { position: 'ailier' }],
  [new URLSearchParams('age=&birthDate=2010-05-03&g=f'), { birthDate: '2010-05-03', gender: 'f' }],
  [
    { age: '15', gender: ['women', 'men'], g: 'm' },
    { age: 15, gender: 'women' },
  ],
])('a link with %s', (params, hints) => expect(joueurHintsFromSearchParams(params)).toEqual(hints));
