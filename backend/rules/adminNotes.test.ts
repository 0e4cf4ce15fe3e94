/*
 * Asks the access rules, through the Firestore client SDK, who may reach the operators' notes and
 * who may put such a note on a user or a club. Records are laid straight into the kit's backend,
 * then each named attempt is run and the names that got through are compared, in order, with the
 * expected list.
 */
import { storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import { deleteField, getDoc, setDoc, updateDoc } from 'firebase/firestore';

const kit = startKit();

test.each([
  ['user_admin_notes', 'the account itself', 'club', []],
  ['club_admin_notes', 'the club’s owner', 'club', []],
  ['user_admin_notes', 'an operator', 'admin', ['get', 'list', 'write']],
  ['club_admin_notes', 'an operator', 'admin', ['get', 'list', 'write']],
] as const)('what is open in %s to %s', async (collection, _who, role, expected) => {
  const { uid } = await kit.signIn(role);
  // The signed-in uid owns the club and is also the id of the user note, so the first two rows ask
  // on behalf of the very person the note is about.
  storeClub(kit, 'lyon', { owner_uid: uid });
  const path = `${collection}/${collection === 'user_admin_notes' ? uid : 'lyon'}`;
  kit.backend.records.set(path, { admin_note: 'Litige' });
  const attempts = { get: () => getDoc(at(path)), list: () => list(collection), write: () => setDoc(at(path), {}) };
  expect(await allowed(attempts)).toEqual(expected);
});

test.each(['users', 'clubs'])('an operator puts no note on a record of %s, and may edit an older one', async name => {
  await kit.signIn('admin');
  kit.backend.records.set(`${name}/old`, { admin_note: 'Litige' });
  const change = (fields: object) => () => updateDoc(at(`${name}/old`), fields);
  const attempts = {
    create: () => setDoc(at(`${name}/new`), { admin_note: 'Litige' }),
    note: change({ admin_note: 'Réglé' }),
    tags: change({ admin_tags: ['suivi'] }),
    city: change({ city: 'Nice' }),
    remove: change({ admin_note: deleteField() }),
  };
  // An older admin_note doesn't block a change of city, and it may be removed, but not reworded.
  expect(await allowed(attempts)).toEqual(['city', 'remove']);
});
