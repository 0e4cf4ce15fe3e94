/** Accounts as operators find, edit, link and delete them. */
import { limit, where } from 'firebase/firestore';
import { type Changes, changeAccount, changesOf, openAccount } from '@/core/accounts/accountDocument';
import { accounts } from '@/core/accounts/accountRecords';
import { repairCard } from '@/core/accounts/cards/cardWrites';
import { guardianEmailsMatch, normalizeGuardianEmail } from '@/core/accounts/guardianEmails';
import { type ProfileValidationAction, type StoredReview, storeReview } from '@/core/accounts/profileReview';
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import { adminAuditService } from '@/core/audit/adminAuditService';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { documentAt } from '@/core/backend/documentAt';
import { requireDb } from '@/core/backend/documents';
import { callFunction } from '@/core/backend/functions';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { getErrorCode } from '@/core/errors';
import { normalizeStoredProductLine } from '@/core/lines/productLines';
import { anyOf, type Stored, toText } from '@/core/records/read';
import { type User, userFromFirestore } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import { userAdminNotes } from '../records/adminNotes';
import { type AdminUserDocument, userDocumentFromFirestore } from './adminRecords';
import { listTop } from './listing';
import { type AdminUserPatch, becomesStaff, changesOfPatch, resolveAdminProductLine } from './userEdits';

export interface AdminDeleteUserResult {
  /** False when only the records could be deleted, and the sign-in account remains. */
  authDeleted: boolean;
}

export interface ProfileValidationResult extends StoredReview {
  /** Whether the server has told the person. */
  via: 'callable' | 'firestore';
}

const documentsOf = (uid: string) => new RecordSet(`users/${uid}/documents`, userDocumentFromFirestore);

async function getUser(uid: string): Promise<User | null> {
  const user = uid ? await accounts.get(uid) : undefined;
  return user ? { ...user, ...(await userAdminNotes.read([uid])).get(uid) } : null;
}

async function findUserByEmail(email: string): Promise<User | null> {
  const address = email.trim().toLowerCase();
  return address ? ((await accounts.find(where('email', '==', address), limit(1)))[0] ?? null) : null;
}

async function listAllUsers(max = 500): Promise<User[]> {
  const [users, notes] = await Promise.all([
    listTop('users', max, { read: userFromFirestore, by: 'created_at', rankOf: user => user.created_at }),
    userAdminNotes.readAll(),
  ]);
  return users.map(user => ({ ...user, ...notes.get(user.uid) }));
}

const listUserDocuments = (uid: string): Promise<AdminUserDocument[]> => documentsOf(uid).find();

/** The line follows the role, whichever of the two is edited. */
function lineChange(patch: AdminUserPatch, stored: Stored): Changes {
  if (patch.role === undefined && patch.product_line === undefined) return [];
  const role = patch.role ?? anyOf<UserRole>(stored.role);
  const line = patch.product_line ?? normalizeStoredProductLine(toText(stored.product_line));
  return role ? changesOf({ product_line: resolveAdminProductLine(role, line) }) : [];
}

function standingChange({ role, sponsor_approved }: AdminUserPatch, stored: Stored): Changes {
  if (!role) return [];
  return changesOf({
    ...(role !== 'sponsor' && sponsor_approved === undefined && { sponsor_approved: false }),
    ...(becomesStaff(anyOf<UserRole>(stored.role), role) && {
      is_verified: false,
      onboarding_documents_submitted: false,
      verification_status: 'PENDING',
    }),
  });
}

async function updateUser(uid: string, patch: AdminUserPatch): Promise<void> {
  requireDb();
  if (patch.is_active === false && uid === signedInAccount()?.uid)
    throw new Error('Vous ne pouvez pas désactiver votre propre compte.');
  await changeAccount(
    uid,
    ({ stored, write }, tx) => {
      write([...standingChange(patch, stored), ...changesOfPatch(patch), ...lineChange(patch, stored)]);
      userAdminNotes.write(tx, uid, patch);
    },
    'Utilisateur introuvable.',
  );
  await adminAuditService.log({
    action: 'user_updated',
    actor_uid: 'admin',
    target_type: 'user',
    target_id: uid,
    summary: `Mise à jour utilisateur (${Object.keys(patch).join(', ')})`,
  });
}

async function linkParentToChild(parentUid: string, childUid: string): Promise<void> {
  if (parentUid === childUid) throw new Error('Un compte ne peut pas être son propre parent.');
  await transact(async (tx, db) => {
    const [parent, child] = await Promise.all([openAccount(tx, db, parentUid), openAccount(tx, db, childUid)]);
    if (!parent) throw new Error('Compte parent introuvable.');
    if (!child) throw new Error('Compte enfant introuvable.');
    if (parent.user.role !== 'parent') throw new Error('Le compte source n’est pas un parent.');
    const settings = child.user.parental_settings ?? {};
    const children = new Set(parent.user.parent_of).add(childUid);
    parent.write(changesOf({ parent_of: [...children], product_line: 'parent' }));
    child.write(
      changesOf(
        {
          is_minor: true,
          parent_uid: parentUid,
          guardian_email: settings.guardian_email || normalizeGuardianEmail(parent.user.email),
          guardian_name: settings.guardian_name || parent.user.display_name || 'Parent',
          supervision_enabled: settings.supervision_enabled !== false,
        },
        'parental_settings',
      ),
    );
    await parent.writeCopies();
    await child.writeCopies();
  });
}

/** The address alone makes somebody a guardian, so it goes with the link. */
async function unlinkParentFromChild(parentUid: string, childUid: string): Promise<void> {
  await transact(async (tx, db) => {
    const [parent, child] = await Promise.all([openAccount(tx, db, parentUid), openAccount(tx, db, childUid)]);
    parent?.write(changesOf({ parent_of: (parent.user.parent_of ?? []).filter(uid => uid !== childUid) }));
    const settings = child?.user.parental_settings;
    if (settings)
      child.write(
        changesOf(
          {
            ...(settings.parent_uid === parentUid && { parent_uid: null }),
            ...(guardianEmailsMatch(settings.guardian_email, parent?.user.email) && {
              guardian_email: null,
              guardian_name: null,
            }),
            ...(guardianEmailsMatch(settings.guardian_email_secondary, parent?.user.email) && {
              guardian_email_secondary: null,
            }),
          },
          'parental_settings',
        ),
      );
    await parent?.writeCopies();
    await child?.writeCopies();
  });
}

async function deleteUserFirestoreWithDocuments(uid: string): Promise<void> {
  requireDb();
  const proofs = await listUserDocuments(uid);
  await transact(async (tx, db) => {
    for (const { id } of proofs) tx.delete(documentsOf(uid).at(id));
    tx.delete(documentAt(db, 'player_pulse', uid));
    tx.delete(accounts.at(uid));
    userAdminNotes.remove(tx, uid);
  });
  await repairCard(uid);
}

/** The server function doesn't exist in this project. Whatever else fails may have deleted half of it. */
const isMissingFunction = (failure: unknown) => getErrorCode(failure) === 'functions/not-found';

async function deleteUserFull(uid: string): Promise<AdminDeleteUserResult> {
  try {
    await callFunction('adminDeleteUser', { uid });
  } catch (failure) {
    if (!isMissingFunction(failure)) throw failure;
    await deleteUserFirestoreWithDocuments(uid);
    return { authDeleted: false };
  }
  // Server functions don't know of cards.
  await bestEffort('[admin] card of a deleted account', () => repairCard(uid));
  return { authDeleted: true };
}

async function createUser(form: object): Promise<unknown> {
  const created = await callFunction<{ uid?: unknown } | undefined>('adminCreateUser', form);
  const uid = toText(created?.uid);
  if (uid) await bestEffort('[admin] card of a new account', () => repairCard(uid));
  return created;
}

async function validateProfileDirect(
  uid: string,
  action: ProfileValidationAction,
  reason?: string,
): Promise<StoredReview> {
  requireDb();
  return storeReview(uid, action, reason);
}

async function validateProfile(
  uid: string,
  action: ProfileValidationAction,
  reason?: string,
): Promise<ProfileValidationResult> {
  const review = await validateProfileDirect(uid, action, reason);
  const isTold = await callFunction('validateProfile', { uid, action, rejectionReason: reason }).then(
    () => true,
    failure => {
      console.warn('[admin] The person was not told of the decision:', failure);
      return false;
    },
  );
  return { ...review, via: isTold ? 'callable' : 'firestore' };
}

/** Players and staff. Sponsors are approved, not verified. */
const awaitsVerification = (user: User): boolean =>
  user.role === 'recruiter'
    ? user.verification_status === 'PENDING'
    : user.role !== 'sponsor' && userNeedsAdminVerificationReview(user);

const countPendingUserVerifications = (users: readonly User[]): number => users.filter(awaitsVerification).length;

export const adminUsers = {
  getUser,
  findUserByEmail,
  listAllUsers,
  listUserDocuments,
  updateUser,
  linkParentToChild,
  unlinkParentFromChild,
  deleteUserFirestoreWithDocuments,
  deleteUserFirestore: deleteUserFirestoreWithDocuments,
  deleteUserFull,
  createUser,
  validateProfileDirect,
  validateProfile,
  countPendingUserVerifications,
};
