/*
 * Deletes the waitlist entry that betaEntry resolves from the request.
 */
import type { ServerFunction } from '../server/index.ts';
import { betaEntry } from './shared/betaAccess.ts';

export const adminDeleteBetaWaitlistEntry: ServerFunction = (data, context) => {
  context.backend.records.delete(betaEntry(data, context).path);
  return {};
};
