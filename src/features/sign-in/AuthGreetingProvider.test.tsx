/*
 * Checks with hand-moved timers how long a greeting is waited for, what it shows, which haptic it
 * plays and what ends it. Each test renders the provider and asks for greetings through
 * playAuthGreeting, as the session would.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withHeldAnimations } from '@tests/animations';
import { playAuthGreeting } from '@/core/session/greeting';
import { fakeHaptics } from '@/platform/haptics.fake';
import { fakeMotionPreference } from '@/platform/motionPreference.fake';
import { AuthGreetingProvider } from './AuthGreetingProvider';

withHeldAnimations();

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function greet(kind: string) {
  const ended = jest.fn();
  // The promise is voided, so act returns while the greeting still plays.
  await act(async () => void playAuthGreeting(kind, 'Léa').then(ended));
  return ended;
}

test.each([
  ['goodbye', false, 'Au revoir', 'light', 1980],
  ['hello', false, 'Bienvenue dans cette nouvelle expérience', 'success', 1980],
  ['goodbye', true, 'Au revoir', 'light', 370],
])('"%s" (reduced motion: %s) is waited for, and ends without a report', async (kind, reduced, text, felt, ms) => {
  fakeMotionPreference.set(reduced);
  render(<AuthGreetingProvider />);
  const ended = await greet(kind);
  // One millisecond before the end the text is still up and nothing has ended; the next one ends
  // it.
  await pass(ms - 1);
  screen.getByText(text);
  expect([ended.mock.calls.length, fakeHaptics.played]).toEqual([0, [felt]]);
  await pass(1);
  expect(ended).toHaveBeenCalled();
  expect(screen.queryByText(text)).toBeNull();
});

test('a later greeting plays from its start, and the back button ends it early', async () => {
  render(<AuthGreetingProvider />);
  await greet('welcome');
  await pass(1500);
  const ended = await greet('goodbye');
  // After this, 3000 ms have passed since the first greeting, more than the 1980 of one, but only
  // 1500 since the second.
  await pass(1500);
  expect(ended).not.toHaveBeenCalled();
  await act(async () => fireEvent(screen.getByText('Au revoir'), 'requestClose'));
  expect(ended).toHaveBeenCalled();
});
