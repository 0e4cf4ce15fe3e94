import { type Firestore, runTransaction, type Transaction } from 'firebase/firestore';
import { requireDb } from './documents';
import { readableFailure } from './failures';

/**
 * The road of every command to the database: reads, checks and writes as one step, which fails offline. (A plain write
 * would wait for the network, with its button busy, and might be done hours later.)
 *
 * What `work` throws undoes it all. It runs again when someone else changes what it read or the answer gets lost, so it
 * does nothing but read and write through `tx`, and the id of a new record is made before.
 */
export async function transact<Result>(work: (tx: Transaction, db: Firestore) => Promise<Result>): Promise<Result> {
  const db = requireDb();
  try {
    return await runTransaction(db, tx => work(tx, db));
  } catch (failure) {
    throw readableFailure(failure);
  }
}
