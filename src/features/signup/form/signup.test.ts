/*
 * Checks the sign-up form as plain data: how it begins, how choices change it, which steps follow
 * and which errors a page or the whole form reports. The functions return new forms, so the tests
 * chain them in the order in which a person would go through the pages. Ages depend on the fixed
 * clock, and `parentalRequired` on a call of `afterPage` for the page `sport`.
 */
import { setClock } from '@/core/time';
import { fr } from '@/i18n/catalogs/fr';
import type { Translate } from '@/i18n/translate';
import { ADULTS_ONLY } from '../validation/pageRules';
import { accountInputOf } from './accountInput';
import { afterPage, asPlayer, beginSignup, type Signup, stepsOf, withAppSpace, withGender, withRole } from './signup';
import { integrityErrors, pageErrors } from './signupChecks';

// Today is 15 June 2026, as months count from 0. The birth dates below are chosen around that day.
beforeAll(() => setClock(() => new Date(2026, 5, 15)));
afterAll(() => setClock(undefined));

/**
 * A key that the French catalogue lacks comes back as itself, so a missing text shows up in the
 * comparison.
 */
const t: Translate = key => (fr as Record<string, string>)[key] ?? key;
const GUEST = { isOAuthCompletion: false, providerEmail: '', isEmailEditable: true };
const begin = (line: Signup['productLine'], preset?: Signup['role']) =>
  beginSignup({ productLine: line }, GUEST, preset);

// A preset counts only if the line admits it: `coach` gives way to `player` on `amateur`, while
// `organizer` is kept on `pro_staff`.
test.each([
  ['amateur', undefined, 'player'],
  ['amateur', 'coach', 'player'],
  ['pro_staff', undefined, 'coach'],
  ['pro_staff', 'organizer', 'organizer'],
  ['pro_club', undefined, 'club'],
  ['pro', undefined, 'coach'],
  ['supporter', undefined, 'supporter'],
  ['parent', undefined, 'parent'],
  ['sante', undefined, 'physio'],
] as const)('on the line %s with the preset %s, it signs up a %s', (line, preset, role) => {
  expect(begin(line, preset).role).toBe(role);
});

// No address was passed in and this one can't be edited, so the form starts with the provider's.
test('a Google account keeps its address', () => {
  const google = { isOAuthCompletion: true, providerEmail: 'lea@korvel.test', isEmailEditable: false };
  expect(beginSignup({}, google).email).toBe('lea@korvel.test');
});

test('choosing a gender moves the space, which must then be chosen again', () => {
  // From `boys`, choosing `women` leads to the space `women`. The category is emptied too, because
  // `U15` was picked for the space that was left.
  const boy = { ...withAppSpace(withGender(begin('amateur'), 'men'), 'boys'), category: 'U15' };
  const girl = withGender(boy, 'women');
  expect(girl).toMatchObject({ appSpace: 'women', spaceTouched: false, category: '' });
  expect(pageErrors(girl, 'space', t)).toEqual({ appSpace: 'Sélectionnez un espace Korvel pour continuer' });
  // `under_u13` has no counterpart for the other gender, so the space stays as it is.
  expect(withGender(withAppSpace(girl, 'under_u13'), 'men').appSpace).toBe('under_u13');
});

/**
 * A form that passes, for a player aged 15. The gender is set before the space, since `withGender`
 * would mark the space as not chosen. `afterPage` hasn't run, so no guardian is asked for yet.
 */
const PLAYER: Signup = {
  ...withAppSpace(withGender(begin('amateur'), 'men'), 'boys'),
  displayName: 'Zoé N’Golo',
  email: 'Zoe@korvel.test ',
  password: 'Ballon-d0r',
  confirmPassword: 'Ballon-d0r',
  acceptedTerms: true,
  position: 'Milieu',
  category: 'U15',
  level: 'District',
  birthDay: '1',
  birthMonth: '2',
  birthYear: '2011',
  city: 'Villeneuve-d’Ascq',
};

// The changes in turn: 31 February doesn't exist, 2027 lies ahead, 2003 makes the player 23 and
// too old for the space, `Seniors` isn't a category of `boys`, and blank fields are reported
// together. The last row changes nothing and must report nothing.
test.each([
  [{ birthDay: '31' }, { age: 'Date de naissance invalide.' }],
  [{ birthYear: '2027' }, { age: 'La date de naissance ne peut pas être dans le futur.' }],
  [{ birthYear: '2003' }, { age: 'Pour U13 à U19, indiquez un âge entre 13 et 19 ans.' }],
  [
    { category: 'Seniors', position: '' },
    { category: 'Catégorie invalide. Sélectionnez une option', position: 'Poste requis' },
  ],
  [
    { position: '', category: '', level: '', birthYear: '' },
    {
      position: 'Poste requis',
      category: 'Catégorie requise',
      level: 'Niveau requis',
      age: 'Date de naissance invalide.',
    },
  ],
  [{}, {}],
])('the sport page with %j reports %j', (typed, errors) => {
  expect(pageErrors({ ...PLAYER, ...typed }, 'sport', t)).toEqual(errors);
});

test('a minor names a guardian before the end, an adult doesn’t', () => {
  const minor = afterPage(PLAYER, 'sport');
  expect(stepsOf(minor).slice(-3)).toEqual(['location', 'family', 'launch']);
  // Both the age and the space go into the decision about a guardian, so both are changed.
  // `afterPage` must run again, because `minor` carries its earlier result along.
  const adult = { ...withAppSpace(minor, 'men'), birthYear: '1999' };
  expect(stepsOf(afterPage(adult, 'sport')).slice(-2)).toEqual(['location', 'launch']);
});

test('the whole form is checked once more', () => {
  expect(integrityErrors(PLAYER)).toEqual({});
  expect(integrityErrors({ ...PLAYER, spaceTouched: false, city: '' })).toEqual({
    appSpace: 'Sélectionnez un espace Korvel',
    city: 'Ville requise',
  });
  const guarded = { ...PLAYER, parentalRequired: true, guardianName: 'Anne N’Golo', guardianConsent: true };
  expect(integrityErrors({ ...guarded, guardianEmail: 'zoe@KORVEL.test' })).toEqual({
    guardianEmail: 'L’email du responsable doit être différent de celui du joueur',
    email: 'L’email du compte doit être différent de celui du responsable légal',
  });
});

test('a closed role creates no account', () => {
  // `beginSignup` still fills in the role `physio`; it is the final check that refuses it.
  expect(integrityErrors(begin('sante')).role).toBe('Ce profil n’est pas disponible sur cet univers Korvel.');
});

test('the contact of a sponsor is refused on its own page, not at the end', () => {
  // The digit in the contact's name is the single fault; the company and the sector pass.
  const sponsor = { ...begin('sponsor'), structureName: 'Tilleul', sponsorSector: 'Autre', displayName: 'Service 2' };
  expect(pageErrors(sponsor, 'sponsor_company', t)).toEqual({
    displayName: 'Lettres, espaces, apostrophes et tirets uniquement',
  });
});

test('only adults sign up as anybody but a player, and a minor goes on as one with what was typed', () => {
  const fan = { ...begin('supporter'), displayName: 'Zoé', email: 'zoe@korvel.test' };
  // Gives just the age error of the page `account`. By default the birthday is today, 15 June.
  const born = (birthYear: string, birthMonth = '6', birthDay = '15') =>
    pageErrors({ ...fan, birthDay, birthMonth, birthYear }, 'account', t).age;
  // An empty year and 31 June give no date. Somebody born today is 0 and refused as a minor, and
  // somebody of 95 is accepted.
  expect([born(''), born('2008', '6', '31'), born('2026'), born('1931')]).toEqual([
    'Date de naissance invalide.',
    'Date de naissance invalide.',
    ADULTS_ONLY,
    undefined,
  ]);
  // One day on either side of the limit: born on 14 June 2008 they turned 18 yesterday, born on 16
  // June they are still 17.
  expect([born('2008', '6', '14'), born('2008', '6', '16')]).toEqual([undefined, ADULTS_ONLY]);
  const child = asPlayer({ ...fan, birthYear: '2014' });
  expect(child).toMatchObject({ role: 'player', productLine: 'amateur', displayName: 'Zoé', birthYear: '2014' });
  // Day and month are blank here, and still nothing is reported: a player's birth date is checked
  // on the page `sport`.
  expect(pageErrors(child, 'account', t)).toEqual({});
});

// `withRole` lays the empty player fields over the form, which clears the guardian requirement
// that `afterPage` had set.
test('another role forgets what only players are asked', () => {
  expect(withRole(afterPage(PLAYER, 'sport'), 'coach')).toMatchObject({ position: '', parentalRequired: false });
});

test('a practitioner is stored with the specialty, the practice and the booking page', () => {
  // `as const` keeps `osteo` a literal, as the type of the specialty requires; a plain string
  // wouldn't fit.
  const physio = { ...begin('sante'), medicalSpecialty: 'osteo', medicalPracticeFocus: 'Amateurs' } as const;
  expect(accountInputOf({ ...physio, bookingUsername: '@Cabinet' })).toMatchObject({
    profile: { specialties: ['Ostéopathe', 'Amateurs'], bio: 'Ostéopathe. Amateurs', cal_com_username: 'cabinet' },
  });
});
