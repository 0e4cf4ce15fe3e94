/*
 * Sends the signed-in account a confirmation link at its stored address, never one from the
 * request; sent is false only when that address is already confirmed.
 */
import type { ServerFunction } from '../server/index.ts';
import { sendCodeLetter } from './shared/codeLetters.ts';
import { refusal, signedIn } from './shared/rights.ts';

export const sendAuthVerificationEmail: ServerFunction = (_data, context) => {
  const account = context.backend.accounts.get(signedIn(context).uid);
  if (!account?.email) throw refusal('Ce compte n’a pas d’adresse e-mail.');
  if (account.emailVerified) return { enabled: true, sent: false };
  sendCodeLetter(context, 'verifyEmail', account.email);
  return { enabled: true, sent: true };
};
