/*
 * Tries the layer's way out and its remount around a minimal mock of the sign-in screen. The mock
 * shows its intent and dismisses on press, while animations are held so that the tests decide when
 * an exit ends.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { advance, withHeldAnimations } from '@tests/animations';
import { fakeAnimations } from '@/platform/animation.fake';
import { fakeMotionPreference } from '@/platform/motionPreference.fake';
import { AuthOverlayHost } from './AuthOverlayHost';
import type { AuthScreenProps } from './AuthScreen';

// The screen has tests of its own, with the whole application.
jest.mock('./AuthScreen', () => {
  // Required inside because Jest hoists the factory above the imports.
  const { useState } = require('react');
  const { Text } = require('react-native');
  return {
    // State keeps the first intent, so a new text appears only if the screen was remounted.
    AuthScreen: ({ initialIntent, onDismiss }: AuthScreenProps) => (
      <Text onPress={onDismiss}>{useState(initialIntent)[0]}</Text>
    ),
  };
});

withHeldAnimations();

test.each([
  ['reports its end', () => act(() => fakeAnimations.held.at(-2)?.report(true))],
  ['never reports', () => advance(1)],
])('two taps on the way out close the layer once, when its exit %s', (_, end) => {
  const onDismiss = jest.fn();
  render(<AuthOverlayHost intent="login" onDismiss={onDismiss} />);
  fireEvent.press(screen.getByText('login'));
  advance(100);
  fireEvent.press(screen.getByText('login'));
  // 100 + 179 = 279 ms, one short of the exit's 220 plus its 60 of safety. The second tap must not
  // restart that count.
  advance(179);
  expect(onDismiss).not.toHaveBeenCalled();
  end();
  expect(onDismiss).toHaveBeenCalledTimes(1);
  // Timers that are still running must not report a second time.
  advance(1000);
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test('another intent brings a fresh screen, and under reduced motion the layer closes at once', () => {
  fakeMotionPreference.set(true);
  const onDismiss = jest.fn();
  render(<AuthOverlayHost intent="login" onDismiss={onDismiss} />);
  screen.rerender(<AuthOverlayHost intent="signup" onDismiss={onDismiss} />);
  fireEvent.press(screen.getByText('signup'));
  expect(onDismiss).toHaveBeenCalledTimes(1);
});
