/*
 * Runs the two pure functions of the module on hand-made failures, with no backend behind them.
 * One table fixes the sentence shown for each shape of failure, the other which refused e-mails
 * count as rate-limited.
 */
import { FirebaseError } from 'firebase/app';
import { AUTH_EMAIL_CONFIG_MESSAGE, AUTH_RATE_LIMIT_MESSAGE } from '../errors';
import { AuthEmailSendError, AuthNeedsProfileError, getAuthErrorMessage, isEmailRateLimit } from './authErrors';

/**
 * Repeats the default of `getAuthErrorMessage`, which the table calls without a fallback.
 * Rewording one without the other fails the rows that expect it.
 */
const FALLBACK = 'Erreur de connexion. Réessayez.';
const ofClient = (code: string) => new FirebaseError(code, `Firebase: Error (${code}).`);

test.each([
  ['a known code', ofClient('auth/wrong-password'), 'Mot de passe incorrect.'],
  ['a known code on a plain value', { code: 'auth/user-disabled' }, 'Ce compte est désactivé.'],
  ['a typed error', new AuthNeedsProfileError(''), 'Votre inscription n’est pas terminée. Complétez-la pour entrer.'],
  ['a message of our own', new Error('Session expirée'), 'Session expirée'],
  ['a raw answer', new Error('TOO_MANY_ATTEMPTS_TRY_LATER'), AUTH_RATE_LIMIT_MESSAGE],
  ['a fault of the set-up', ofClient('auth/unauthorized-continue-uri'), AUTH_EMAIL_CONFIG_MESSAGE],
  ['an unknown code of the client', ofClient('auth/quota-exceeded'), FALLBACK],
  ['a code that every object has', { code: 'constructor' }, FALLBACK],
  ['nothing', undefined, FALLBACK],
])('the sentence for %s', (_name, error, expected) => {
  expect(getAuthErrorMessage(error)).toBe(expected);
});

// The code sits on the cause because the wrapper's own code is the same for every failed e-mail.
// 'Refusé.' isn't the rate-limit sentence, so only the cause can decide.
test.each([
  ['auth/too-many-requests', true],
  ['functions/resource-exhausted', true],
  ['auth/network-request-failed', false],
])('an e-mail refused with %s met a rate limit: %s', (code, expected) => {
  expect(isEmailRateLimit(new AuthEmailSendError('Refusé.', { cause: { code } }))).toBe(expected);
});
