/*
 * Runs the phone's version of the loop with a mocked `Animated.loop` and fake timers, so it checks
 * when the loop starts and resets, not what moves on the screen.
 */
import { render } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { AT_REST } from './looping.shared';
import { Looping } from './looping.tsx';

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('on a phone starts once after its delay, goes on with other poses, and ends with its view', () => {
  jest.useFakeTimers();
  const loop = { start: jest.fn(), stop: jest.fn(), reset: jest.fn() };
  jest.spyOn(Animated, 'loop').mockReturnValue(loop);
  const rolling = (x: number) => <Looping poses={[AT_REST, { ...AT_REST, x }]} duration={4800} delay={300} />;

  const view = render(rolling(320));
  jest.advanceTimersByTime(299);
  expect(loop.start).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  view.rerender(rolling(640));
  jest.advanceTimersByTime(10_000);
  // Each render passes a new array of poses, but the effect depends only on the duration and
  // delay, which stay the same. Restarting it for new poses would add a second start and a reset
  // here.
  expect([loop.start.mock.calls.length, loop.reset.mock.calls.length]).toEqual([1, 0]);

  view.unmount();
  expect(loop.reset).toHaveBeenCalled();
});
