/** Filing a proof, and the operator's answer to it. */
import { collection, getDocsFromServer, limit, orderBy, query, serverTimestamp } from 'firebase/firestore';
import type { PickedFile } from '@/platform/pickers.shared';
import { documentAt } from '../backend/documentAt';
import { getDb } from '../backend/documents';
import { readableFailure } from '../backend/failures';
import { RecordSet } from '../backend/recordSet';
import { loadStorageService } from '../files/loadStorageService';
import type { User, VerificationStatus } from '../records/user';
import {
  type FiledProof,
  filedProofFromFirestore,
  type VerificationDocumentType,
} from '../records/verificationDocument';
import { type Changes, changeAccount, changesOf } from './accountDocument';
import { type ProfileValidationAction, storeReview } from './profileReview';
import {
  computePlayerVerificationStatus,
  defaultPlayerVerificationState,
  type PlayerVerificationCheckId,
} from './verification';

/** `users/{uid}/documents/{id}`, written once. Only the server may add its `ai_verification` later. */
export interface VerificationDocument {
  type: VerificationDocumentType;
  storage_url: string;
  /** As stored: a server timestamp. */
  uploaded_at: unknown;
  /**
   * Names the player's check that this proof answers. Without it, filing puts the whole account
   * into review instead of one check.
   */
  verification_check?: PlayerVerificationCheckId;
}

/**
 * Failures are returned, not thrown, so callers must look at `success`. `error` is the failure as
 * a string, which for an Error includes its name in front.
 */
type Failed = { success: false; error: string };
/**
 * `document_id` stays undefined when there is no database: the file was uploaded, but no record
 * was filed.
 */
export type VerificationUploadResult = { success: true; storage_url: string; document_id?: string } | Failed;
export type ProfileReviewResult = { success: true; new_status: VerificationStatus } | Failed;

/**
 * Written for a proof without a check. It also replaces an earlier REJECTED, so `staffProofStatus`
 * turns to "pending" and the upload is no longer asked for.
 */
const AWAITS_REVIEW = { verification_status: 'PENDING', is_verified: false, onboarding_documents_submitted: true };

/**
 * Works out the account changes for one uploaded paper: the check becomes pending first, then the
 * overall status is computed from the updated checks. A verified player who sends a licence
 * therefore falls back to PENDING until it is answered.
 */
function changesForCheck(user: User, check: PlayerVerificationCheckId, document_id: string): Changes {
  // The defaults fill in checks that were never stored, and stored ones win. Passing false adds no
  // consent entry, while a stored one survives the spread. The new object also keeps the
  // assignment below from altering `user`.
  const state = { ...defaultPlayerVerificationState(false), ...user.player_verification };
  state[check] = { status: 'pending', document_id, updated_at: serverTimestamp() };
  const checks = changesOf(state, 'player_verification');
  // The consent isn't part of the status, so a verified player stays verified.
  if (check === 'parental_consent' && user.is_verified) return checks;
  const status = computePlayerVerificationStatus(state);
  // An upload never promotes: only an operator's review makes somebody verified.
  const promotes = status === 'VERIFIED' && user.verification_status !== 'VERIFIED';
  // The status can compute to VERIFIED here when a consent is sent: with a verified identity and
  // no licence, a player still stored as PENDING stays PENDING. A refusal stays too: sending a
  // licence while the identity is rejected gives REJECTED.
  return [...checks, ...changesOf({ verification_status: promotes ? 'PENDING' : status, is_verified: false })];
}

/**
 * One transaction, so that the document's record and the account's verification state always agree.
 */
function fileDocument(uid: string, record: VerificationDocument): Promise<string> {
  const documents = new RecordSet(`users/${uid}/documents`, filedProofFromFirestore);
  const check = record.verification_check;
  return documents.addWith(record, async id => {
    await changeAccount(uid, async ({ user, write }, tx) => {
      // This read has to precede the writes, as Firestore transactions demand. Leaving early also
      // keeps a retry from setting a check back to pending if it was answered in the meantime.
      if (await documents.getIn(tx, id)) return; // a retry after a lost response
      tx.set(documents.at(id), record);
      // The same `id` goes into the check as its `document_id`, so the check points at the record
      // set just above.
      write(check ? changesForCheck(user, check, id) : changesOf(AWAITS_REVIEW));
    });
    return id;
  });
}

export async function uploadVerificationDocumentWithMeta(
  uid: string,
  file: PickedFile,
  type: VerificationDocumentType,
  { verification_check }: Pick<VerificationDocument, 'verification_check'>,
): Promise<VerificationUploadResult> {
  try {
    // The file goes first because the record needs its `storage_url`. Loading the service happens
    // inside the `try`, so a failed load becomes a failed result as well.
    const storage_url = await (await loadStorageService()).uploadUserDocument(uid, file, type);
    const record = { type, storage_url, uploaded_at: serverTimestamp(), verification_check };
    return { success: true, storage_url, document_id: getDb() && (await fileDocument(uid, record)) };
  } catch (failure) {
    console.error('[ProfileService] Upload failed:', failure);
    return { success: false, error: String(failure) };
  }
}

/** What somebody has filed, the latest first. For its owner and for operators. */
export async function listVerificationDocuments(uid: string, max = 20): Promise<FiledProof[]> {
  const db = getDb();
  if (!db) return [];
  const filed = collection(documentAt(db, 'users', uid), 'documents');
  try {
    // Asks the server and not the cache, so being offline is an error instead of an outdated list.
    // Ordering by `uploaded_at` leaves out documents that lack the field.
    const { docs } = await getDocsFromServer(query(filed, orderBy('uploaded_at', 'desc'), limit(max)));
    return docs.map(document => filedProofFromFirestore(document.id, document.data()));
  } catch (failure) {
    // Rejects, unlike the upload, so that an unreadable list can't pass for an empty one.
    throw readableFailure(failure);
  }
}

/** `reviewer` is the signed-in session; the access rules check its token for the claim again. */
export async function validateProfile(
  reviewer: { isAdmin: boolean },
  uid: string,
  action: ProfileValidationAction,
  reason?: string,
): Promise<ProfileReviewResult> {
  const approved = action === 'approve';
  // This value stands when there is no database. Otherwise the status that `storeReview` returns
  // replaces it, so callers should use `new_status` and not infer it from the action.
  let new_status: VerificationStatus = approved ? 'VERIFIED' : 'REJECTED';
  try {
    // Thrown inside the `try`, so a caller who isn't an admin gets a failed result, and nothing is
    // stored.
    if (!reviewer.isAdmin) throw new Error('Seul un administrateur peut vérifier un profil.');
    if (getDb()) new_status = (await storeReview(uid, action, reason)).verification_status;
  } catch (failure) {
    return { success: false, error: String(failure) };
  }
  const notice = approved
    ? '🎉 Votre profil Korvel a été vérifié ! Vous pouvez maintenant accéder à toutes les fonctionnalités.'
    : `❌ Votre document a été rejeté. Raison : ${reason || 'Document illisible ou invalide.'}. Veuillez en soumettre un nouveau.`;
  console.info(`[Notification → ${uid}]: ${notice}`);
  return { success: true, new_status };
}
