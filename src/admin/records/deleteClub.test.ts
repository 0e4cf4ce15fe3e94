/*
 * Checks that deleting a club also removes its notes, can be repeated, and blocks its id for good,
 * through attempts made as an operator and then as a club account.
 */
import { storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { AUTOMATIC, at } from '@tests/rules';
import { deleteDoc, serverTimestamp, setDoc } from 'firebase/firestore';
import { deleteClub } from './deleteClub';

const kit = startKit();

test('a deleted club leaves no notes, and nobody founds its id again', async () => {
  storeClub(kit, AUTOMATIC);
  kit.backend.records.set(`club_admin_notes/${AUTOMATIC}`, { admin_note: 'Doublon' });
  await kit.signIn('admin');
  // Even an operator can't delete the club alone; the marker has to be written with it.
  expect(await allowed({ withoutMarker: () => deleteDoc(at(`clubs/${AUTOMATIC}`)) })).toEqual([]);
  await deleteClub(AUTOMATIC);
  await deleteClub(AUTOMATIC); // a retry, as after a lost response
  expect([kit.storedIn('clubs'), kit.storedIn('club_admin_notes')]).toEqual([[], []]);

  const { uid } = await kit.signIn('club');
  const club = { name: 'FC Lyon', city: 'Lyon', categories: [], verified: false, sponsor_ids: [], owner_uid: uid };
  // Returns a function, so that each attempt runs only when `allowed` calls it.
  const found = (id: string) => () => setDoc(at(`clubs/${id}`), { ...club, created_at: serverTimestamp() });
  const attempts = {
    removeMarker: () => deleteDoc(at(`deleted_clubs/${AUTOMATIC}`)),
    sameId: found(AUTOMATIC),
    freshId: found(AUTOMATIC.toUpperCase()),
  };
  // Ids are case-sensitive, so the upper-case one is new. Its success shows that the club's data
  // is valid and that `sameId` fails because of the marker.
  expect(await allowed(attempts)).toEqual(['freshId']);
});
