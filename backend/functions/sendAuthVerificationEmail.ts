import { mailFor } from '../server/accounts/mails.ts';
import type { ServerFunction } from '../server/index.ts';
import { refusal, signedIn } from './shared/rights.ts';

export const sendAuthVerificationEmail: ServerFunction = (_data, context) => {
  const { accounts, outbox } = context.backend;
  const account = accounts.get(signedIn(context).uid);
  if (!account?.email) throw refusal('Ce compte n’a pas d’adresse e-mail.');
  if (account.emailVerified) return { enabled: true, sent: false };
  const link = accounts.actionLink('verifyEmail', account.email, context.origin);
  outbox.send(mailFor('verifyEmail', account.email, link));
  return { enabled: true, sent: true };
};
