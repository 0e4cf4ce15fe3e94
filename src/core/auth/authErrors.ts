/** The failures that the sign-in screens act upon, and the French sentence for each. */
import type { AuthCredential } from 'firebase/auth';
import { AUTH_RATE_LIMIT_MESSAGE, getErrorCode, getErrorMessage, humanizeAuthErrorText } from '../errors';
import { ProductLineMismatchError } from '../session/lineGate';
import { type OAuthProviderName, oauthProviderLabel } from './accountState';

/**
 * The message is worded for the screen when the error is built, and the original failure travels
 * in `cause`. `isEmailRateLimit` looks there, since the fixed code below can't tell one reason
 * from another.
 */
export class AuthEmailSendError extends Error {
  override readonly name = 'AuthEmailSendError';
  readonly code = 'auth/email-send-failed';
}

/**
 * Thrown when the account is signed in but has no record yet. It stays signed in for the sign-up
 * form.
 */
export class AuthNeedsProfileError extends Error {
  override readonly name = 'AuthNeedsProfileError';
  /**
   * This code has no entry in `TEXTS`. The sentence comes from the constructor, and
   * `getAuthErrorMessage` returns it before any lookup.
   */
  readonly code = 'auth/profile-required';

  /**
   * The address is an empty string when the account has none, so a form filled from it must ask
   * for one: `completeProfile` refuses to go on without an address.
   */
  constructor(
    readonly email: string,
    readonly displayName?: string,
  ) {
    super('Votre inscription n’est pas terminée. Complétez-la pour entrer.');
  }
}

/**
 * Thrown when a provider's address already belongs to an account that may have a password. It
 * carries the address and the refused credential because `linkOAuthWithPassword` needs both,
 * together with the password that the person types next.
 */
export class AuthLinkPasswordRequiredError extends Error {
  override readonly name = 'AuthLinkPasswordRequiredError';
  readonly code = 'auth/link-password-required';

  constructor(
    readonly email: string,
    readonly pendingCredential: AuthCredential,
    readonly provider: OAuthProviderName,
  ) {
    super(
      `Un compte existe déjà avec ${email}. Entrez votre mot de passe Korvel pour lier ${oauthProviderLabel(provider)}.`,
    );
  }
}

export const getFirebaseAuthErrorCode = getErrorCode;

/**
 * Shared by two spellings of one refusal: the bare code, and the prefixed one under which
 * `readOwnProfile` throws it again.
 */
const ACCESS_REFUSED = 'Accès refusé aux données. Réessayez ou contactez le support.';
const CANCELLED = 'Connexion annulée.';

/**
 * A `Map` finds only the keys listed here. With a plain object, the code 'constructor' would find
 * an inherited function instead of nothing.
 */
const TEXTS = new Map([
  ['auth/email-already-in-use', 'Cet email est déjà utilisé.'],
  ['auth/invalid-email', 'Email invalide.'],
  ['auth/weak-password', 'Mot de passe trop faible (6 caractères min.).'],
  ['auth/user-not-found', 'Aucun compte avec cet email.'],
  ['auth/wrong-password', 'Mot de passe incorrect.'],
  ['auth/invalid-credential', 'Email ou mot de passe incorrect.'],
  ['auth/too-many-requests', 'Trop de tentatives. Réessayez plus tard.'],
  ['auth/network-request-failed', 'Pas de réseau. Vérifiez votre connexion.'],
  ['auth/operation-not-allowed', 'La connexion par email est indisponible pour le moment.'],
  ['auth/user-disabled', 'Ce compte est désactivé.'],
  ['auth/invalid-api-key', 'La clé d’accès de cette version de Korvel n’est pas valide. Contactez le support.'],
  ['auth/configuration-not-found', 'Le serveur de cette version de Korvel est introuvable. Contactez le support.'],
  ['firestore/permission-denied', ACCESS_REFUSED],
  ['permission-denied', ACCESS_REFUSED],
  ['auth/popup-closed-by-user', CANCELLED],
  ['auth/cancelled-popup-request', CANCELLED],
  [
    'auth/account-exists-with-different-credential',
    'Un compte existe déjà avec cet email. Connectez-vous avec votre mot de passe Korvel pour lier Google ou Apple.',
  ],
  ['auth/operation-not-supported-in-this-environment', 'Connexion non disponible sur cette plateforme.'],
  ['auth/invalid-id-token', 'Session Google invalide. Réessayez.'],
  [
    'auth/invalid-oauth-client-id',
    'L’identifiant Google de cette version de Korvel est incorrect. Connectez-vous avec votre email.',
  ],
  [
    'auth/unauthorized-domain',
    'La connexion Google est indisponible à cette adresse. Connectez-vous avec votre email.',
  ],
  [
    'auth/missing-email',
    'Email non fourni par Google/Apple. Autorisez le partage d’email ou utilisez un autre compte.',
  ],
  ['auth/credential-already-in-use', 'Cet email est déjà lié à un autre compte.'],
  ['auth/user-token-expired', 'Session expirée. Reconnectez-vous.'],
  ['auth/internal-error', 'Erreur serveur. Réessayez dans un instant.'],
]);

/** Empty for a code that has no sentence of its own. */
export const mapAuthError = (code: string): string => TEXTS.get(code) ?? '';

/** For failures detected on the device, which share the backend's code and message. */
export const authFailure = (code: string, cause?: unknown): Error =>
  Object.assign(new Error(mapAuthError(code), { cause }), { code });

/**
 * Messages of these classes are shown unchanged. A new error class with a finished sentence
 * belongs in this list, or its text goes through the rewording and prefix check below.
 */
const WORDED_FOR_PEOPLE = [
  AuthEmailSendError,
  AuthNeedsProfileError,
  AuthLinkPasswordRequiredError,
  ProductLineMismatchError,
];
/** The prefix of the client's own messages, which are in English and written for developers. */
const CLIENT_PREFIX = 'Firebase: ';

/**
 * Tries the sources from the most specific to the least: a finished sentence, the sentence for the
 * code, the reworded message, the fallback. For 'auth/quota-exceeded' the map gives nothing, the
 * message 'Firebase: Error (auth/quota-exceeded).' still has the client's prefix, and the fallback
 * is returned.
 */
export function getAuthErrorMessage(error: unknown, fallback = 'Erreur de connexion. Réessayez.'): string {
  const message = getErrorMessage(error, fallback);
  if (WORDED_FOR_PEOPLE.some(kind => error instanceof kind)) return message;
  // An unknown code gives an empty string, not undefined, so `||` is needed to move on to the
  // message. That is how a raw answer such as 'TOO_MANY_ATTEMPTS_TRY_LATER', which has no code,
  // reaches the rewording.
  const text = humanizeAuthErrorText(mapAuthError(getErrorCode(error)) || message);
  return text.startsWith(CLIENT_PREFIX) ? fallback : text;
}

/**
 * One code for each way of sending: the first comes from the auth client, the second from a server
 * function. They are compared with the code of the cause.
 */
const RATE_LIMIT_CODES = ['auth/too-many-requests', 'functions/resource-exhausted'];

/** An e-mail was refused because too many were asked for; each sender words that in its own way. */
export const isEmailRateLimit = (error: unknown): boolean =>
  getAuthErrorMessage(error) === AUTH_RATE_LIMIT_MESSAGE ||
  (error instanceof AuthEmailSendError && RATE_LIMIT_CODES.includes(getErrorCode(error.cause)));
