import type { ServerFunction } from '../server/index.ts';
import { betaEntry } from './shared/betaAccess.ts';

/** An access that was granted before ends with its token. */
export const adminRejectBetaAccess: ServerFunction = (data, context) => {
  const { path } = betaEntry(data, context);
  context.backend.records.update(path, { status: 'rejected', access_token: null, approved_at: null });
  return {};
};
