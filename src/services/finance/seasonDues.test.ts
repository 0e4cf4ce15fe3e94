/*
 * Plants dues around the start of a season, sets the clock within it, and compares the season's
 * sum, its newest entries and the members' pages. All three must leave out earlier seasons,
 * withdrawn entries and other types.
 */
import { inClub, storeClub, storeMembership } from '@tests/clubs';
import { startKit } from '@tests/kit';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import { readMembersDues, readNewestDues, readSeasonDues } from './seasonDues';

const kit = startKit();

const note = (id: string, entry_date: Date, over: PlainRecord = {}) =>
  kit.backend.records.set(`club_finance_entries/${id}`, {
    club_id: 'lyon',
    type: 'cotisation',
    status: 'active',
    amount_eur: 50.1,
    label: 'Licence',
    member_uid: null,
    entry_date,
    created_at: entry_date,
    ...over,
  });

test('only the running season’s dues count, for the sum and for each member', async () => {
  kit.setTime(new Date(2026, 8, 1));
  storeClub(kit, 'lyon');
  await kit.signIn('club', inClub('lyon'));
  // 22 members, from m10 to m31: with two digits each, the order of the ids as text is that of the
  // numbers.
  for (let n = 10; n < 32; n++) storeMembership(kit, `m${n}`, 'lyon', `p${n}`, { status: 'active' });
  note('last-season', new Date(2026, 5, 30), { member_uid: 'p10' });
  note('first', new Date(2026, 6, 2), { member_uid: 'p11' });
  note('second', new Date(2026, 6, 3), { member_uid: 'p11' });
  note('visitor', new Date(2026, 6, 4));
  note('withdrawn', new Date(2026, 6, 5), { status: 'cancelled', member_uid: 'p12' });
  note('receipt', new Date(2026, 6, 5), { type: 'recette', member_uid: 'p12' });

  // 3 × 50.1, with the entry that names no member included.
  expect(await readSeasonDues('lyon')).toEqual({ count: 3, totalEur: 150.3 });
  expect((await readNewestDues('lyon')).map(({ id }) => id)).toEqual(['visitor', 'second', 'first']);
  const first = await readMembersDues('lyon');
  // p10 paid last season only, and p11 shows the later of two entries.
  expect(first.rows.filter(({ entry }) => entry).map(({ uid, entry }) => [uid, entry?.id])).toEqual([
    ['p11', 'second'],
  ]);
  const last = await first.next?.();
  // 22 = 15 + 7, and a page that isn't full ends the list.
  expect([first.rows.length, last?.rows.length, last?.next]).toEqual([15, 7, undefined]);
});
