/** What a session needs once somebody is signed in. It brings the documents' client, so it loads only then. */
import { doc, onSnapshot } from 'firebase/firestore';
import { keepCard } from '@/core/accounts/cards/cardKeeper';
import { usersService } from '@/core/accounts/usersService';
import { requireDb } from '@/core/backend/documents';
import { type User, userFromFirestore } from '@/core/records/user';
import { productLineMigrationService } from '@/core/session/migration';

export { authService } from '@/core/auth/authService';
export { clearPushTokenIfPossible, registerPushTokenIfPossible } from '@/services/pushRegistration';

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
    // Only the metadata tell "there is no record" from "the server hasn't answered".
    { includeMetadataChanges: true },
    snapshot => {
      const data = snapshot.data();
      if (!data && snapshot.metadata.fromCache) return fail();
      if (data && !snapshot.metadata.fromCache) card.follow(data);
      // A connection that comes and goes is no change of the record, and must not redraw every screen.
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

/** A record that can't be brought up to date now is still good to work with; the next reading tries again. */
export const migrate = (user: User): Promise<User> =>
  productLineMigrationService.migrateUserIfNeeded(user).catch(failure => {
    console.warn('[session] migrateUserIfNeeded:', failure);
    return user;
  });
