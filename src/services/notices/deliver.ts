import { collection, type DocumentData, doc, serverTimestamp } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getDb } from '@/core/backend/documents';
import { transact } from '@/core/backend/writes';
import { succeeds } from './succeeds';

export const distinctIds = (ids: readonly string[]): string[] => [...new Set(ids.map(id => id.trim()).filter(Boolean))];

/** The access rules require the sender's id on each notice, so that an operator can trace a reported one. */
export const signed = (fields: DocumentData): DocumentData => ({
  ...fields,
  sender_uid: signedInAccount()?.uid,
  created_at: serverTimestamp(),
});

/** Writes one notice and returns whether it was stored. */
export async function deliver(box: string, fields: DocumentData): Promise<boolean> {
  const db = getDb();
  if (!db) return false;
  const notice = doc(collection(db, box));
  const stored = signed(fields);
  return succeeds(`[notices] ${box}`, () => transact(async tx => tx.set(notice, stored)));
}

/**
 * In parallel: without a network each attempt takes seconds to fail, and a command may be waiting.
 */
export const countDone = async <Item>(items: Item[], attempt: (item: Item) => Promise<boolean>): Promise<number> =>
  (await Promise.all(items.map(attempt))).filter(Boolean).length;
