/*
 * Renders the tab area and the shell switch, and checks which screens stay mounted, which are
 * visible and how a fade ends. The counters' state shows whether a screen was kept or made anew,
 * and fake timers bring the forced end of a transition without waiting.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Animated, Text } from 'react-native';
import type { MainTabKey, MainTabs } from '@/navigation/mainTabs';
import { fakeMotionPreference } from '@/platform/motionPreference.fake';
import { AnimatedTabContent } from './AnimatedTabContent';
import { PoleShellTransition } from './PoleShellTransition';

/**
 * Jest hoists the mock above this line and lets its factory use outer variables whose names begin
 * with `mock`. The value is read at each call, so a test can change the account.
 */
let mockUid = 'lea';
jest.mock('@/core/session/useAuth', () => ({ useAuthOptional: () => ({ profile: { uid: mockUid } }) }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
  fakeMotionPreference.reset();
});

function Counter({ name }: { name: string }) {
  const [count, setCount] = useState(0);
  return <Text onPress={() => setCount(count + 1)}>{`${name} ${count}`}</Text>;
}
const area = (tab: MainTabKey, order?: MainTabs) => (
  <AnimatedTabContent activeTab={tab} tabOrder={order}>
    <Counter name={tab} />
  </AnimatedTabContent>
);
const mounted = () => screen.getAllByText(/\d/, { includeHiddenElements: true }).map(text => text.props.children);

test('the tab before waits hidden as it was left, until a third one comes or its tab goes', () => {
  const { rerender } = render(area('home'));
  fireEvent.press(screen.getByText('home 0'));
  rerender(area('feed'));
  // Rendering the same tab again must not push out the remembered home.
  rerender(area('feed'));
  expect(screen.queryByText('home 1')).toBeNull();
  rerender(area('home'));
  expect(screen.getByText('home 1')).toBeTruthy();
  rerender(area('shop'));
  expect(mounted()).toEqual(['home 1', 'shop 0']);
  rerender(area('shop', ['shop']));
  expect(mounted()).toEqual(['shop 0']);
});

test('another account inherits no screen', () => {
  const { rerender } = render(area('home'));
  rerender(area('feed'));
  fireEvent.press(screen.getByText('feed 0'));
  mockUid = 'karim';
  // The tab is the same, so only the new uid can bring the count back to 0.
  rerender(area('feed'));
  expect(mounted()).toEqual(['feed 0']);
});

it.each([
  [false, 0.32],
  [true, 1],
])('with reduced motion %s, a new shell starts at %d and arrives although its animation is lost', (reduced, start) => {
  fakeMotionPreference.set(reduced);
  // This `timing` never calls back, so a fade that starts at 0.32 reaches 1 only through the
  // safety timer.
  jest.spyOn(Animated, 'timing').mockReturnValue({ start: jest.fn(), stop: jest.fn(), reset: jest.fn() });
  const shell = (key: string) => (
    <PoleShellTransition shellKey={key}>
      <Text>{key}</Text>
    </PoleShellTransition>
  );
  const { rerender } = render(shell('club'));
  expect(screen.root).toHaveStyle({ opacity: 1 });
  rerender(shell('president'));
  expect(screen.root).toHaveStyle({ opacity: start });
  act(() => jest.advanceTimersByTime(480));
  expect(screen.root).toHaveStyle({ opacity: 1 });
});
