/**
 * Cards for accounts that were stored directly in the backend, built by the application's own code.
 */
import { publicCopiesOf } from '../../src/core/accounts/cards/publicCopies.ts';
import type { PlainRecord, Records } from '../server/documents/records.ts';

/** Replaces the account's card, contacts and approvals; without an account, removes them. */
export function storeCard(records: Records, uid: string, { isOperator = false } = {}): void {
  for (const beside of ['contacts', 'approvals'])
    for (const { path } of records.list(`user_cards/${uid}/${beside}`)) records.delete(path);
  const account = records.get(`users/${uid}`);
  if (!account) records.delete(`user_cards/${uid}`);
  // The copies hold nothing but the account's own plain values.
  for (const [path, fields] of publicCopiesOf(uid, account, { isOperator })) records.set(path, fields as PlainRecord);
}
