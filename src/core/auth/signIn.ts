/** Every sign-in method ends with the user's record, or with an error that says why not. */
import { FirebaseError } from 'firebase/app';
import {
  type User as Account,
  type AuthCredential,
  beforeAuthStateChanged,
  fetchSignInMethodsForEmail,
  GoogleAuthProvider,
  linkWithCredential,
  OAuthProvider,
  signInWithCredential,
  signInWithEmailAndPassword,
  signOut,
} from 'firebase/auth';
import { profileService } from '../accounts/profileService';
import { usersService } from '../accounts/usersService';
import { getErrorCode } from '../errors';
import type { User } from '../records/user';
import { assertProfileMatchesActiveLine } from '../session/lineGate';
import { getActiveProductLineFromStorage } from '../session/storedLine';
import { waitAtMost } from '../timeLimit';
import { decodeJwtEmail, normalizeAuthEmail, type OAuthProviderName, oauthProviderLabel } from './accountState';
import { AuthLinkPasswordRequiredError, AuthNeedsProfileError, authFailure } from './authErrors';
import { requireAuth, signedInAccount } from './signedInAccount';

const LONGEST_HELD_SIGN_OUT_MS = 10_000;

async function readOwnProfile({ uid, email, displayName }: Account): Promise<User> {
  const profile = await usersService.getById(uid).catch(failure => {
    const isRefusal = ['permission-denied', 'firestore/permission-denied'].includes(getErrorCode(failure));
    throw isRefusal ? authFailure('firestore/permission-denied', failure) : failure;
  });
  if (!profile) throw new AuthNeedsProfileError(email ?? '', displayName ?? undefined);
  return profile;
}

async function passGates(profile: User): Promise<User> {
  const line = await getActiveProductLineFromStorage();
  try {
    if (!profile.is_active) throw authFailure('auth/user-disabled');
    assertProfileMatchesActiveLine(profile, line);
  } catch (refusal) {
    if (signedInAccount()?.uid === profile.uid) await signOut(requireAuth());
    throw refusal;
  }
  return profile;
}

/**
 * The session watches the same record as soon as the account is signed in, and signs out silently
 * when the line doesn't fit. That sign-out waits for this read, which would otherwise be refused
 * and hide the real reason.
 */
async function admit(reading: Promise<User>): Promise<User> {
  const release = beforeAuthStateChanged(requireAuth(), next =>
    next ? undefined : waitAtMost(LONGEST_HELD_SIGN_OUT_MS, reading),
  );
  return passGates(await reading.finally(release));
}

/** Accepts a pending sign-in, so that it starts before the session is notified of the account. */
export const loadProfileAfterAuth = (account: Account | Promise<Account>): Promise<User> =>
  admit(Promise.resolve(account).then(readOwnProfile));

export const signIn = async (email: string, password: string): Promise<User> =>
  loadProfileAfterAuth(signInWithEmailAndPassword(requireAuth(), email.trim(), password).then(({ user }) => user));

/** What to tell somebody whose address already has an account with another way of signing in. */
async function explainTakenAddress(
  failure: FirebaseError,
  provider: OAuthProviderName,
  tokenEmail?: string,
): Promise<Error> {
  const refused = (provider === 'google' ? GoogleAuthProvider : OAuthProvider).credentialFromError(failure);
  if (!refused) return failure;
  const told = failure.customData?.email;
  const email = normalizeAuthEmail(typeof told === 'string' ? told : tokenEmail);
  if (!email)
    return new Error(
      `Impossible de relier ${oauthProviderLabel(provider)} : email non partagé. Utilisez votre mot de passe Korvel ou autorisez le partage d’email avec Apple.`,
    );
  const methods = await fetchSignInMethodsForEmail(requireAuth(), email);
  // An account has at least one method: none means that the backend hides them from strangers, as it does by default.
  const mayHavePassword = methods.length === 0 || methods.includes('password');
  return mayHavePassword ? new AuthLinkPasswordRequiredError(email, refused, provider) : failure;
}

export async function signInWithOAuthCredential(
  credential: AuthCredential,
  provider: OAuthProviderName,
  tokenEmail?: string,
): Promise<User> {
  const signingIn = signInWithCredential(requireAuth(), credential).catch(async failure => {
    const isTaken =
      failure instanceof FirebaseError && failure.code === 'auth/account-exists-with-different-credential';
    throw isTaken ? await explainTakenAddress(failure, provider, tokenEmail) : failure;
  });
  return loadProfileAfterAuth(signingIn.then(({ user }) => user));
}

export const signInWithGoogleIdToken = async (idToken: string): Promise<User> =>
  signInWithOAuthCredential(GoogleAuthProvider.credential(idToken), 'google', decodeJwtEmail(idToken));

export const signInWithApple = async (idToken: string, rawNonce: string): Promise<User> =>
  signInWithOAuthCredential(
    new OAuthProvider('apple.com').credential({ idToken, rawNonce }),
    'apple',
    decodeJwtEmail(idToken),
  );

export async function syncEmailVerifiedToProfile(uid: string, verified: boolean): Promise<void> {
  if (verified) await profileService.updateProfile(uid, { email_verified: true });
}

async function linkAndRead(account: Account, credential: AuthCredential): Promise<User> {
  await linkWithCredential(account, credential).catch(failure => {
    if (getErrorCode(failure) !== 'auth/provider-already-linked') throw failure;
  });
  const profile = await readOwnProfile(account);
  if (!account.emailVerified || profile.email_verified) return profile;
  await syncEmailVerifiedToProfile(account.uid, true);
  return { ...profile, email_verified: true };
}

export async function linkOAuthWithPassword(
  email: string,
  password: string,
  credential: AuthCredential,
): Promise<User> {
  const auth = requireAuth();
  const address = normalizeAuthEmail(email);
  if (!address) throw new Error('Email invalide');
  return admit(signInWithEmailAndPassword(auth, address, password).then(({ user }) => linkAndRead(user, credential)));
}
