import { mailFor } from '../server/accounts/mails.ts';
import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';

export const sendAuthPasswordResetEmail: ServerFunction = (data, { backend: { accounts, outbox }, origin }) => {
  const email = new Input(data).email('email');
  if (accounts.find(email))
    outbox.send(mailFor('resetPassword', email, accounts.actionLink('resetPassword', email, origin)));
  // The same answer either way, so that nobody learns here who has an account.
  return { enabled: true, sent: true };
};
