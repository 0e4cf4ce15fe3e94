import type { DocumentData } from 'firebase/firestore';
import type { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';

/** Stores the record where there is none, else deletes it, or does what is `wanted`. Returns whether it is there now. */
export async function toggleRecord(
  records: RecordSet<unknown>,
  id: string,
  record: DocumentData,
  wanted?: boolean,
): Promise<boolean> {
  // Decided once, so that a retry after a lost response doesn't toggle it back.
  let adds = wanted;
  await transact(async tx => {
    const isThere = (await records.getIn(tx, id)) !== undefined;
    adds ??= !isThere;
    if (adds && !isThere) tx.set(records.at(id), record);
    if (!adds && isThere) tx.delete(records.at(id));
  });
  return adds === true;
}
