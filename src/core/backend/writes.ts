import {
  type DocumentSnapshot,
  type Firestore,
  runTransaction,
  snapshotEqual,
  type Transaction,
} from 'firebase/firestore';
import { getErrorCode } from '../errors';
import { requireDb } from './documents';
import { readableFailure, requireNetwork } from './failures';

/** Of a whole squad that answers in the same second, one gets through with each round. */
const ROUNDS = 10;

/** From now on, what the transaction reads is also put on the list that is returned. */
function noteReads(tx: Transaction): DocumentSnapshot[] {
  const seen: DocumentSnapshot[] = [];
  const get = tx.get.bind(tx);
  tx.get = async reference => {
    const snapshot = await get(reference);
    seen.push(snapshot as DocumentSnapshot);
    return snapshot;
  };
  return seen;
}

/** Each record by itself: one that can no longer be read has changed too. */
async function hasChanged(db: Firestore, seen: DocumentSnapshot[]): Promise<boolean> {
  const differs = (before: DocumentSnapshot) =>
    runTransaction(db, async tx => !snapshotEqual(before, await tx.get(before.ref))).catch(
      failure => getErrorCode(failure) === 'permission-denied',
    );
  return (await Promise.all(seen.map(differs))).includes(true);
}

/**
 * The road of every command to the database: reads, checks and writes as one step, which fails offline. (A plain write
 * would wait for the network, with its button busy, and might be done hours later.)
 *
 * What `work` throws undoes it all. It runs again when someone else changes what it read or the answer gets lost, so it
 * does nothing but read and write through `tx`, and the id of a new record is made before.
 */
export async function transact<Result>(work: (tx: Transaction, db: Firestore) => Promise<Result>): Promise<Result> {
  const db = requireDb();
  requireNetwork();
  for (let round = 1; ; round++) {
    let seen: DocumentSnapshot[] = [];
    try {
      return await runTransaction(db, tx => {
        seen = noteReads(tx);
        return work(tx, db);
      });
    } catch (failure) {
      // The backend asks the access rules before it notices a lost race, and the client gives up at a refusal.
      const lostRace = getErrorCode(failure) === 'permission-denied' && round < ROUNDS && (await hasChanged(db, seen));
      if (!lostRace) throw readableFailure(failure);
    }
  }
}
