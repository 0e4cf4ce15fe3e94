import { callFunction } from '@/core/backend/functions';

/** Invites the guardian whom a new minor has named. Without a uid, the minor is the caller. */
export const provisionParentAccount = (childUid?: string): Promise<unknown> =>
  callFunction('provisionParentAccount', childUid ? { childUid } : {});
