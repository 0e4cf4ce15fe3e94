/*
 * Sends the welcome message again with the token already stored, and never creates one.
 */
import type { ServerFunction } from '../server/index.ts';
import { betaEntry, welcome } from './shared/betaAccess.ts';
import { refusal } from './shared/rights.ts';
import { text } from './shared/stored.ts';

export const adminResendBetaWelcomeEmail: ServerFunction = (data, context) => {
  const { path, entry } = betaEntry(data, context);
  const token = text(entry.access_token);
  // Without a token there is no access to announce, so the entry must be approved first.
  if (!token) throw refusal('Approuvez d’abord cette demande.');
  welcome(context, entry, token);
  context.backend.records.update(path, { welcome_email_sent: true });
  return {};
};
