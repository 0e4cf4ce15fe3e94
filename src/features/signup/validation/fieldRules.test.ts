/*
 * Runs the field, password and booking-page rules on typed samples and compares the exact French
 * message, or undefined for text that passes. Rows that break several rules at once also fix which
 * message comes first, so reordering the checks in a validator can fail a test here though each
 * rule still holds. The booking rows are built from the configured service and follow a change of
 * settings.
 */
import { settings } from '@/core/settings';
import { normalizeBookingLinkInput, validateBookingLinkInput } from './bookingLink';
import {
  validateCity,
  validateDisplayName,
  validateEmailsDistinct,
  validateFrenchDepartment,
  validateGuardianName,
  validateSignupEmail,
} from './fieldRules';
import { getPasswordStrength, validateSignupPassword } from './passwordRules';

const LETTERS = 'Lettres, espaces, apostrophes et tirets uniquement';

// The first row passes because tidying folds its spaces and turns ’ into ' before the pattern
// runs; 61 letters is one over the limit.
test.each([
  ['  Zoé   N’Golo ', undefined],
  ["Jean-Marc d'Ornano", undefined],
  ['金敏智', undefined],
  ['', 'Nom affiché requis'],
  ['Z', 'Minimum 2 caractères'],
  ['Z'.repeat(61), 'Maximum 60 caractères'],
  ['-Zoé', LETTERS],
  ['Zoé 2', LETTERS],
  ['zoe@korvel.test', LETTERS],
])('the name %j: %s', (name, problem) => {
  expect(validateDisplayName(name)).toBe(problem);
});

test('a guardian has a first name and a surname', () => {
  expect(['Anne', '', 'Anne  Perrin'].map(validateGuardianName)).toEqual([
    'Indiquez le prénom et le nom du responsable',
    'Nom du responsable requis',
    undefined,
  ]);
});

// 243 letters and the 12 characters from the @ on make 255, one over the limit. The subdomain of a
// disposable domain passes, as only the exact domain is compared.
test.each([
  [' Lea.Perrin+foot@Mail.Korvel.TEST ', undefined],
  ['lea@sub.yopmail.com', undefined],
  ['lea@yopmail.com', 'Email : les adresses jetables ne sont pas autorisées'],
  ['lea@korvel', 'Format de email invalide'],
  ['lea@-korvel.test', 'Format de email invalide'],
  ['lea perrin@korvel.test', 'Format de email invalide'],
  [`${'a'.repeat(243)}@korvel.test`, 'Email trop long (max. 254 car.)'],
])('the address %j: %s', (email, problem) => {
  expect(validateSignupEmail(email)).toBe(problem);
});

// Two blank addresses don't count as the same, so a page can report them as missing instead.
test('two addresses are the same whatever their case', () => {
  expect(validateEmailsDistinct(' Lea@korvel.test', 'lea@KORVEL.test ', 'pareil')).toBe('pareil');
  expect(validateEmailsDistinct('', ' ', 'pareil')).toBeUndefined();
});

test.each([
  ['Villeneuve-d’Ascq', undefined],
  ['Lyon 3e', undefined],
  ['Is', 'Minimum 3 caractères'],
  ['75001', 'Indiquez un nom de ville valide'],
  ['Lyon!', 'Caractères non autorisés dans la ville'],
  [' ', 'Ville requise'],
])('the city %j: %s', (city, problem) => {
  expect(validateCity(city, { required: true, minLength: 3 })).toBe(problem);
});

// Each filter keeps only the codes judged wrongly, so a failure lists them.
test('departments are those of France, however they are typed', () => {
  const accepted = [' 2a ', '7 5', '01', '20', '95', '971', '976', '98', ''];
  const refused = ['00', '96', '97', '977', '986', '2C', '9'];
  expect(accepted.map(code => validateFrenchDepartment(code)).filter(Boolean)).toEqual([]);
  expect(refused.filter(code => !validateFrenchDepartment(code))).toEqual([]);
  expect(validateFrenchDepartment('', { required: true })).toBe('Département requis');
});

/**
 * The strength is computed without the owner, so a password refused for containing perrin or léa
 * still reads Très solide. É satisfies the capital rule but earns no point for mixed characters,
 * as that check only knows A to Z.
 */
const LEA = { email: 'Perrin@korvel.test', displayName: 'Léa Perrin' };
test.each([
  ['Ballon-d0r', undefined, 'Très solide'],
  ['ballon-d0r', 'Au moins une lettre majuscule', 'Moyen'],
  ['Ballon-dor', 'Au moins un chiffre', 'Moyen'],
  ['Ballon0dor12', 'Au moins un caractère spécial (!@#$…)', 'Bon'],
  ['Ballon d0r!', 'Le mot de passe ne doit pas contenir d’espaces', 'Bon'],
  ['É-ballon-d0r', undefined, 'Très solide'],
  ['Mme-PERRIN-1', 'Le mot de passe ne doit pas contenir votre email', 'Très solide'],
  ['LÉA-gagne-1', 'Le mot de passe ne doit pas contenir votre prénom', 'Très solide'],
  ['Court-1', 'Minimum 10 caractères', 'Moyen'],
  ['ballonrond', 'Au moins une lettre majuscule', 'Faible'],
])('the password %j: %s', (password, problem, strength) => {
  expect(validateSignupPassword(password, LEA)).toBe(problem);
  expect(getPasswordStrength(password).label).toBe(strength);
});

const { url } = settings.bookingService;
const domain = url.replace('https://', '');
test.each([
  [' @Mon-Cabinet ', 'mon-cabinet'],
  [`${domain}/mon-cabinet/30min`, 'mon-cabinet'],
  [`https://app.${domain}/Mon-Cabinet?x=1`, 'mon-cabinet'],
  ['a', 'a'],
  ['ab', undefined],
  ['a'.repeat(41), undefined],
  ['abc-', undefined],
  [`https://${domain}.example/mon-cabinet`, undefined],
  [`https://${domain}/`, undefined],
  ['https://[/mon-cabinet', undefined],
])('the booking page %j is that of %s', (typed, username) => {
  // For a refused row username is undefined, and so is the whole expected value.
  expect(normalizeBookingLinkInput(typed)).toEqual(username && { username, bookingUrl: `${url}/${username}` });
  expect(validateBookingLinkInput(typed) === undefined).toBe(username !== undefined);
});
