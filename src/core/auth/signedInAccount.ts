/*
 * Reads the signed-in account from the shared auth client. Without a configured backend,
 * requireAuth throws, while the lookup gives undefined and signing out does nothing.
 */
import { type User as Account, type Auth, signOut } from 'firebase/auth';
import { getFirebaseAuth } from '../backend/accounts';

export function requireAuth(): Auth {
  const auth = getFirebaseAuth();
  if (!auth) throw new Error('Korvel n’est pas relié à son serveur');
  return auth;
}

export const signedInAccount = (): Account | undefined => getFirebaseAuth()?.currentUser ?? undefined;

/** Needs no network and no lazy script. */
export async function signOutAccount(): Promise<void> {
  const auth = getFirebaseAuth();
  if (auth) await signOut(auth);
}
