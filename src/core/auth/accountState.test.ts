/*
 * Feeds hand-made accounts and tokens to the pure functions that decide on e-mail verification and
 * on the sign-up form. No backend is started, since these functions work on their arguments alone.
 */
import { decodeJwtEmail, needsEmailVerification, resolveSignupOAuthState } from './accountState';

const account = (providers: string[], over: { emailVerified?: boolean; email?: string | null } = {}) => ({
  providerData: providers.map(providerId => ({ providerId })),
  emailVerified: false,
  email: 'lea@korvel.test',
  ...over,
});
/**
 * The middle part is the one that gets decoded, so the other two need not be valid.
 */
const token = (claims: unknown) => `e30.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.signature`;

// The password provider decides: Google beside a password still needs a verified address.
test.each([
  ['nobody', undefined, false],
  ['an unverified password', account(['password']), true],
  ['a verified password', account(['password'], { emailVerified: true }), false],
  ['Google alone', account(['google.com']), false],
  ['Google beside a password', account(['google.com', 'password']), true],
])('the address of %s must be verified', (_name, who, expected) => {
  expect(needsEmailVerification(who)).toBe(expected);
});

// The second row's name encodes to "-" and "_", which `atob` refuses unless they are turned back.
// In the third, "é" is two bytes that must be joined as UTF-8. Undecodable tokens give empty
// claims, hence undefined.
test.each([
  ['capitals and spaces', token({ email: ' Lea@Korvel.TEST ' }), 'lea@korvel.test'],
  ['the two letters of addresses’ Base64', token({ name: '???>>>???>>>~', email: 'a@b.fr' }), 'a@b.fr'],
  ['an accent', token({ email: 'Léa@b.fr' }), 'léa@b.fr'],
  ['an empty address', token({ email: ' ' }), undefined],
  ['a number for an address', token({ email: 7 }), undefined],
  ['no claims', token(null), undefined],
  ['no dot', 'abc', undefined],
  ['no Base64', 'a.%%%.c', undefined],
])('the address in a token with %s', (_name, idToken, expected) => {
  expect(decodeJwtEmail(idToken)).toBe(expected);
});

// An address given by the caller wins over the account's and is trimmed. Apple without any address
// leaves the field editable, or the form couldn't be completed.
test.each([
  [account(['google.com']), undefined, [true, 'lea@korvel.test', false]],
  [account(['apple.com'], { email: null }), undefined, [true, '', true]],
  [account(['apple.com'], { email: null }), ' a@b.fr ', [true, 'a@b.fr', false]],
  [account(['password']), undefined, [false, 'lea@korvel.test', true]],
  [undefined, undefined, [false, '', true]],
])('the sign-up form locks only an address that a provider gave (%#)', (who, given, expected) => {
  const { isOAuthCompletion, providerEmail, isEmailEditable } = resolveSignupOAuthState(who, given);
  expect([isOAuthCompletion, providerEmail, isEmailEditable]).toEqual(expected);
});
