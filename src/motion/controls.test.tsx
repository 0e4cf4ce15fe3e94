/*
 * Checks the pressables, list items, tab label, underline, pager page and live dot by the look
 * they end up with. Fakes replace the animations, the haptics and the motion preference: a test
 * either sets `holding` to false to see the end look at once, or moves held animations on with
 * `advance`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { advance, lookAround, withHeldAnimations } from '@tests/animations';
import { Animated, Text } from 'react-native';
import { fakeAnimations } from '@/platform/animation.fake';
import { fakeHaptics } from '@/platform/haptics.fake';
import { Looping } from '@/platform/looping';
import type { Pose } from '@/platform/looping.shared';
import { fakeMotionPreference } from '@/platform/motionPreference.fake';
import { AnimatedEntrance } from './AnimatedEntrance';
import { AnimatedTabLabel } from './AnimatedTabLabel';
import { InteractiveListItem } from './InteractiveListItem';
import { ListRow } from './ListRow';
import { LivePulseDot } from './LivePulseDot';
import { PagerPage } from './PagerPage';
import { PressableScale } from './PressableScale';
import { PressableSpring } from './PressableSpring';
import { TabUnderline } from './TabUnderline';

withHeldAnimations();

const label = <Text>Réserver</Text>;

// The control's dimming multiplies the style's own opacity: 0.5 * 0.998 for `PressableSpring`, an
// unchanged 0.5 for `PressableScale`. Under reduced motion neither dimming nor scaling is left.
it.each([
  ['PressableSpring', false, PressableSpring, 0.5 * 0.998, 0.98],
  ['PressableScale', false, PressableScale, 0.5, 0.97],
  ['PressableSpring', true, PressableSpring, 0.5, 1],
])('%s with reduced motion %s keeps its own dimming under the finger', (_, reduced, Control, opacity, scale) => {
  fakeAnimations.holding = false;
  fakeMotionPreference.set(reduced);
  // Returns a copy of the vibrations played so far, so the last assertion also proves that the
  // vibration came before the handler.
  const onPress = jest.fn(() => [...fakeHaptics.played]);
  render(
    <Control haptic onPress={onPress} style={{ opacity: 0.5 }}>
      {label}
    </Control>,
  );
  fireEvent(screen.getByText('Réserver'), 'pressIn');
  expect(lookAround('Réserver')).toMatchObject({ opacity: expect.closeTo(opacity, 5), transform: [{ scale }] });
  fireEvent(screen.getByText('Réserver'), 'pressOut');
  fireEvent.press(screen.getByText('Réserver'));
  expect(lookAround('Réserver')).toMatchObject({ opacity: 0.5, transform: [{ scale: 1 }] });
  expect(onPress).toHaveLastReturnedWith(['light']);
});

test('a control that is disabled under the finger comes to rest, and neither acts nor vibrates', () => {
  fakeAnimations.holding = false;
  const onPress = jest.fn();
  const item = (disabled: boolean) => (
    <InteractiveListItem onPress={onPress} disabled={disabled}>
      {label}
    </InteractiveListItem>
  );
  const { rerender } = render(item(false));
  fireEvent(screen.getByRole('button'), 'pressIn');
  // No `pressOut` follows, so disabling alone has to bring the scale back to 1.
  rerender(item(true));
  fireEvent.press(screen.getByRole('button'));
  expect(lookAround('Réserver').transform).toEqual([{ scale: 1 }]);
  expect([onPress.mock.calls, fakeHaptics.played]).toEqual([[], []]);
});

// The last two columns are the delay in milliseconds and the starting `translateY`. The item has
// no shift, so `fromY && ...` makes its expected transform undefined.
it.each([
  ['a row', (index: number) => <ListRow index={index}>{label}</ListRow>, 160, -25],
  ['an item', (index: number) => <InteractiveListItem index={index}>{label}</InteractiveListItem>, 504, undefined],
  [
    'a card',
    (index: number) => (
      <AnimatedEntrance kind="fadeUp" index={index}>
        {label}
      </AnimatedEntrance>
    ),
    720,
    12,
  ],
])('%s in the twenty-first place waits its turn, enters once, and arrives without a report', (_, at, delay, fromY) => {
  const { rerender } = render(at(20));
  // A new index after mount must neither restart the entrance nor change its delay: one animation
  // is held, still with the delay for index 20.
  rerender(at(3));
  expect(fakeAnimations.held).toMatchObject([{ pace: { delay } }]);
  expect(lookAround('Réserver').opacity).toBe(0);
  expect(lookAround('Réserver').transform).toEqual(fromY && [{ translateY: fromY }]);
  advance(delay + 380);
  expect(screen.getByText('Réserver')).toBeVisible();
  expect(screen.queryByRole('button')).toBeNull();
});

test('with reduced motion a row is simply there, and an underline jumps', () => {
  fakeMotionPreference.set(true);
  render(<ListRow index={5}>{label}</ListRow>);
  expect(screen.getByText('Réserver')).toBeVisible();
  // Nothing advances the animations here, so an opacity of 1 can only come from a jump.
  render(<TabUnderline active={false} color="gold" />).rerender(<TabUnderline active color="gold" />);
  expect(screen.root).toHaveStyle({ opacity: 1 });
});

test('a label that is switched back and forth ends as it was last told', () => {
  const tab = (active: boolean) => <AnimatedTabLabel active={active}>Saison</AnimatedTabLabel>;
  const { rerender } = render(tab(true));
  expect(lookAround('Saison').opacity).toBe(1);
  for (const active of [false, true, false]) rerender(tab(active));
  // Reports a held animation as finished out of turn. The label must still end with the look of
  // the last `false`.
  act(() => fakeAnimations.held[1]?.report(true));
  advance(600);
  expect(lookAround('Saison')).toMatchObject({ opacity: 0.5, transform: [{ scale: 0.94 }] });
});

// The second page rests at offset 400. At 600 it is half a page away, with an opacity of 0.875; at
// 2000, four pages away, the effect stops at twice that of half a page. A width of 0 counts as 1,
// so offset 0.5 is again half a page off.
it.each([
  [400, 400, 1, 1, 0],
  [400, 600, 0.875, 0.99, 1.5],
  [400, 2000, 0.75, 0.98, 3],
  [0, 0.5, 0.875, 0.99, 1.5],
])('the second page, %d wide, scrolled to %d', (pageWidth, offset, opacity, scale, translateY) => {
  render(
    <PagerPage index={1} scrollX={new Animated.Value(offset)} pageWidth={pageWidth}>
      {label}
    </PagerPage>,
  );
  expect(lookAround('Réserver')).toMatchObject({ opacity, transform: [{ scale }, { translateY }] });
});

test('a live dot beats from full light down and back; one that is not stands still and dim', () => {
  const { rerender } = render(<LivePulseDot active />);
  const poses: Pose[] = screen.UNSAFE_getByType(Looping).props.poses;
  // The parts must fall on whole indices, or the lookup gives undefined: 33 poses, as
  // `thereAndBack` makes them, give 0, 8, 16 and 32.
  const quarters = [0, 0.25, 0.5, 1].map(part => poses[part * (poses.length - 1)]?.opacity);
  expect(quarters).toEqual([1, 0.725, 0.45, 1].map(opacity => expect.closeTo(opacity)));
  rerender(<LivePulseDot />);
  expect(screen.UNSAFE_queryByType(Looping)).toBeNull();
  expect(screen.root).toHaveStyle({ opacity: 0.35 });
});
