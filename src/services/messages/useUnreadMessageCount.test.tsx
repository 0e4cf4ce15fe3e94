/*
 * Runs the unread count's hook against the test kit's backend, with only the session's profile
 * mocked. Threads go straight into the records, so a new count must arrive through the hook's
 * listener or its refresh. Each test signs in before it renders, since the hook follows the uid of
 * the mocked profile.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { type Person, startKit } from '@tests/kit';
import { useUnreadMessageCount } from './useUnreadMessageCount';

const kit = startKit();
/**
 * Jest lifts the mock above this line and lets its factory use an outer variable only if the name
 * starts with "mock". It is read at each render.
 */
let mockProfile: Person | undefined;
jest.mock('@/core/session/useAuth', () => ({ useAuth: () => ({ profile: mockProfile }) }));
afterEach(() => jest.restoreAllMocks());

const storeThread = (id: string, { uid }: Person, isUnread: boolean) =>
  kit.backend.records.set(`message_threads/${id}`, {
    participant_ids: [uid, 'other'],
    last_message: 'Salut',
    unread_by: [isUnread ? uid : 'other'],
    updated_at: new Date(),
  });

test('the count follows the conversations, outlasts a failed refresh, and goes with its account', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const me = await kit.signIn('player');
  mockProfile = me;
  storeThread('first', me, true);
  storeThread('second', me, false);
  const { result, rerender } = renderHook(useUnreadMessageCount);
  await waitFor(() => expect(result.current.count).toBe(1));
  // The same id replaces the stored thread, so the count goes from 1 to 2 by a change, not by an
  // addition.
  storeThread('second', me, true);
  await waitFor(() => expect(result.current.count).toBe(2));

  await kit.goOffline();
  await act(() => result.current.refresh());
  expect(result.current.count).toBe(2);

  // A plain variable triggers no render, hence the rerender. The 0 is expected at once, without
  // waiting.
  mockProfile = { uid: 'next', email: 'next@korvel.test' };
  rerender(undefined);
  expect(result.current.count).toBe(0);
});

test('a refresh takes up a listener that was lost', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const me = await kit.signIn('player');
  mockProfile = me;
  kit.refuseQuery('message_threads');
  const { result } = renderHook(useUnreadMessageCount);
  // The listener must have failed before the repair, or the refresh would have nothing to take up.
  await waitFor(() => expect(warn).toHaveBeenCalledWith('[messagesService] subscribeThreads:', expect.anything()));
  kit.repair();
  await act(() => result.current.refresh());
  // Stored after the refresh has ended, so only a live listener can bring it.
  storeThread('first', me, true);
  await waitFor(() => expect(result.current.count).toBe(1));
});
