/** What all the commands on an account's document share. */
import { deleteField, FieldPath, type Firestore, serverTimestamp, type Transaction } from 'firebase/firestore';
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

interface AccountInTransaction extends OpenAccount {
  /** As stored, for what the mapper gives a default. */
  stored: Stored;
  /** Call after the last `write`: brings the card, the contacts and the approvals in line. */
  writeCopies: () => Promise<void>;
}

/** For a transaction that changes two accounts; `changeAccount` is for one. Undefined for a missing account. */
export async function openAccount(
  tx: Transaction,
  db: Firestore,
  uid: string,
): Promise<AccountInTransaction | undefined> {
  const place = documentAt(db, 'users', uid);
  const stored: Stored | undefined = (await tx.get(place)).data();
  if (!stored) return undefined;
  const storedAt = (path: string[]) => path.reduce<unknown>((map, name) => toMap(map)[name], stored);
  let changed = stored;
  return {
    user: userFromFirestore(uid, stored),
    stored,
    write(changes) {
      const differing = changes.filter(([path, value]) => JSON.stringify(value) !== JSON.stringify(storedAt(path)));
      const pairs = differing.flatMap(([path, value]) => [
        new FieldPath(...path), // so that a dot in a name isn't read as a path
        value === undefined ? deleteField() : stripUndefinedDeep(value),
      ]);
      tx.update(place, 'updated_at', serverTimestamp(), ...pairs);
      for (const [path, value] of differing) changed = withChange(changed, path, value);
    },
    writeCopies: async () =>
      void writeCopies(tx, await copiesOf(uid, stored), await copiesOf(uid, stripUndefinedDeep(changed))),
  };
}

/**
 * Reads the account and lets `work` change it, in one transaction that also writes its card, contacts and approvals
 * where the change shows in them. For the owner, a guardian or an operator: nobody else may write those.
 */
export const changeAccount = <Result>(
  uid: string,
  work: (account: OpenAccount & { stored: Stored }, tx: Transaction) => Result | Promise<Result>,
  whenMissing = 'Profil introuvable.',
): Promise<Result> =>
  transact(async (tx, db) => {
    const account = await openAccount(tx, db, uid);
    if (!account) throw new Error(whenMissing);
    const result = await work(account, tx);
    await account.writeCopies();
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
