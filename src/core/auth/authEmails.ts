/** Korvel's own e-mails come from a server function; where that is off or out of reach, the backend's plain ones go out. */
import { type User as Account, sendEmailVerification, sendPasswordResetEmail } from 'firebase/auth';
import { callFunction } from '../backend/functions';
import { getErrorMessage, isFunctionsUnavailable } from '../errors';
import { AuthEmailSendError, getAuthErrorMessage, isEmailRateLimit } from './authErrors';
import { requireAuth } from './signedInAccount';

export interface AuthEmailSendResult {
  enabled?: boolean;
  sent?: boolean;
}
export type AuthEmailSendStrategy = 'custom-sent' | 'skip' | 'firebase-fallback';

export function resolveAuthEmailSendStrategy(result?: AuthEmailSendResult | null): AuthEmailSendStrategy {
  if (result?.enabled !== true) return 'firebase-fallback';
  return result.sent === true ? 'custom-sent' : 'skip';
}

const askServer = async (name: string, request: object) =>
  resolveAuthEmailSendStrategy(await callFunction<AuthEmailSendResult | null>(name, request));

/** True when nothing is left to send. */
export async function tryCustomVerificationEmail(account: Account): Promise<boolean> {
  try {
    const strategy = await askServer('sendAuthVerificationEmail', {});
    return strategy === 'custom-sent' || (strategy === 'skip' && account.emailVerified);
  } catch (failure) {
    if (isFunctionsUnavailable(failure)) return false;
    throw new AuthEmailSendError(getErrorMessage(failure), { cause: failure });
  }
}

export async function sendVerificationEmailForUser(account: Account): Promise<void> {
  if (await tryCustomVerificationEmail(account)) return;
  try {
    await sendEmailVerification(account);
  } catch (failure) {
    const fallback = 'Impossible d’envoyer l’e-mail de vérification. Réessayez dans quelques minutes.';
    throw new AuthEmailSendError(getAuthErrorMessage(failure, fallback), { cause: failure });
  }
}

/** True when nothing is left to send. Too many letters to one address aren't sent the plain way either. */
export async function tryCustomPasswordResetEmail(email: string): Promise<boolean> {
  try {
    return (await askServer('sendAuthPasswordResetEmail', { email })) !== 'firebase-fallback';
  } catch (cause) {
    const failure = new AuthEmailSendError(getErrorMessage(cause), { cause });
    if (isEmailRateLimit(failure)) throw failure;
    return false;
  }
}

export async function sendPasswordReset(email: string): Promise<void> {
  const auth = requireAuth();
  if (!(await tryCustomPasswordResetEmail(email.trim()))) await sendPasswordResetEmail(auth, email.trim());
}
