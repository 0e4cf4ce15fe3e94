/** A minor's request for more time, and the guardian's answer to it. */
import { changeAccount, changesOf } from '@/core/accounts/accountDocument';
import { now } from '@/core/time';
import { tell } from '../notices/tell';
import { screenTimeRequest } from '../notices/whoHears';
import { buildClearUnlockRequest, UNLOCK_MINUTES } from './guardianSettings';

/**
 * Checks the stored settings and writes only the request, so that a guardian's concurrent changes
 * stay. Both guardians are told.
 */
async function requestUnlock(uid: string): Promise<void> {
  const unlock_request = { requested_at: now().toISOString(), minutes: UNLOCK_MINUTES, status: 'pending' };
  const child = await changeAccount(uid, ({ user, write }) => {
    const stored = user.parental_settings?.unlock_request;
    if (stored?.requested_at === unlock_request.requested_at) return user; // a retry of this same command
    if (stored?.status === 'pending') throw new Error('Une demande est déjà en attente auprès de votre tuteur.');
    write(changesOf({ unlock_request }, 'parental_settings'));
    return user;
  });
  await tell(screenTimeRequest(child, UNLOCK_MINUTES));
}

export const parentalUnlockService = { requestUnlock, buildClearUnlockRequest };
