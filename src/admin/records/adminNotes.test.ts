/*
 * Checks that admin notes are patched field by field, read in bulk, and moved off older records
 * without overwriting newer values.
 */
import { storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { transact } from '@/core/backend/writes';
import { type AdminNotesPatch, clubAdminNotes, userAdminNotes } from './adminNotes';

const kit = startKit();
beforeEach(() => kit.signIn('admin'));

const save = (id: string, patch: AdminNotesPatch) => transact(async tx => clubAdminNotes.write(tx, id, patch));

// The 35 ids exceed the 30 values that Firestore accepts in one `in` filter, so `club34` is found
// only if the read is split. The empty patch for `club1` writes nothing and leaves no entry.
test('a patch changes only the fields that it holds, and notes are read for any number of records', async () => {
  await save('club0', { admin_note: ' À rappeler ', admin_tags: ['suivi'] });
  await save('club0', { admin_tags: null });
  await save('club34', { admin_note: ' ', admin_tags: ['pilote'] });
  await save('club1', {});
  const notes = await clubAdminNotes.read(Array.from({ length: 35 }, (_, i) => `club${i}`));
  expect([...notes]).toEqual([
    ['club0', { admin_note: 'À rappeler', admin_tags: [] }],
    ['club34', { admin_tags: ['pilote'] }],
  ]);
});

test('notes on older records move away from them, without replacing newer ones', async () => {
  const { uid } = await kit.person('coach', { admin_tags: ['litige'] });
  storeClub(kit, 'lyon', { admin_note: 'Ancienne', admin_tags: ['pilote'] });
  storeClub(kit, 'nice', { admin_note: null });
  storeClub(kit, 'paris');
  // Clearing the note is itself a newer value, so the old text must not come back, while the
  // untouched tags still move.
  await save('lyon', { admin_note: '' });

  // `nice` counts although its note is null, because the field exists; `paris` has neither field.
  expect([await userAdminNotes.moveFromRecords(), await clubAdminNotes.moveFromRecords()]).toEqual([1, 2]);
  expect(JSON.stringify([kit.storedIn('users'), kit.storedIn('clubs')])).not.toMatch(/admin_(note|tags)/);
  expect([...(await userAdminNotes.read([uid]))]).toEqual([[uid, { admin_tags: ['litige'] }]]);
  expect([...(await clubAdminNotes.read(['lyon', 'nice']))]).toEqual([['lyon', { admin_tags: ['pilote'] }]]);
  expect(await clubAdminNotes.moveFromRecords()).toBe(0);
});
