/*
 * Checks who may open a session on which line, and what they are seen as there. Tables build
 * accounts, put them to the gate and compare the answer. Each admission row is asked twice,
 * through the predicate and through the assertion that throws, so the two can't drift apart. The
 * listed accounts come from a mocked settings module.
 */
import { userOf } from '@tests/people';
import type { ProductLine } from '../lines/productLines';
import type { User } from '../records/user';
import type { UserRole } from '../roles';
import {
  assertProfileMatchesActiveLine,
  getSessionProfile,
  getUserProductLine,
  ProductLineMismatchError,
  profileMatchesActiveLine,
} from './lineGate';

// The mixed case here and the padded capitals in the operator's row below match only if both sides
// are normalised. Jest hoists this call above the imports, so the gate sees these lists from the
// start.
jest.mock('../settings', () => ({
  settings: {
    platformAdminEmails: 'other@korvel.test, Operator@korvel.test',
    partnerPoleEmails: 'partner@korvel.test',
  },
}));

const account = (role: UserRole, product_line?: string, more = {}) => userOf('player', { role, product_line, ...more });
const partner = account('supporter', 'supporter', { email: 'partner@korvel.test' });

/**
 * Gives the thrown error, or undefined when the gate admits, so that one expression can test
 * either outcome.
 */
function refusalOf(user: User, line: ProductLine): unknown {
  try {
    return assertProfileMatchesActiveLine(user, line);
  } catch (error) {
    return error;
  }
}

// The first two rows differ only in the stored line: with one, the women's space is ignored;
// without one, it makes a player `pro_player`.
test.each<[UserRole, string | undefined, string | undefined, ProductLine]>([
  ['player', 'amateur', 'women', 'amateur'],
  ['player', undefined, 'women', 'pro_player'],
  ['club', undefined, 'girls', 'amateur'],
  ['club', undefined, 'men', 'pro_club'],
  ['supporter', undefined, undefined, 'supporter'],
])('a %s with line %s and space %s belongs to %s', (role, line, app_space, own) =>
  expect(getUserProductLine(account(role, line, { app_space }))).toBe(own),
);

const woman = { profile: { gender: 'women' } };

// On `woman`, the women's player and the 12-year-old differ only in their profile, so that refusal
// comes from the segment and not from the line or the role.
test.each<[UserRole, string, object, ProductLine, boolean]>([
  ['player', 'amateur', {}, 'pro_player', true],
  ['player', 'pro_player', {}, 'amateur', true],
  ['player', 'amateur', {}, 'pro_club', false],
  ['club', 'pro_club', {}, 'pro', true],
  ['club', 'pro_club', {}, 'pro_staff', false],
  ['club', 'amateur', {}, 'amateur', false],
  ['coach', 'amateur', {}, 'pro_staff', true],
  ['agent', 'pro_staff', {}, 'pro_staff', false],
  ['supporter', 'amateur', {}, 'supporter', true],
  ['supporter', 'amateur', {}, 'amateur', false],
  ['parent', 'parent', {}, 'supporter', false],
  ['player', 'amateur', woman, 'pro_player', true],
  ['player', 'amateur', woman, 'woman', true],
  ['player', 'amateur', woman, 'homme', false],
  ['player', 'amateur', { profile: { age: 12 } }, 'woman', false],
  ['club', 'pro_club', { email: ' OPERATOR@korvel.test ' }, 'supporter', true],
  ['club', 'pro_club', { email: undefined }, 'supporter', false],
])('a %s of %s with %j enters %s: %s', (role, line, more, active, admitted) => {
  const user = account(role, line, more);
  expect(profileMatchesActiveLine(user, active)).toBe(admitted);
  expect(refusalOf(user, active) instanceof ProductLineMismatchError).toBe(!admitted);
});

test('a refusal names the line to choose, or says that none would help', () => {
  expect(refusalOf(account('club', 'pro_club'), 'pro_staff')).toMatchObject({
    name: 'ProductLineMismatchError',
    code: 'auth/product-line-mismatch',
    userLine: 'pro_club',
    activeLine: 'pro_staff',
    message: 'Ce compte a été créé sur Korvel Club. Choisissez « Korvel Club » au lancement pour vous connecter.',
  });
  // The agent is already on the line of the record, so naming a line to choose would lead back to
  // the same refusal.
  expect(refusalOf(account('agent', 'pro_staff'), 'pro_staff')).toMatchObject({
    message:
      'Ce compte n’est pas compatible avec cet espace. Choisissez le bon pôle au lancement, ou utilisez l’accès Administration pour un compte administrateur.',
  });
});

test.each<[ProductLine, UserRole, ProductLine]>([
  ['sponsor', 'sponsor', 'sponsor'],
  ['pro_player', 'player', 'pro_player'],
  ['pro_club', 'club', 'pro_club'],
  ['pro_staff', 'coach', 'pro_staff'],
  ['pro', 'coach', 'pro_staff'],
])('a partner enters %s as a %s of %s', (line, role, product_line) => {
  expect(profileMatchesActiveLine(partner, line)).toBe(true);
  expect(getSessionProfile(partner, line)).toEqual({ ...partner, role, product_line });
});

test('a partner enters no other line, not even that of the record', () => {
  // The error names `sponsor` although the record says `supporter`, because partners can enter the
  // first and not the second.
  expect(refusalOf(partner, 'supporter')).toMatchObject({ userLine: 'sponsor', activeLine: 'supporter' });
  // Without a partner role for the line, the record's own role remains.
  expect(getSessionProfile(partner, 'amateur').role).toBe('supporter');
});

test('everybody else is seen as their record itself', () => {
  const coach = userOf('coach');
  // `toBe` demands the very same object; an equal copy would fail.
  expect(getSessionProfile(coach, 'sponsor')).toBe(coach);
});
