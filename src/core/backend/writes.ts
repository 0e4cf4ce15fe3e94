import {
  type DocumentReference,
  type DocumentSnapshot,
  type Firestore,
  runTransaction,
  snapshotEqual,
  type Transaction,
} from 'firebase/firestore';
import { getErrorCode } from '../errors';
import { unlessSilent } from '../timeLimit';
import { noteWrite } from '../typedTexts';
import { requireDb } from './documents';
import { LONGEST_SILENCE, noAnswer, readableFailure, requireNetwork } from './failures';
import { markStale } from './staleReads';

/** When a whole squad answers in the same second, one transaction succeeds per round. */
const ROUNDS = 10;

/** Wraps `tx` so that every later read is reported, and added to the returned list. */
function noteReads(tx: Transaction, report: () => void): DocumentSnapshot[] {
  const seen: DocumentSnapshot[] = [];
  const get = tx.get.bind(tx);
  tx.get = async reference => {
    const snapshot = await get(reference);
    report();
    seen.push(snapshot as DocumentSnapshot);
    return snapshot;
  };
  return seen;
}

/** Wraps `tx` so that the collection of every record written is added to the returned set. */
function noteWrites(tx: Transaction): Set<string> {
  const paths = new Set<string>();
  const { set, update, delete: remove } = tx;
  const noting =
    <Write extends (reference: DocumentReference, ...rest: never[]) => Transaction>(write: Write) =>
    (reference: DocumentReference, ...rest: never[]) => {
      paths.add(reference.parent.path);
      return write.call(tx, reference, ...rest);
    };
  Object.assign(tx, { set: noting(set), update: noting(update), delete: noting(remove) });
  return paths;
}

/** Checks each record separately: one that can no longer be read counts as changed. */
async function hasChanged(db: Firestore, seen: DocumentSnapshot[]): Promise<boolean> {
  const differs = (before: DocumentSnapshot) =>
    runWhileAnswered(db, async tx => !snapshotEqual(before, await tx.get(before.ref))).catch(
      failure => getErrorCode(failure) === 'permission-denied',
    );
  return (await Promise.all(seen.map(differs))).includes(true);
}

/** The client's own retries end as soon as the device is offline, or the person has been told that nobody answers. */
function runWhileAnswered<Result>(
  db: Firestore,
  work: (tx: Transaction, alive: () => void) => Promise<Result>,
): Promise<Result> {
  let isGivenUp = false;
  const run = (alive: () => void) =>
    runTransaction(db, tx => {
      if (isGivenUp) throw noAnswer();
      requireNetwork();
      alive();
      return work(tx, alive);
    });
  return unlessSilent(LONGEST_SILENCE, run, () => {
    isGivenUp = true;
    return noAnswer();
  });
}

/**
 * Every command writes through here: reads, checks and writes in one transaction, which fails
 * offline, and after 20 seconds without an answer. (A plain write would wait for the network with
 * its button busy, and might be applied hours later.)
 *
 * If `work` throws, nothing is written. It runs again after a concurrent change or a lost response,
 * so it must only read and write through `tx`, and new ids must be made beforehand.
 */
export async function transact<Result>(work: (tx: Transaction, db: Firestore) => Promise<Result>): Promise<Result> {
  const db = requireDb();
  requireNetwork();
  for (let round = 1; ; round++) {
    let seen: DocumentSnapshot[] = [];
    let written = new Set<string>();
    try {
      const result = await runWhileAnswered(db, (tx, alive) => {
        seen = noteReads(tx, alive);
        written = noteWrites(tx);
        return work(tx, db);
      });
      noteWrite();
      return result;
    } catch (failure) {
      // The backend checks the access rules before it detects a lost race, and the client doesn't
      // retry a refusal.
      const lostRace = getErrorCode(failure) === 'permission-denied' && round < ROUNDS && (await hasChanged(db, seen));
      if (!lostRace) throw readableFailure(failure);
    } finally {
      if (written.size > 0) markStale(written); // even after a failure, since only the response may be lost
    }
  }
}
