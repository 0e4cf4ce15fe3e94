/*
 * Runs `deleteUserFull` in a kit without server functions and pins down two outcomes: the records
 * go even though the login stays, and a failure of another kind leaves them in place.
 */
import { startKit } from '@tests/kit';
import { adminService } from './adminService';

// A project on which no server function is deployed.
const kit = startKit({ functions: {} });

test('without the server function, only the records are deleted', async () => {
  const { uid } = await kit.person('coach');
  // Firestore doesn't delete subcollections along with their parent, so a document below the
  // account is checked too.
  kit.backend.records.set(`users/${uid}/documents/d1`, { type: 'diploma' });
  await kit.signIn('admin');
  expect(await adminService.deleteUserFull(uid)).toEqual({ authDeleted: false });
  for (const path of [`users/${uid}`, `users/${uid}/documents/d1`, `user_cards/${uid}`])
    expect([path, kit.backend.records.get(path)]).toEqual([path, undefined]);
});

test('whatever else fails deletes nothing', async () => {
  const { uid } = await kit.person('coach');
  await kit.signIn('admin');
  await kit.goOffline();
  await expect(adminService.deleteUserFull(uid)).rejects.toThrow('indisponible');
  // Being offline must not pass for a missing function, or the records would go.
  expect(kit.backend.records.get(`users/${uid}`)).toBeDefined();
});
