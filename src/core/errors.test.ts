/*
 * Pins down which French text a person sees for each kind of failure. The two tables feed codes
 * and raw messages to the translating functions, and the last tests cover how a message or a code
 * is read from any thrown value.
 */
import {
  AUTH_EMAIL_CONFIG_MESSAGE,
  AUTH_RATE_LIMIT_MESSAGE,
  getCallableErrorMessage,
  getErrorCode,
  getErrorMessage,
  humanizeAuthErrorText,
} from './errors';

/**
 * An undefined code stands for an error that doesn't come from a server function.
 */
const failure = (code: string | undefined, message: string) => Object.assign(new Error(message), { code });

// The rows for failed-precondition turn on the pattern for assistants: “Choisissez une IA” passes
// unchanged because “IA” ends a word, while the “ia” inside “Initial” doesn't count, so that
// message becomes the e-mail text. “not-found [404]” shows that the HTTP status is cut off before
// the comparison.
test.each([
  ['functions/permission-denied', 'internal', /administrateur.*déconnectez-vous.*reconnectez-vous/],
  ['functions/unauthenticated', 'x', 'Session expirée. Reconnectez-vous.'],
  ['functions/resource-exhausted', 'x', 'Trop de tentatives. Attendez 15 à 60 minutes avant un nouvel envoi.'],
  ['functions/failed-precondition', 'Clé du service absente', 'Clé du service absente'],
  ['functions/failed-precondition', 'Choisissez une IA', 'Choisissez une IA'],
  ['functions/failed-precondition', 'Initial domain not allowlisted', AUTH_EMAIL_CONFIG_MESSAGE],
  ['functions/failed-precondition', '', AUTH_EMAIL_CONFIG_MESSAGE],
  ['functions/not-found', ' Utilisateur introuvable ', 'Utilisateur introuvable'],
  ['functions/not-found', 'NOT_FOUND', /indisponible.*support/],
  ['functions/not-found', 'not-found [404]', /indisponible.*support/],
  ['functions/internal', 'internal', /indisponible.*Réessayez/],
  ['functions/deadline-exceeded', 'x', /pas certain/],
  ['functions/aborted', 'Séance déjà réservée', 'Séance déjà réservée'],
  [undefined, '', 'Action impossible. Réessayez.'],
  [undefined, 'internal', 'Action impossible. Réessayez.'],
  [undefined, ' Not Found ', /indisponible.*support/],
])('a server function that fails with %s and “%s”', (code, message, shown) => {
  const text = getCallableErrorMessage(failure(code, message));
  // A string must match as a whole, a pattern only in part.
  if (typeof shown === 'string') expect(text).toBe(shown);
  else expect(text).toMatch(shown);
});

// “TOO_MANY” alone is recognised only because “Raw server response” marks the text as a raw
// answer.
test.each([
  ['   ', ''],
  [' Email invalide. ', 'Email invalide.'],
  ['TOO_MANY_ATTEMPTS_TRY_LATER', AUTH_RATE_LIMIT_MESSAGE],
  ['auth/too-many-requests', AUTH_RATE_LIMIT_MESSAGE],
  ['auth/unauthorized-continue-uri', AUTH_EMAIL_CONFIG_MESSAGE],
  ['Raw server response: TOO_MANY', AUTH_RATE_LIMIT_MESSAGE],
  ['{"error" : {"message": "INVALID_CONTINUE_URI"}}', AUTH_EMAIL_CONFIG_MESSAGE],
  ['{"error":{"code":500}}', 'Erreur serveur temporaire. Réessayez dans quelques minutes.'],
  ['An internal error has occurred.', 'Erreur serveur temporaire. Réessayez dans quelques minutes.'],
])('the backend’s “%s” in words for people', (raw, shown) => {
  expect(humanizeAuthErrorText(raw)).toBe(shown);
});

test('a screen shows the message of an error, and its own words for anything else', () => {
  expect(getErrorMessage(new Error('Événement introuvable'))).toBe('Événement introuvable');
  expect(getErrorMessage(new Error('  '), 'Réponse impossible.')).toBe('Réponse impossible.');
  // A thrown string isn't an Error, so its text is not shown.
  expect(getErrorMessage('Événement introuvable')).toBe('Une erreur est survenue. Réessayez.');
});

test('a code is read wherever an error carries it', () => {
  // The getter lives on the prototype, so a look at the error's own properties alone would miss
  // the code.
  class Refused extends Error {
    get code() {
      return 'permission-denied';
    }
  }
  expect([new Refused(), { code: 7 }, {}, null, 'x'].map(getErrorCode)).toEqual(['permission-denied', '7', '', '', '']);
});
