/*
 * Tests the sign-in controls through what a person can find: buttons by role and name, fields by
 * label, and styles around a text. Time moves only where a test calls `advance`, which lets the
 * checks stand one millisecond either side of a change.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { advance, lookAround, withHeldAnimations } from '@tests/animations';
import { Text } from 'react-native';
import { fakeAnimations } from '@/platform/animation.fake';
import { AuthButton } from './AuthButton';
import { AuthEnter } from './AuthEnter';
import { AuthInput } from './AuthInput';
import { AuthModeSwitch } from './AuthModeSwitch';
import { AuthPrimaryButton } from './AuthPrimaryButton';
import { AuthProgress } from './AuthProgress';
import { AuthTextField } from './AuthTextField';

withHeldAnimations();

const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

// The throwing press is itself the one call counted. The second tap falls in the same frame and is
// dropped; 20 ms later, past a frame at 60 Hz, a tap gets through again.
test('taps within one frame count once, and a press that throws frees the button', () => {
  const onPress = jest.fn().mockImplementationOnce(() => {
    throw new Error('Ballon crevé');
  });
  render(<AuthButton label="Envoyer" onPress={onPress} />);
  expect(() => tap('Envoyer')).toThrow();
  tap('Envoyer');
  expect(onPress).toHaveBeenCalledTimes(1);
  advance(20);
  tap('Envoyer');
  expect(onPress).toHaveBeenCalledTimes(2);
});

// Finding the button by name also proves that it keeps its name while a spinner replaces the
// label.
test.each([AuthButton, AuthPrimaryButton])('%p takes no press while it is loading', Button => {
  const onPress = jest.fn();
  render(<Button label="Envoyer" loading onPress={onPress} />);
  tap('Envoyer');
  expect(onPress).not.toHaveBeenCalled();
});

test.each([AuthInput, AuthTextField])('%p shows a password only when the person asks', Field => {
  // A function, so that each check reads the props of the latest render.
  const isMasked = () => screen.getByLabelText('Secret').props.secureTextEntry;
  render(<Field label="Secret" secureToggle />);
  expect(isMasked()).toBe(true);
  tap('Afficher le mot de passe');
  expect(isMasked()).toBe(false);
  screen.getByRole('button', { name: 'Masquer le mot de passe' });

  // The same field, last left showing its text, has to mask it again and lose its button.
  screen.rerender(<Field label="Secret" secureTextEntry />);
  expect([isMasked(), screen.queryByRole('button')]).toEqual([true, null]);
});

// The columns are the index and total passed in, then the position and total expected: a total of
// 0 gives one bar, and an index beyond either end stops at that end.
test.each([
  [0, 0, 1, 1],
  [5, 3, 3, 3],
  [-2, 3, 1, 3],
])('step %i of %i stands at %i of %i', (stepIndex, stepTotal, now, max) => {
  render(<AuthProgress stepIndex={stepIndex} stepTotal={stepTotal} />);
  expect(screen.getByRole('progressbar', { value: { now, max } }).children).toHaveLength(max);
});

test('a delayed entrance waits, and comes to rest though nothing reports', () => {
  render(
    <AuthEnter delayMs={300}>
      <Text>Marque</Text>
    </AuthEnter>,
  );
  // One millisecond before the delay ends, no animation has started, yet the content already has
  // its faint starting look.
  advance(299);
  expect([fakeAnimations.held.length, lookAround('Marque').opacity]).toEqual([0, 0.32]);
  // Now at 720 ms: the delay of 300 and 420 more, after which the content rests without any
  // animation having reported its end.
  advance(421);
  expect(lookAround('Marque')).toMatchObject({ opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }] });
});

test('of two quick switches of mode, the later brings the content to rest', () => {
  const inMode = (mode: string) => (
    <AuthModeSwitch modeKey={mode}>
      <Text>Page</Text>
    </AuthModeSwitch>
  );
  render(inMode('login'));
  screen.rerender(inMode('signupTeaser'));
  advance(300);
  screen.rerender(inMode('login'));
  // Counted from the second switch. Had the first one's wait still been running, it would have
  // ended 120 ms after this switch, at 420 ms from its own start.
  advance(419);
  expect(lookAround('Page')).toMatchObject({ opacity: 0.32, transform: [{ translateY: 6 }] });
  advance(1);
  expect(lookAround('Page')).toMatchObject({ opacity: 1, transform: [{ translateY: 0 }] });
});
