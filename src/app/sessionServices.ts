/**
 * What a session needs once somebody is signed in. It imports the Firestore client, so it is loaded
 * lazily.
 */
import { doc, onSnapshot } from 'firebase/firestore';
import { keepCard } from '@/core/accounts/cards/cardKeeper';
import { usersService } from '@/core/accounts/usersService';
import { requireDb } from '@/core/backend/documents';
import { type User, userFromFirestore } from '@/core/records/user';
import { productLineMigrationService } from '@/core/session/migration';

export { authService } from '@/core/auth/authService';
export { startKeepingReads } from '@/core/backend/keptReads';
export { showMessage } from '@/platform/dialog';
export { keepGuardianPromise } from '@/services/guardians/guardianInvitation';
export { clearPushTokenIfPossible, registerPushTokenIfPossible } from '@/services/pushRegistration';
export { cancelReminders } from '@/services/reminders/localNotifications';

export const readProfile = async (uid: string): Promise<User | undefined> =>
  (await usersService.getById(uid)) ?? undefined;

/**
 * Calls `tell` with the record at each change, with undefined while the account has none, and `fail` while that can't be
 * known. Meanwhile it repairs the account's card, which server functions don't write.
 */
export function watchProfile(uid: string, tell: (user: User | undefined) => void, fail: () => void): () => void {
  let told: string | undefined;
  const card = keepCard(uid);
  const stop = onSnapshot(
    doc(requireDb(), 'users', uid),
    // Only the metadata distinguishes "there is no record" from "the server hasn't answered".
    { includeMetadataChanges: true },
    snapshot => {
      const data = snapshot.data();
      if (!data && snapshot.metadata.fromCache) return fail();
      if (data && !snapshot.metadata.fromCache) card.follow(data);
      // A change of connection alone isn't a change of the record, and must not re-render every
      // screen.
      const content = JSON.stringify(data ?? null);
      if (data && content === told) return;
      told = content;
      tell(data && userFromFirestore(uid, data));
    },
    fail,
  );
  return () => {
    card.stop();
    stop();
  };
}

/** If the migration fails, the old record is still usable; the next read tries again. */
export const migrate = (user: User): Promise<User> =>
  productLineMigrationService.migrateUserIfNeeded(user).catch(failure => {
    console.warn('[session] migrateUserIfNeeded:', failure);
    return user;
  });
