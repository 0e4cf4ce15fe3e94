/*
 * Walks one hook through a guest who declines, a guest who agrees and a signed-in account,
 * pressing the fake dialog's buttons in between.
 */
import { act, renderHook } from '@testing-library/react-native';
import { userOf } from '@tests/people';
import type { User } from '@/core/records/user';
import { fakeDialogs } from '@/platform/dialog.fake';
import { useRequireAuth } from './useRequireAuth';

/**
 * Jest lifts `jest.mock` above the imports and lets its factories use outer variables only when
 * their names start with `mock`.
 */
const mockSession: { profile?: User } = {};
const mockOpenAuth = jest.fn();
jest.mock('@/core/session/useAuth', () => ({ useAuth: () => mockSession }));
jest.mock('@/navigation/tabNavigation', () => ({ useTabCommands: () => ({ openAuth: mockOpenAuth }) }));

test('a guest is stopped and asked to sign in; an account passes', async () => {
  const { result, rerender } = renderHook(useRequireAuth);
  expect(result.current.requireAuth()).toBe(false);
  await act(async () => fakeDialogs.press('Annuler'));
  expect(mockOpenAuth).not.toHaveBeenCalled();

  expect(result.current.requireAuth('Connectez-vous pour postuler.')).toBe(false);
  await act(async () => fakeDialogs.press('Se connecter'));
  expect(mockOpenAuth.mock.calls).toEqual([['login']]);

  mockSession.profile = userOf('player');
  // The mocked session is a plain object, so changing it triggers no render by itself.
  rerender(undefined);
  expect(result.current.requireAuth()).toBe(true);
  // Two messages for three calls: the signed-in one opened no dialog.
  expect(fakeDialogs.shown.map(dialog => dialog.message)).toEqual([
    'Connectez-vous pour continuer.',
    'Connectez-vous pour postuler.',
  ]);
});
