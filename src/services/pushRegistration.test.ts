/*
 * Checks which push token an account's record holds after registrations and sign-outs, alone or
 * overlapping. Each test arranges the fake device, the notifications or the backend, calls one or
 * both functions, and then looks at the stored token, the prompts shown or the calls made.
 * Failures have to stay inside those functions: they may log a warning, but never reject.
 */
import { startKit } from '@tests/kit';
import { profileService } from '@/core/accounts/profileService';
import { fakeDevice } from '@/platform/device.fake';
import { clearPushTokenIfPossible, registerPushTokenIfPossible } from './pushRegistration';

const kit = startKit();
/**
 * Turns null into undefined, so a token field that was emptied and one that was never there
 * compare alike.
 */
const storedToken = (uid: string) => kit.backend.records.get(`users/${uid}`)?.fcm_token ?? undefined;

afterEach(() => jest.restoreAllMocks());

test('the device that registered last gets the pushes', async () => {
  const { uid } = await kit.signIn('player', { fcm_token: 'older-phone' });
  await registerPushTokenIfPossible(uid);
  expect(storedToken(uid)).toBe('push-token');
  expect(kit.notifications.shownWhileOpen).toBe(true);
});

// The last two columns count permission prompts and `[push]` warnings. An unsuitable device is
// turned away before the prompt and a refusal ends quietly; only the last two rows reach the
// catch, which warns.
test.each([
  ['in an emulator', () => Object.assign(fakeDevice, { physical: false }), 0, 0],
  ['in the development client', () => Object.assign(fakeDevice, { developmentClient: true }), 0, 0],
  ['when the person refuses', () => Object.assign(kit.notifications, { permission: 'refused' }), 1, 0],
  ['when the push service fails', () => Object.assign(kit.notifications, { pushToken: undefined }), 1, 1],
  ['when the write is refused', () => kit.failWrite('users'), 1, 1],
])('%s the stored token stays and nothing fails', async (_name, arrange, questions, warnings) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { uid } = await kit.signIn('player', { fcm_token: 'older-phone' });
  // Comes after the sign-in, so that the fault meets the registration alone.
  arrange();
  await registerPushTokenIfPossible(uid);
  expect(storedToken(uid)).toBe('older-phone');
  expect(kit.notifications.asked).toBe(questions);
  expect(warn.mock.calls.filter(([text]) => String(text).startsWith('[push]'))).toHaveLength(warnings);
  warn.mockRestore();
});

// This device's token is `push-token`, so only that one may be removed.
test.each([
  ['push-token', undefined],
  ['other-phone', 'other-phone'],
])('signing out with %s stored leaves %s, and asks nothing', async (fcm_token, left) => {
  const { uid } = await kit.signIn('player', { fcm_token });
  await clearPushTokenIfPossible(uid);
  expect(storedToken(uid)).toBe(left);
  expect(kit.notifications.asked).toBe(0);
});

test('signing out goes on when the backend never answers', async () => {
  jest.useFakeTimers();
  const clear = jest.spyOn(profileService, 'clearFcmToken').mockReturnValue(new Promise(() => undefined));
  const ended = jest.fn();
  // Not awaited: under fake timers the time limit passes only when the next line moves the clock.
  void clearPushTokenIfPossible('lea').then(ended);
  await jest.advanceTimersByTimeAsync(3000);
  jest.useRealTimers();
  // Shows that the wait was really for the removal, and that sign-out didn't end early on some
  // other path.
  expect(clear).toHaveBeenCalled();
  expect(ended).toHaveBeenCalled();
});

test('a registration that a sign-out overtakes leaves no token, and the next sign-in registers again', async () => {
  const { uid } = await kit.signIn('player');
  // The registration pauses at its first await, and the sign-out marks the user as leaving before
  // it resumes. It then finds that mark and writes nothing. The next registration takes the mark
  // away again.
  await Promise.all([registerPushTokenIfPossible(uid), clearPushTokenIfPossible(uid)]);
  expect(storedToken(uid)).toBeUndefined();
  await registerPushTokenIfPossible(uid);
  expect(storedToken(uid)).toBe('push-token');
});

test('a registration writes nothing once somebody else is signed in', async () => {
  const write = jest.spyOn(profileService, 'updateFcmToken');
  const { uid } = await kit.signIn('player');
  // Replaces the session, so the uid passed below is no longer the signed-in one.
  await kit.signIn('coach');
  await registerPushTokenIfPossible(uid);
  expect(write).not.toHaveBeenCalled();
});
