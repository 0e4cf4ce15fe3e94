/*
 * Tries the sign-up door under a configuration whose registration flag is chosen by each case. The
 * two tables combine that flag with the administrator mode, once for the starting state and once
 * for a newcomer who is turned away. The test between them follows one newcomer through opening,
 * closing and opening again.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { DEFAULT_PLATFORM_CONFIG } from '@/core/config/platformConfig';
import { PlatformConfigContext } from '@/core/config/usePlatformConfig';
import type { AuthIntent } from '@/navigation/tabNavigation';
import { useSignupDoor } from './useSignupDoor';

function doorOf(intent: AuthIntent, isAdminMode: boolean, registration_open: boolean) {
  // The spread comes first, so registration_open replaces the default while the other flags keep
  // theirs.
  const feature_flags = { ...DEFAULT_PLATFORM_CONFIG.feature_flags, registration_open };
  const value = { loading: false, config: { ...DEFAULT_PLATFORM_CONFIG, feature_flags } };
  const wrapper = (props: PropsWithChildren) => <PlatformConfigContext value={value} {...props} />;
  const setMessage = jest.fn();
  const { result } = renderHook(() => useSignupDoor(intent, isAdminMode, { setMessage, clearErrors() {} }), {
    wrapper,
  });
  // The door is the result holder, so read door.current again after each act. A copy taken earlier
  // would show an old state.
  return { door: result, setMessage };
}

test.each([
  [false, true, { mode: 'signupTeaser', isOpen: true }],
  [false, false, { mode: 'login', isOpen: false }],
  [true, true, { mode: 'login', isOpen: false }],
])('asked to sign up (administrator: %s, registration open: %s), it starts as %j', (isAdmin, isOpen, start) => {
  expect(doorOf('signup', isAdmin, isOpen).door.current).toMatchObject(start);
});

const LEA = { email: 'lea@korvel.test', displayName: 'Léa' };

test('a Google account without a record is handed to the sign-up, and forgotten when that closes', () => {
  const { door } = doorOf('login', false, true);
  act(() => door.current.openSignupFor(LEA));
  expect(door.current).toMatchObject({ isOpen: true, newcomer: LEA });
  act(() => door.current.backToLogin());
  // Opened without a newcomer this time, so Léa's details must not come back.
  act(() => door.current.openSignup());
  expect([door.current.isOpen, door.current.newcomer]).toEqual([true, undefined]);
});

test.each([
  [true, true, 'Accès administrateur non autorisé pour ce compte.'],
  [false, false, 'Les créations de compte sont temporairement fermées.'],
])('it is told why not (administrator: %s, registration open: %s)', (isAdmin, isOpen, text) => {
  const { door, setMessage } = doorOf('login', isAdmin, isOpen);
  act(() => door.current.openSignupFor(LEA));
  // A refusal leaves the door as it was and speaks only through setMessage.
  expect(door.current).toMatchObject({ mode: 'login', isOpen: false });
  expect(setMessage).toHaveBeenCalledWith(expect.stringContaining(text));
});
