/** The operators' pass over all accounts, for those whose owners haven't signed in since a server-side change. */
import { documentId, limit, orderBy, startAfter } from 'firebase/firestore';
import { RecordSet } from '../../backend/recordSet';
import type { Stored } from '../../records/read';
import { isSignedInAdmin } from '../adminClaim';
import { repairCard } from './cardWrites';

/** Also the number of accounts that are repaired at the same time. */
const PAGE_SIZE = 50;

export interface CardSweep {
  accounts: number;
  /** Accounts whose card, contacts or approvals were missing or differed. */
  repaired: number;
  /** Cards whose account is gone. */
  removed: number;
}

async function forEachDocument(name: string, visit: (uid: string, data: Stored) => Promise<void>): Promise<void> {
  const records = new RecordSet(name, (uid, data) => ({ uid, data }));
  let last: string | undefined;
  do {
    const page = await records.find(orderBy(documentId()), ...(last ? [startAfter(last)] : []), limit(PAGE_SIZE));
    await Promise.all(page.map(({ uid, data }) => visit(uid, data)));
    last = page[PAGE_SIZE - 1]?.uid;
  } while (last);
}

/** Backfills and corrects every card, then removes the orphans. It stops at the first failure and can be run again. */
export async function sweepCards(): Promise<CardSweep> {
  if (!(await isSignedInAdmin())) throw new Error('Seul un administrateur peut mettre à jour les fiches publiques.');
  const seen = new Set<string>();
  const counts = { repaired: 0, removed: 0 };
  await forEachDocument('users', async (uid, account) => {
    seen.add(uid);
    if (await repairCard(uid, account)) counts.repaired++;
  });
  // The repair reads the account again, so somebody who has signed up during the first pass keeps their card.
  await forEachDocument('user_cards', async uid => {
    if (!seen.has(uid) && (await repairCard(uid))) counts.removed++;
  });
  return { accounts: seen.size, ...counts };
}
