/** A minor's request for more time, and the guardian's answer to it. */
import { changeAccount, changesOf } from '@/core/accounts/accountDocument';
import { now } from '@/core/time';
import { buildClearUnlockRequest, UNLOCK_MINUTES } from './guardianSettings';

/**
 * Checks the stored settings and writes only the request, so that a guardian's concurrent changes
 * stay.
 */
async function requestUnlock(uid: string): Promise<void> {
  const unlock_request = { requested_at: now().toISOString(), minutes: UNLOCK_MINUTES, status: 'pending' };
  await changeAccount(uid, ({ user, write }) => {
    const stored = user.parental_settings?.unlock_request;
    if (stored?.requested_at === unlock_request.requested_at) return; // a retry of this same command
    if (stored?.status === 'pending') throw new Error('Une demande est déjà en attente auprès de votre tuteur.');
    write(changesOf({ unlock_request }, 'parental_settings'));
  });
}

export const parentalUnlockService = { requestUnlock, buildClearUnlockRequest };
