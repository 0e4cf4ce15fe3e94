/** The French texts into which failures of the backend are turned. */
import { settings } from './settings';

export const AUTH_RATE_LIMIT_MESSAGE =
  'Trop de tentatives d’envoi. Attendez 15 à 60 minutes, vérifiez vos spams, ou ouvrez le lien déjà reçu.';
/**
 * Trimmed so that a blank address selects the text without a contact. The choice is made once,
 * when the module loads.
 */
const contact = settings.contactEmail.trim();
export const AUTH_EMAIL_CONFIG_MESSAGE = contact
  ? `L’e-mail n’a pas pu partir. Écrivez à ${contact} : nous vous enverrons le lien.`
  : 'L’e-mail n’a pas pu partir. Réessayez plus tard.';

/** The server was asked and stayed silent, so it may have done it. */
export const NO_ANSWER =
  'Le serveur ne répond pas. Il n’est pas certain que ce soit enregistré : vérifiez, ou réessayez dans un instant.';

const ADMIN_REQUIRED =
  'Cette action demande les droits d’administrateur. Une fois vos droits accordés, déconnectez-vous puis reconnectez-vous.';
const NOT_FOUND = 'Cette fonction est indisponible pour le moment. Contactez le support si cela continue.';
const UNAVAILABLE = 'Cette fonction est indisponible pour le moment. Réessayez dans quelques minutes.';

const UNAVAILABLE_CODES = [
  'functions/not-found',
  'functions/unavailable',
  'functions/deadline-exceeded',
  'functions/internal',
  'functions/unknown',
];
/**
 * Compared with the whole message in lower case, so a sentence that merely contains one of these
 * keeps its own words.
 */
const BARE_NOT_FOUND = ['not-found', 'not_found', 'functions/not-found', 'not found'];
/** The assistants' messages about their own missing set-up are already written for users. */
const ASSISTANT_SETUP = /mistral|ia\b|assistant|coach|copilote|clé|api.?key|non configur/i;

/**
 * Inherited properties and getters count too. Other types become text, so a code of 7 gives '7';
 * null, undefined and non-objects give an empty string.
 */
const read = (error: unknown, field: 'code' | 'message'): string => {
  if (typeof error !== 'object' || error === null || !(field in error)) return '';
  const value: unknown = Reflect.get(error, field);
  return value === undefined || value === null ? '' : String(value);
};

export const getErrorCode = (error: unknown): string => read(error, 'code');

/** The text that a screen shows for a failure. */
export const getErrorMessage = (error: unknown, fallback = 'Une erreur est survenue. Réessayez.'): string =>
  error instanceof Error && error.message.trim() ? error.message : fallback;

/** The function was unreachable or didn't run, so the caller may use its fallback. */
export const isFunctionsUnavailable = (error: unknown): boolean => UNAVAILABLE_CODES.includes(getErrorCode(error));

/**
 * Works in two stages. Unmistakable marks are looked for in any text; the broader ones only in a
 * raw server answer, since “Continuez plus tard” contains CONTINUE and would otherwise turn into
 * the e-mail message. Other plain text comes back trimmed, and blank text comes back empty.
 */
export function humanizeAuthErrorText(text: string): string {
  const plain = text.trim();
  // The marks are in capitals, so this also finds 'auth/too-many-requests'.
  const upper = plain.toUpperCase();
  const holds = (...marks: string[]) => marks.some(mark => upper.includes(mark));
  if (holds('TOO_MANY_ATTEMPTS', 'TOO-MANY-REQUESTS', 'RESOURCE-EXHAUSTED')) return AUTH_RATE_LIMIT_MESSAGE;
  if (holds('UNAUTHORIZED-CONTINUE-URI', 'NOT ALLOWLISTED')) return AUTH_EMAIL_CONFIG_MESSAGE;
  const isRawAnswer =
    plain.includes('Raw server response') ||
    /"error"\s*:\s*\{/.test(plain) ||
    plain.startsWith('An internal error has occurred');
  if (!isRawAnswer) return plain;
  if (holds('TOO_MANY')) return AUTH_RATE_LIMIT_MESSAGE;
  if (holds('ALLOWLIST', 'CONTINUE')) return AUTH_EMAIL_CONFIG_MESSAGE;
  return 'Erreur serveur temporaire. Réessayez dans quelques minutes.';
}

/** The functions' client ends each message with the answer's HTTP status: "Code inconnu. [404]". */
const HTTP_STATUS = /\s*\[\d{3}\]$/;

/**
 * The code decides first, and the message counts only where the server may have written it for
 * people. Codes not handled in the switch, and errors without a code, go on to the checks after
 * it.
 */
export function getCallableErrorMessage(error: unknown): string {
  const code = getErrorCode(error);
  const message = read(error, 'message').trim().replace(HTTP_STATUS, '');
  const saysNotFound = BARE_NOT_FOUND.includes(message.toLowerCase());
  switch (code) {
    case 'functions/permission-denied':
      return ADMIN_REQUIRED;
    case 'functions/deadline-exceeded':
      return NO_ANSWER;
    case 'functions/unauthenticated':
      return 'Session expirée. Reconnectez-vous.';
    case 'functions/resource-exhausted':
      return 'Trop de tentatives. Attendez 15 à 60 minutes avant un nouvel envoi.';
    case 'functions/failed-precondition':
      // An empty message can't match the pattern, so it ends as the e-mail text.
      return ASSISTANT_SETUP.test(message) ? message : humanizeAuthErrorText(message || AUTH_EMAIL_CONFIG_MESSAGE);
    case 'functions/not-found':
      return message && !saysNotFound ? humanizeAuthErrorText(message) : NOT_FOUND;
  }
  // Of the listed codes only unavailable, internal and unknown get here, as the switch has already
  // answered the other two.
  if (isFunctionsUnavailable(error)) return UNAVAILABLE;
  // A bare 'internal' is a code and tells a person nothing.
  if (!message || message === 'internal') return 'Action impossible. Réessayez.';
  // Texts such as “Séance déjà réservée” under functions/aborted pass through unchanged.
  return saysNotFound ? NOT_FOUND : humanizeAuthErrorText(message);
}
