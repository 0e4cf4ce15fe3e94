/*
 * Stores a new person's account together with its public copies and returns it as a `User`. The
 * starting fields are worked out first; one transaction then looks for an existing account and, if
 * there is none, writes the new one and its copies. An existing account ends the call early.
 * Without a database nothing is stored, and the new fields are returned all the same.
 */
import { serverTimestamp } from 'firebase/firestore';
import { getFirebaseAuth } from '../backend/accounts';
import { documentAt } from '../backend/documentAt';
import { getDb } from '../backend/documents';
import { stripUndefinedDeep } from '../backend/stripUndefinedDeep';
import { transact } from '../backend/writes';
import type { AppSpace } from '../lines/appSpaces';
import type { ProductLine } from '../lines/productLines';
import { type ParentalSettings, type User, userFromFirestore } from '../records/user';
import type { UserProfileDetails } from '../records/userProfile';
import type { UserRole } from '../roles';
import { now } from '../time';
import { catchUpWithVerifiedAddress } from './accountDocument';
import { copiesOf, writeCopies } from './cards/cardWrites';
import { defaultPlayerVerificationState, roleRequiresVerification } from './verification';

export interface CreateProfileOptions {
  city?: string;
  department?: string;
  profile?: UserProfileDetails;
  /**
   * `is_minor` in here also chooses a player's first verification state.
   */
  parental_settings?: ParentalSettings;
  app_space?: AppSpace;
  product_line?: ProductLine;
  email_verified?: boolean;
  onboarding_documents_submitted?: boolean;
}

/** People are looked up by e-mail, so the signed-in account's address wins over a typed one. */
function addressOf(uid: string, typed: string): string {
  const account = getFirebaseAuth()?.currentUser;
  // The typed address remains for another account's uid, without a sign-in, or when the signed-in
  // account has no address.
  return (account?.uid === uid && account.email) || typed;
}

function firstFields(role: UserRole, options: CreateProfileOptions) {
  const isPlayer = role === 'player';
  const isMinor = options.parental_settings?.is_minor === true;
  // Firestore refuses undefined values by default, so whatever ends as undefined here, such as a
  // blank city, is left out.
  return stripUndefinedDeep({
    role,
    is_verified: false,
    verification_status: isPlayer || roleRequiresVerification(role) ? 'PENDING' : 'NOT_REQUIRED',
    email_verified: options.email_verified ?? false,
    onboarding_documents_submitted: options.onboarding_documents_submitted || undefined,
    // A player's totals come from the matches played, not from the form.
    profile: { ...options.profile, ...(isPlayer && { season_stats: undefined }) },
    app_space: options.app_space ?? 'men',
    product_line: options.product_line ?? 'amateur',
    player_verification: isPlayer ? defaultPlayerVerificationState(isMinor) : undefined,
    city: options.city?.trim() || undefined,
    department: options.department?.trim() || undefined,
    parental_settings: options.parental_settings,
    is_active: true,
  } satisfies Partial<User>);
}

/** If the document exists already (a double tap, another phone), it is returned unchanged. */
export async function createProfile(
  uid: string,
  email: string,
  role: UserRole,
  display_name: string,
  options: CreateProfileOptions = {},
): Promise<User> {
  const fields = { display_name, email: addressOf(uid, email), ...firstFields(role, options) };
  if (getDb()) {
    // `copiesOf` checks the token inside the transaction and gives no copies while the address is
    // unconfirmed there, so this comes first.
    if (fields.email_verified) await catchUpWithVerifiedAddress();
    const existing = await transact(async (tx, db) => {
      const place = documentAt(db, 'users', uid);
      // When two calls collide, Firestore runs one of them again, and it then finds the account
      // that the other stored.
      const stored = (await tx.get(place)).data();
      if (stored) return stored;
      const account = { ...fields, created_at: serverTimestamp(), updated_at: serverTimestamp() };
      tx.set(place, account);
      // A new account has no earlier copies to compare with, so all the wanted ones are set.
      writeCopies(tx, new Map(), await copiesOf(uid, account));
      return undefined;
    });
    if (existing) return userFromFirestore(uid, existing);
  }
  if (roleRequiresVerification(role))
    console.info(`[AdminAlert] Nouveau profil en attente: ${display_name} (${role}). UID: ${uid}`);
  // False was stripped from the stored fields, but the returned `User` carries it.
  const onboarding_documents_submitted = fields.onboarding_documents_submitted ?? false;
  // The server's times aren't known here, so local ones are returned.
  return { uid, ...fields, onboarding_documents_submitted, documents: [], created_at: now(), updated_at: now() };
}
