/*
 * Files a player's request for an unlock in their own user document, in a transaction that refuses
 * a second request while one is pending.
 */
import { serverTimestamp } from 'firebase/firestore';
import { documentAt } from '@/core/backend/documentAt';
import { transact } from '@/core/backend/writes';
import { userFromFirestore } from '@/core/records/user';
import { now } from '@/core/time';

const REQUESTED_MINUTES = 15;

export const parentalUnlockService = {
  /** Writes the request alone, so that whatever the guardian has changed meanwhile stays. */
  async requestUnlock(uid: string): Promise<void> {
    // Built once, outside the transaction: a rerun then carries the same `requested_at` and
    // recognises its own request instead of reporting it as already pending.
    const request = { requested_at: now().toISOString(), minutes: REQUESTED_MINUTES, status: 'pending' };
    await transact(async (tx, db) => {
      const account = documentAt(db, 'users', uid);
      const stored = userFromFirestore(uid, (await tx.get(account)).data() ?? {}).parental_settings?.unlock_request;
      if (stored?.requested_at === request.requested_at) return; // a second run of this very command
      if (stored?.status === 'pending') throw new Error('Une demande est déjà en attente auprès de votre tuteur.');
      // The dotted path replaces this one field; a nested object would overwrite all of
      // `parental_settings`.
      tx.update(account, { 'parental_settings.unlock_request': request, updated_at: serverTimestamp() });
    });
  },
};
