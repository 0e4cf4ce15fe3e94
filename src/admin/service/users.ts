/** Accounts as operators find, edit, link and delete them. */
import { limit, where } from 'firebase/firestore';
import { type Changes, changeAccount, changesOf } from '@/core/accounts/accountDocument';
import { accounts } from '@/core/accounts/accountRecords';
import { repairCard } from '@/core/accounts/cards/cardWrites';
import { isMinorAge } from '@/core/accounts/minors';
import { type ProfileValidationAction, type StoredReview, storeReview } from '@/core/accounts/profileReview';
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { documentAt } from '@/core/backend/documentAt';
import { requireDb } from '@/core/backend/documents';
import { callFunction } from '@/core/backend/functions';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { getErrorCode } from '@/core/errors';
import { normalizeStoredProductLine } from '@/core/lines/productLines';
import { anyOf, type Stored, toMap, toText } from '@/core/records/read';
import { type User, userFromFirestore } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import { userAdminNotes } from '../records/adminNotes';
import { type AdminUserDocument, userDocumentFromFirestore } from './adminRecords';
import { namesOfFields } from './fieldNames';
import { listTop } from './listing';
import { logByOperator } from './operator';
import { type AdminUserPatch, becomesStaff, changesOfPatch, resolveAdminProductLine } from './userEdits';

export interface AdminDeleteUserResult {
  /** False when only the records could be deleted, and the sign-in account remains. */
  authDeleted: boolean;
}

export interface ProfileValidationResult extends StoredReview {
  /** Whether the server has told the person. */
  via: 'callable' | 'firestore';
}

/**
 * Proofs lie in a collection below each account, so the set is built anew for each uid.
 */
const documentsOf = (uid: string) => new RecordSet(`users/${uid}/documents`, userDocumentFromFirestore);

/**
 * Notes are stored apart from the account and laid over it here, so a note wins over an account
 * field of the same name. An empty uid gives null without a read.
 */
async function getUser(uid: string): Promise<User | null> {
  const user = uid ? await accounts.get(uid) : undefined;
  return user ? { ...user, ...(await userAdminNotes.read([uid])).get(uid) } : null;
}

async function findUserByEmail(email: string): Promise<User | null> {
  const address = email.trim().toLowerCase();
  return address ? ((await accounts.find(where('email', '==', address), limit(1)))[0] ?? null) : null;
}

async function listAllUsers(max = 500): Promise<User[]> {
  // All notes are read in one go beside the accounts, so joining them is a lookup in a map and not
  // one more read per account. `max` limits the accounts alone.
  const [users, notes] = await Promise.all([
    listTop('users', max, { read: userFromFirestore, by: 'created_at', rankOf: user => user.created_at }),
    userAdminNotes.readAll(),
  ]);
  return users.map(user => ({ ...user, ...notes.get(user.uid) }));
}

const listUserDocuments = (uid: string): Promise<AdminUserDocument[]> => documentsOf(uid).find();

/** The line follows the role, whichever of the two is edited. */
function lineChange(patch: AdminUserPatch, stored: Stored): Changes {
  // Without an edit of role or line the stored line stays untouched, even if it doesn't fit the
  // role.
  if (patch.role === undefined && patch.product_line === undefined) return [];
  // The half that the patch lacks comes from the record. Sending { product_line: 'sponsor' } for a
  // stored coach therefore writes 'pro_staff', as the role wins.
  const role = patch.role ?? anyOf<UserRole>(stored.role);
  const line = patch.product_line ?? normalizeStoredProductLine(toText(stored.product_line));
  // With no role in the patch or the record there is nothing to derive a line from, so none is
  // written.
  return role ? changesOf({ product_line: resolveAdminProductLine(role, line) }) : [];
}

/**
 * What a new role entails for approval and verification. It needs the stored role, because a
 * change from one staff role to another keeps the badge.
 */
function standingChange({ role, sponsor_approved }: AdminUserPatch, stored: Stored): Changes {
  if (!role) return [];
  // Spreading false adds no field, so each group appears only when its condition holds. Leaving
  // the sponsor role withdraws the approval, unless the patch sets `sponsor_approved` itself.
  return changesOf({
    ...(role !== 'sponsor' && sponsor_approved === undefined && { sponsor_approved: false }),
    ...(becomesStaff(anyOf<UserRole>(stored.role), role) && {
      is_verified: false,
      onboarding_documents_submitted: false,
      verification_status: 'PENDING',
    }),
  });
}

/** Supervision follows the age: it ends with the eighteenth birthday, which no minor can declare alone. */
function supervisionChange({ age }: AdminUserPatch, stored: Stored): Changes {
  // Only an exact true makes a minor; missing settings count as an adult's.
  const isMinor = toMap(stored.parental_settings).is_minor === true;
  // An absent or emptied age says nothing about supervision, and a flag that already agrees with
  // the age is not written again, so the supervision settings of a known minor survive an edit
  // from 14 to 15.
  if (!age || isMinor === isMinorAge(age)) return [];
  // Age 15 on an adult's account sets all three fields. Age 18 on a minor's account writes
  // `is_minor` alone and leaves the other two as they are.
  const settings = isMinor
    ? { is_minor: false }
    : { is_minor: true, supervision_enabled: true, contacts_filter_enabled: true };
  return changesOf(settings, 'parental_settings');
}

async function updateUser(uid: string, patch: AdminUserPatch): Promise<void> {
  requireDb();
  // Checked before anything is written, since an operator who switched off their own account would
  // lock themselves out. Other edits of one's own account pass.
  if (patch.is_active === false && uid === signedInAccount()?.uid)
    throw new Error('Vous ne pouvez pas désactiver votre propre compte.');
  await changeAccount(
    uid,
    ({ stored, write }, tx) => {
      // The derived values depend on the stored record, so they are worked out in here and not
      // before the call. The operator's own fields follow them: an `is_verified` in the patch
      // comes after the false that a new staff role brings.
      write([
        ...standingChange(patch, stored),
        ...supervisionChange(patch, stored),
        ...changesOfPatch(patch),
        ...lineChange(patch, stored),
      ]);
      // Takes the same `tx` as the account, so that the notes are saved along with it.
      userAdminNotes.write(tx, uid, patch);
    },
    'Utilisateur introuvable.',
  );
  // Logged only once the change has gone through; a change that fails leaves no entry.
  await logByOperator({
    action: 'user_updated',
    target_type: 'user',
    target_id: uid,
    summary: `Mise à jour utilisateur (${namesOfFields(patch)})`,
  });
}

async function deleteUserFirestoreWithDocuments(uid: string): Promise<void> {
  requireDb();
  // Firestore doesn't delete what lies below a document, so each proof must be found and deleted
  // by itself. The search comes first because a transaction on the client can read documents but
  // not run queries.
  const proofs = await listUserDocuments(uid);
  await transact(async (tx, db) => {
    for (const { id } of proofs) tx.delete(documentsOf(uid).at(id));
    tx.delete(documentAt(db, 'player_pulse', uid));
    tx.delete(accounts.at(uid));
    userAdminNotes.remove(tx, uid);
  });
  // The card is not part of the transaction, so it is repaired once the account is gone.
  await repairCard(uid);
}

/** The server function doesn't exist in this project. Whatever else fails may have deleted half of it. */
const isMissingFunction = (failure: unknown) => getErrorCode(failure) === 'functions/not-found';

async function deleteEverywhere(uid: string): Promise<AdminDeleteUserResult> {
  try {
    await callFunction('adminDeleteUser', { uid });
  } catch (failure) {
    // Only a missing function leads to deletion from here. A refusal or a lost connection goes
    // back to the caller, and no records are touched.
    if (!isMissingFunction(failure)) throw failure;
    await deleteUserFirestoreWithDocuments(uid);
    return { authDeleted: false };
  }
  // Server functions don't know of cards.
  await bestEffort('[admin] card of a deleted account', () => repairCard(uid));
  return { authDeleted: true };
}

/** The log keeps the id alone: a name would outlive the request to be forgotten. */
async function deleteUserFull(uid: string): Promise<AdminDeleteUserResult> {
  // Stands before the first deletion, as nothing below could be undone.
  if (uid === signedInAccount()?.uid) throw new Error('Vous ne pouvez pas supprimer votre propre compte.');
  // Must finish before the log entry is written, so that the log never claims a deletion that
  // failed.
  const result = await deleteEverywhere(uid);
  await logByOperator({ action: 'user_deleted', target_type: 'user', target_id: uid, summary: 'Compte supprimé' });
  return result;
}

async function createUser(form: object): Promise<unknown> {
  // The form goes to the server as it is, and the reply goes back to the caller unchanged; only
  // its uid is read here.
  const created = await callFunction<{ uid?: unknown } | undefined>('adminCreateUser', form);
  const uid = toText(created?.uid);
  // The account exists by now, so trouble with its card is kept apart from the outcome of the
  // creation. A reply without a uid skips this step.
  if (uid) await bestEffort('[admin] card of a new account', () => repairCard(uid));
  return created;
}

/** `seen` is the `reviewedState` on the operator's screen. */
async function validateProfileDirect(
  uid: string,
  action: ProfileValidationAction,
  reason?: string,
  seen?: string,
): Promise<StoredReview> {
  requireDb();
  return storeReview(uid, action, reason, seen);
}

async function validateProfile(
  uid: string,
  action: ProfileValidationAction,
  reason?: string,
  seen?: string,
): Promise<ProfileValidationResult> {
  // The decision is stored first. If that fails, nothing is logged and nobody is told.
  const review = await validateProfileDirect(uid, action, reason, seen);
  // Any action other than 'approve' is logged as a refusal, with its reason if there is one.
  await logByOperator({
    action: 'user_updated',
    target_type: 'user',
    target_id: uid,
    summary: action === 'approve' ? 'Justificatifs acceptés' : `Justificatifs refusés · ${reason ?? ''}`,
  });
  // The decision already stands, so a failure to tell the person is caught and reported through
  // `via` instead of being thrown: a throw would make a stored decision look like a failed one.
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
const countPendingUserVerifications = (users: readonly User[]): number =>
  users.filter(user => user.role !== 'sponsor' && userNeedsAdminVerificationReview(user)).length;

export const adminUsers = {
  getUser,
  findUserByEmail,
  listAllUsers,
  listUserDocuments,
  updateUser,
  deleteUserFirestoreWithDocuments,
  deleteUserFirestore: deleteUserFirestoreWithDocuments,
  deleteUserFull,
  createUser,
  validateProfileDirect,
  validateProfile,
  countPendingUserVerifications,
};
