/**
 * The account and its record are created one after the other, so both flows here also finish a
 * half-done sign-up.
 */
import {
  type User as Account,
  createUserWithEmailAndPassword,
  EmailAuthProvider,
  reauthenticateWithCredential,
  updatePassword,
} from 'firebase/auth';
import type { CreateProfileOptions } from '../accounts/createProfile';
import { profileService } from '../accounts/profileService';
import { usersService } from '../accounts/usersService';
import { getErrorCode } from '../errors';
import type { ProductLine } from '../lines/productLines';
import type { User } from '../records/user';
import type { UserRole } from '../roles';
import { assertProfileMatchesActiveLine } from '../session/lineGate';
import { normalizeAuthEmail } from './accountState';
import { sendVerificationEmailForUser } from './authEmails';
import { consumeVerificationEmailAutoResend, markVerificationEmailResend } from './resendMarks';
import { requireAuth, signedInAccount } from './signedInAccount';

export interface CompleteProfileInput
  extends Omit<CreateProfileOptions, 'email_verified' | 'onboarding_documents_submitted'> {
  /** Defaults to the account's address. */
  email?: string;
  role: UserRole;
  display_name: string;
}

export interface SignUpInput extends CompleteProfileInput {
  email: string;
  password: string;
}

const lineOf = (input: CompleteProfileInput): ProductLine => input.product_line ?? 'amateur';

function createRecord(account: Account, email: string, input: CompleteProfileInput): Promise<User> {
  const { role, display_name, city, department, profile, parental_settings, app_space } = input;
  return profileService.createProfile(account.uid, email, role, display_name.trim(), {
    city,
    department,
    profile,
    parental_settings,
    app_space,
    product_line: lineOf(input),
    email_verified: account.emailVerified,
    onboarding_documents_submitted: false,
  });
}

/** People will sign in with what they typed last. The backend allows the change only shortly after a sign-in. */
async function adoptPassword(account: Account, email: string, password: string): Promise<void> {
  try {
    await updatePassword(account, password);
  } catch (failure) {
    if (getErrorCode(failure) !== 'auth/requires-recent-login') throw failure;
    await reauthenticateWithCredential(account, EmailAuthProvider.credential(email, password));
  }
}

/** The signed-in account, when it has this address and an earlier sign-up left it without a record. */
async function resumeUnfinishedAccount(email: string, password: string): Promise<Account | undefined> {
  const account = signedInAccount();
  if (!account?.email || normalizeAuthEmail(account.email) !== normalizeAuthEmail(email)) return undefined;
  if (await usersService.getById(account.uid)) return undefined;
  await adoptPassword(account, email, password);
  return account;
}

/** A failure to send the e-mail doesn't stop the sign-up. */
async function askToVerify(account: Account): Promise<void> {
  try {
    await sendVerificationEmailForUser(account);
    consumeVerificationEmailAutoResend(account.uid); // left by an earlier try
  } catch {
    markVerificationEmailResend(account.uid);
  }
}

export async function signUp(input: SignUpInput): Promise<User> {
  const auth = requireAuth();
  const email = input.email.trim();
  await auth.authStateReady(); // the device may still be restoring an unfinished account
  const account =
    (await resumeUnfinishedAccount(email, input.password)) ??
    (await createUserWithEmailAndPassword(auth, email, input.password)).user;
  if (!account.emailVerified) await askToVerify(account);
  return createRecord(account, email, input);
}

/** For whoever is signed in, through Google, Apple or a password. An existing record is never replaced. */
export async function completeProfile(input: CompleteProfileInput): Promise<User> {
  const account = signedInAccount();
  if (!account) throw new Error('Session expirée. Reconnectez-vous.');
  const email = input.email?.trim() || account.email?.trim();
  if (!email) throw new Error('Email requis. Utilisez un compte Google/Apple qui partage votre email.');
  const existing = await usersService.getById(account.uid);
  if (!existing) return createRecord(account, email, input);
  assertProfileMatchesActiveLine(existing, lineOf(input));
  return existing;
}
