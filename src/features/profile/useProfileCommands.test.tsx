/*
 * Checks that two quick changes of jersey number end with the second one in the record, against
 * the test kit's backend.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { userFromFirestore } from '@/core/records/user';
import { useProfileCommands } from './useProfileCommands';

const kit = startKit();

test('a jersey number corrected while the first one is being saved is the one that stays', async () => {
  const { uid } = await kit.signIn('player', { profile: { jersey_number: 10 } });
  const account = () => kit.backend.records.get(`users/${uid}`);
  const profile = userFromFirestore(uid, account() ?? {});
  let reloads = 0;
  const { result } = renderHook(() => useProfileCommands(profile, async () => void reloads++));
  const type = (number: number) => act(async () => void result.current.handleJerseyNumberChange(number));
  // The profile given to the hook is never refreshed and still says 10. Typing 10 after 8 is
  // therefore saved only because the handler compares it with the value on show, now 8.
  await type(8);
  await type(10);
  // Each save reloads once after its write, so two reloads mean that both writes are done.
  await waitFor(() => expect(reloads).toBe(2));
  expect(account()).toMatchObject({ profile: { jersey_number: 10 } });
});
