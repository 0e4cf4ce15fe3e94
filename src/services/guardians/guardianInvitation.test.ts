/*
 * Takes one minor's account through the stored promise: no promise yet, a promise whose invitation
 * fails offline, then two further calls once online. The outbox shows which guardians were written
 * to.
 */
import { startKit } from '@tests/kit';
import { usersService } from '@/core/accounts/usersService';
import { keepGuardianPromise, promiseGuardianInvitation } from './guardianInvitation';

const kit = startKit();
const invited = () => kit.backend.outbox.list().map(({ to }) => to);

test('a guardian whose invitation failed is invited at the next start, and only once', async () => {
  const { uid } = await kit.signIn('player', {
    parental_settings: { is_minor: true, guardian_email: 'anne@korvel.test', guardian_name: 'Anne' },
  });
  const child = await usersService.getById(uid);
  if (!child) throw new Error('No record');
  await keepGuardianPromise(child);
  expect(invited()).toEqual([]); // nothing was promised on this device

  await promiseGuardianInvitation();
  await kit.goOffline();
  // The failure has to reach the caller with the promise still stored, or the later start would
  // find nothing to keep.
  await expect(keepGuardianPromise(child)).rejects.toThrow();
  await kit.goOnline();
  await keepGuardianPromise(child);
  await keepGuardianPromise(child);
  expect(invited()).toEqual(['anne@korvel.test']);
});
