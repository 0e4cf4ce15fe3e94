/** What all the commands on an account's document share. */
import { deleteField, FieldPath, serverTimestamp, type Transaction } from 'firebase/firestore';
import { getFirebaseAuth } from '../backend/accounts';
import { documentAt } from '../backend/documentAt';
import { stripUndefinedDeep } from '../backend/stripUndefinedDeep';
import { transact } from '../backend/writes';
import { type Stored, toMap } from '../records/read';
import { type User, userFromFirestore } from '../records/user';
import { copiesOf, writeCopies } from './cards/cardWrites';

/** Pairs of a field path and its new value; an undefined value deletes the field. */
export type Changes = [path: string[], value: unknown][];

/** Builds `Changes` for top-level fields, or for the entries of one map. */
export const changesOf = (entries: object, ...map: [] | [string]): Changes =>
  Object.entries(entries).map(([name, value]) => [[...map, name], value]);

export interface OpenAccount {
  user: User;
  /**
   * Writes the changes that differ from the stored values, each by its field path, and stamps the
   * time.
   */
  write: (changes: Changes) => void;
}

const withChange = (map: Stored, [name, ...below]: string[], value: unknown): Stored =>
  name === undefined ? map : { ...map, [name]: below.length > 0 ? withChange(toMap(map[name]), below, value) : value };

/**
 * Reads the account and lets `work` change it, in one transaction that also writes its card, contacts and approvals
 * where the change shows in them. For the owner, a guardian or an operator: nobody else may write those.
 */
export const changeAccount = <Result>(
  uid: string,
  work: (account: OpenAccount, tx: Transaction) => Result | Promise<Result>,
  whenMissing = 'Profil introuvable.',
): Promise<Result> =>
  transact(async (tx, db) => {
    const place = documentAt(db, 'users', uid);
    const stored: Stored | undefined = (await tx.get(place)).data();
    if (!stored) throw new Error(whenMissing);
    const storedAt = (path: string[]) => path.reduce<unknown>((map, name) => toMap(map)[name], stored);
    let changed = stored;
    const write = (changes: Changes) => {
      const differing = changes.filter(([path, value]) => JSON.stringify(value) !== JSON.stringify(storedAt(path)));
      const pairs = differing.flatMap(([path, value]) => [
        new FieldPath(...path), // so that a dot in a name isn't read as a path
        value === undefined ? deleteField() : stripUndefinedDeep(value),
      ]);
      tx.update(place, 'updated_at', serverTimestamp(), ...pairs);
      for (const [path, value] of differing) changed = withChange(changed, path, value);
    };
    const result = await work({ user: userFromFirestore(uid, stored), write }, tx);
    writeCopies(tx, await copiesOf(uid, stored), await copiesOf(uid, stripUndefinedDeep(changed)));
    return result;
  });

/**
 * The access rules read only the token, which still says "unverified" for up to an hour after the
 * e-mail's link was opened. If refreshing it fails, the write that follows reports the error.
 */
export async function catchUpWithVerifiedAddress(): Promise<void> {
  const account = getFirebaseAuth()?.currentUser;
  try {
    if (account && (await account.getIdTokenResult()).claims.email_verified !== true) await account.getIdToken(true);
  } catch (failure) {
    console.warn('[ProfileService] The token could not be renewed:', failure);
  }
}
