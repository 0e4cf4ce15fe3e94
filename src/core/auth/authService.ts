/** Imports the Firestore client, so the first screens load it lazily through `loadAuthService`. */
import { type User as Account, reload } from 'firebase/auth';
import { catchUpWithVerifiedAddress } from '../accounts/accountDocument';
import { sendPasswordReset, sendVerificationEmailForUser } from './authEmails';
import { getAuthErrorMessage } from './authErrors';
import { signedInAccount, signOutAccount } from './signedInAccount';
import {
  linkOAuthWithPassword,
  signIn,
  signInWithApple,
  signInWithGoogleIdToken,
  syncEmailVerifiedToProfile,
} from './signIn';
import { completeProfile, signUp } from './signUp';

export const authService = {
  signUp,
  completeProfile,
  signIn,
  signInWithGoogleIdToken,
  signInWithApple,
  linkOAuthWithPassword,
  sendPasswordReset,
  syncEmailVerifiedToProfile,
  getAuthErrorMessage,
  signOut: signOutAccount,

  async reloadAuthUser(): Promise<Account | undefined> {
    const account = signedInAccount();
    if (!account) return undefined;
    // The flag on the local account doesn't change when the link is opened elsewhere; only a
    // reload brings the new value.
    await reload(account);
    // Awaited, so that the caller finds the token and the account in agreement when this method
    // returns.
    if (account.emailVerified) await catchUpWithVerifiedAddress();
    // Read again because the person may have signed out during the waits above; the result is then
    // undefined.
    return signedInAccount();
  },

  async resendEmailVerification(): Promise<void> {
    const account = signedInAccount();
    // `getAuthErrorMessage` shows this sentence as it stands, since it has neither a code nor the
    // client's prefix.
    if (!account) throw new Error('Session expirée');
    await sendVerificationEmailForUser(account);
  },
};
