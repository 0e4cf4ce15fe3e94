/** Keeps an account's public copies in step with it. */
import { collection, doc, getDocFromServer, getDocsFromServer, type Transaction } from 'firebase/firestore';
import { getFirebaseAuth } from '../../backend/accounts';
import { documentAt } from '../../backend/documentAt';
import { requireDb } from '../../backend/documents';
import { readableFailure } from '../../backend/failures';
import { transact } from '../../backend/writes';
import type { Stored } from '../../records/read';
import { isSignedInAdmin } from '../adminClaim';
import { CONTACT_FIELDS } from '../contactPrivacy';
import { approvalsPath, type Copies, cardPath, changedCopies, contactsPath, publicCopiesOf } from './publicCopies';

const isOwn = (uid: string) => getFirebaseAuth()?.currentUser?.uid === uid;

/** Checks the current token, as the access rules do. */
export async function isCallerConfirmed(): Promise<boolean> {
  const token = await getFirebaseAuth()?.currentUser?.getIdTokenResult();
  return token?.claims.email_verified === true || ['google.com', 'apple.com'].includes(token?.signInProvider ?? '');
}

/**
 * None before the address is confirmed, so that nobody finds the account. The admin claim is in the operator's token, so
 * it is known only for the caller's own account.
 */
export async function copiesOf(uid: string, account: Stored | undefined): Promise<Copies> {
  if (!isOwn(uid)) return publicCopiesOf(uid, account);
  return (await isCallerConfirmed())
    ? publicCopiesOf(uid, account, { isOperator: await isSignedInAdmin() })
    : new Map();
}

/** Writes only the documents that differ, and tells whether there were any. */
export function writeCopies(tx: Transaction, before: Copies, after: Copies): boolean {
  const changes = changedCopies(before, after);
  for (const [path, fields] of changes) {
    const place = doc(requireDb(), path);
    if (fields) tx.set(place, fields);
    else tx.delete(place);
  }
  return changes.length > 0;
}

async function readCopies(uid: string): Promise<Copies> {
  const db = requireDb();
  const paths = [cardPath(uid), ...CONTACT_FIELDS.map(([field]) => `${contactsPath(uid)}/${field}`)];
  const [approvals, ...others] = await Promise.all([
    getDocsFromServer(collection(db, approvalsPath(uid))),
    ...paths.map(path => getDocFromServer(doc(db, path))),
  ]).catch(failure => Promise.reject(readableFailure(failure)));
  return new Map(
    [...others, ...approvals.docs].flatMap(found => (found.exists() ? [[found.ref.path, found.data()]] : [])),
  );
}

/**
 * Contacts that are missing beside an existing card may be another operator's, whose claim can't be seen from here.
 * They are left to the owner's own session.
 */
async function wantedCopies(uid: string, account: Stored | undefined, stored: Copies): Promise<Copies> {
  const copies = await copiesOf(uid, account);
  if (isOwn(uid)) return copies;
  // The owner's session writes the first card, once they have confirmed their address.
  if (!stored.has(cardPath(uid))) return account?.email_verified === false ? new Map() : copies;
  return new Map([...copies].filter(([path]) => stored.has(path) || !path.startsWith(`${contactsPath(uid)}/`)));
}

/**
 * For the owner and for operators, after a server function has created, changed or deleted the account: those don't
 * know of cards. Tells whether anything was written. A caller that has just read the account passes it as `seen`, which
 * spares the transaction when nothing differs.
 */
export async function repairCard(uid: string, seen?: Stored): Promise<boolean> {
  const place = documentAt(requireDb(), 'users', uid);
  const stored = await readCopies(uid);
  if (seen && changedCopies(stored, await wantedCopies(uid, seen, stored)).length === 0) return false;
  return transact(async tx => writeCopies(tx, stored, await wantedCopies(uid, (await tx.get(place)).data(), stored)));
}
