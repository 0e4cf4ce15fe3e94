/*
 * Approves a beta request by sending the welcome message with an access token, then recording
 * both.
 */
import { randomUUID } from 'node:crypto';
import type { ServerFunction } from '../server/index.ts';
import { betaEntry, welcome } from './shared/betaAccess.ts';
import { text } from './shared/stored.ts';

export const adminApproveBetaAccess: ServerFunction = (data, context) => {
  const { path, entry } = betaEntry(data, context);
  const { records, now } = context.backend;
  // A token already granted is kept, so approving twice doesn't replace it; a rejected entry has
  // none and gets a new one.
  const access_token = text(entry.access_token) || randomUUID();
  welcome(context, entry, access_token);
  records.update(path, { status: 'approved', access_token, approved_at: now(), welcome_email_sent: true });
  return {};
};
