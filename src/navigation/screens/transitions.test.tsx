/*
 * Checks the moving parts of navigation: the tab area, panes and routes, the detail, pushed
 * screens and shells. Animations are held back, so a test moves on by advancing the time or by
 * reporting the end of a held animation itself. Each test then looks at the style around a text,
 * at the busy flag, or at which counters are still mounted and what they count.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { advance, lookAround, withHeldAnimations } from '@tests/animations';
import { type ComponentProps, type ReactNode, useLayoutEffect, useState } from 'react';
import { Dimensions, Text, View } from 'react-native';
import { DetailTransition } from '@/motion/DetailTransition';
import { KorvelMotionProvider, useKorvelMotion } from '@/motion/KorvelMotionProvider';
import { PoleShellTransition, poleShellTransitionDirection } from '@/motion/PoleShellTransition';
import type { MainTabKey, MainTabs } from '@/navigation/mainTabs';
import { fakeAnimations } from '@/platform/animation.fake';
import { fakeMotionPreference } from '@/platform/motionPreference.fake';
import { AnimatedRouteContent } from './AnimatedRouteContent';
import { AnimatedTabContent } from './AnimatedTabContent';
import { PaneTransition } from './PaneTransition';
import { PushScreenTransition } from './PushScreenTransition';

/**
 * The mock reads it at each call, so a new value counts from the next render. Jest lets a mock
 * factory use an outer variable only if its name begins with "mock".
 */
let mockUid = 'lea';
jest.mock('@/core/session/useAuth', () => ({ useAuthOptional: () => ({ profile: { uid: mockUid } }) }));

withHeldAnimations();

function Counter({ name }: { name: string }) {
  // The count is lost on unmounting, so the number in the text tells a kept screen from a fresh
  // one.
  const [count, setCount] = useState(0);
  return <Text onPress={() => setCount(count + 1)}>{`${name} ${count}`}</Text>;
}
const Busy = () => <Text>{useKorvelMotion().isPaneBusy ? 'busy' : 'calm'}</Text>;
/**
 * Lists the counters, hidden ones included, in the order in which they are rendered. Only their
 * texts hold a digit.
 */
const mounted = () => screen.queryAllByText(/\d/, { includeHiddenElements: true }).map(text => text.props.children);

const area = (tab: MainTabKey, order?: MainTabs) => (
  <AnimatedTabContent activeTab={tab} tabOrder={order}>
    <Counter name={tab} />
  </AnimatedTabContent>
);

/** Opens these tabs one after the other, and leaves no time for anything else to be rendered in between. */
function Hasty({ tabs }: { tabs: MainTabKey[] }) {
  const [at, open] = useState(0);
  // A state set in a layout effect is rendered before the screen is painted, so the tabs follow
  // without a pause. At the last index the state no longer changes, which ends the chain.
  useLayoutEffect(() => open(Math.min(at + 1, tabs.length - 1)), [at, tabs]);
  return area(tabs[at] ?? 'home');
}

describe('the tab area', () => {
  test('a second tab waits out of reach as it was left, until a third one comes or its tab goes', () => {
    const { rerender } = render(area('home'));
    fireEvent.press(screen.getByText('home 0'));
    rerender(area('feed'));
    expect(screen.queryByText('home 1')).toBeNull();
    rerender(area('home'));
    expect(screen.getByText('home 1')).toBeTruthy();
    rerender(area('shop'));
    // Home was opened first and keeps its first place in the map when it is opened again. With
    // shop there are three layers, so home goes and feed stays, although home was shown last.
    expect(mounted()).toEqual(['feed 0', 'shop 0']);
    // Feed isn't in this order and is unmounted. Shop isn't either, but the active tab is never
    // dropped.
    rerender(area('shop', ['home']));
    expect(mounted()).toEqual(['shop 0']);
  });

  test('a tab that had to go starts afresh, however soon it is opened again', () => {
    const { rerender } = render(<Hasty tabs={['home']} />);
    fireEvent.press(screen.getByText('home 0'));
    rerender(<Hasty tabs={['home', 'feed', 'shop', 'home']} />);
    // The old home counted 1. It was dropped when shop came, as the third layer, so the second
    // home is a new visit with a key of its own and counts from 0. Feed is the one that goes this
    // time.
    expect(mounted()).toEqual(['shop 0', 'home 0']);
  });

  test('the first tab is simply there; the next fades in above it, and both arrive without a report', () => {
    const { rerender } = render(area('home'));
    // Nothing has changed yet on the first render, so the layer doesn't animate and starts at full
    // opacity.
    expect(lookAround('home 0')).toMatchObject({ opacity: 1 });
    rerender(area('feed'));
    expect(lookAround('feed 0')).toMatchObject({ opacity: 0, zIndex: 2 });
    // No animation has reported its end, so it is the safety time that brings both layers to their
    // final opacity.
    advance(480);
    expect(lookAround('feed 0')).toMatchObject({ opacity: 1 });
    expect(lookAround('home 0')).toMatchObject({ opacity: 0, zIndex: 1, pointerEvents: 'none' });
  });

  test('another account inherits no screen', () => {
    const { rerender } = render(area('home'));
    rerender(area('feed'));
    fireEvent.press(screen.getByText('feed 0'));
    mockUid = 'karim';
    rerender(area('feed'));
    // The user id is the key of all the layers, so home is gone too, and feed counts from 0 again.
    expect(mounted()).toEqual(['feed 0']);
  });

  test('with reduced motion the active tab stands alone and at once, and keeps what it holds', () => {
    const { rerender } = render(area('home'));
    rerender(area('feed'));
    fireEvent.press(screen.getByText('feed 0'));
    act(() => fakeMotionPreference.set(true));
    // Reduced motion drops the hidden home, while feed keeps its layer and with it the count of 1.
    expect(mounted()).toEqual(['feed 1']);
    rerender(area('shop'));
    expect(lookAround('shop 0')).toMatchObject({ opacity: 1 });
  });
});

describe('panes', () => {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <KorvelMotionProvider>
      <Busy />
      {children}
    </KorvelMotionProvider>
  );
  const pane = (key: string, context: 'nav' | 'tab') => (
    <PaneTransition sectionKey={key} direction={-1} context={context}>
      {key}
    </PaneTransition>
  );

  it.each([
    ['nav', 400],
    ['tab', 480],
  ] as const)('in the context %s each change is busy for %d ms at most, or until the area goes', (context, limit) => {
    const { rerender } = render(pane('a', context), { wrapper });
    expect(screen.getByText('calm')).toBeTruthy();
    rerender(pane('b', context));
    advance(100);
    // The second change starts the time anew. In the context 'tab' the first one would end at 480
    // ms, but the area stays busy until 580, which is 480 after this change.
    rerender(pane('c', context));
    advance(limit - 1);
    expect(screen.getByText('busy')).toBeTruthy();
    advance(1);
    expect(screen.getByText('calm')).toBeTruthy();
    expect(lookAround('c')).toMatchObject({ opacity: 1 });

    rerender(pane('a', context));
    // The area goes in the middle of its transition, with no time advanced: unmounting alone has
    // to clear the flag.
    rerender(<View />);
    expect(screen.getByText('calm')).toBeTruthy();
  });

  it.each(['nav', 'tab'] as const)('with reduced motion, a pane of the context %s is there at once', context => {
    fakeMotionPreference.set(true);
    render(pane('a', context), { wrapper }).rerender(pane('b', context));
    expect(lookAround('b')).toMatchObject({ opacity: 1 });
    expect(screen.getByText('calm')).toBeTruthy();
  });

  test('a slide ignores the reports of the one before it, and arrives at once when it is cut short', () => {
    const { rerender } = render(pane('a', 'nav'), { wrapper });
    rerender(pane('b', 'nav'));
    // Takes the moves of b out of the list, so that those of c are the only ones held afterwards.
    const overtaken = fakeAnimations.held.splice(0);
    rerender(pane('c', 'nav'));
    for (const move of overtaken) act(() => move.report(true));
    // The late reports changed nothing, and c is still where it started: direction -1 times a
    // shift of 36.
    expect(lookAround('c')).toMatchObject({ opacity: 0.32, transform: [{ translateX: -36 }] });
    // False reports an animation that was cut short. The pane must then jump to its end and not
    // stop halfway.
    act(() => fakeAnimations.held.at(-1)?.report(false));
    expect(lookAround('c')).toMatchObject({ opacity: 1, transform: [{ translateX: 0 }] });
    expect(screen.getByText('calm')).toBeTruthy();
  });

  test('routes come from the side of their order, and one outside the order leaves the last position', () => {
    const route = (key: string) => (
      <AnimatedRouteContent routeKey={key} routeOrder={['a', 'b', 'c']}>
        <Text>route</Text>
      </AnimatedRouteContent>
    );
    const { rerender } = render(route('b'));
    // Starting from b at position 1, z has the position -1 and comes from the left, but 1 stays
    // the last position. So a, at 0, comes from the left as well, and c, at 2, from the right. Had
    // z been remembered, a would have come from the right.
    const starts = ['z', 'a', 'c'].map(key => {
      rerender(route(key));
      return lookAround('route').transform;
    });
    expect(starts).toEqual([-36, -36, 36].map(translateX => [{ translateX }]));
  });

  test('a detail stands back while it is not active', () => {
    const { rerender } = render(<DetailTransition active={false}>fiche</DetailTransition>);
    expect(lookAround('fiche')).toMatchObject({ opacity: 0.55, transform: [{ translateX: 28 }, { scale: 0.985 }] });
    rerender(<DetailTransition active>fiche</DetailTransition>);
    advance(600);
    expect(lookAround('fiche')).toMatchObject({ opacity: 1, transform: [{ translateX: 0 }, { scale: 1 }] });
  });
});

describe('a pushed screen', () => {
  const push = (active: boolean, more?: Partial<ComponentProps<typeof PushScreenTransition>>) => (
    <PushScreenTransition active={active} {...more}>
      <Counter name="match" />
    </PushScreenTransition>
  );

  test('comes from the right, and arrives without a report', () => {
    render(push(false)).rerender(push(true));
    // The same share of the window as in the component, so the test doesn't depend on the width of
    // the fake device.
    const translateX = 0.35 * Dimensions.get('window').width;
    expect(lookAround('match 0')).toMatchObject({ opacity: 0, transform: [{ translateX }, { scale: 0.985 }] });
    advance(440);
    expect(lookAround('match 0')).toMatchObject({ opacity: 1, transform: [{ translateX: 0 }, { scale: 1 }] });
  });

  // The first case shows that `directExitMs` means nothing without `directExit`: the exit takes
  // the 240 ms of 'push'. The last three show the limits of 140 and 260.
  it.each([
    [{ directExitMs: 100 }, 240],
    [{ variant: 'fade' }, 200],
    [{ directExit: true, directExitMs: 100 }, 140],
    [{ directExit: true, directExitMs: 220 }, 220],
    [{ directExit: true, directExitMs: 500 }, 260],
  ] as const)('with %j lets touches through for %d ms and the margin, and then is gone', (more, exitMs) => {
    render(push(true, more)).rerender(push(false, more));
    // The margin is 120 ms: one millisecond before its end the screen is still mounted but takes
    // no touches, and with the next it is gone.
    advance(exitMs + 119);
    expect(lookAround('match 0')).toMatchObject({ pointerEvents: 'none' });
    advance(1);
    expect(mounted()).toEqual([]);
  });

  test('that is wanted again while it leaves stays as it was, whatever its exit reports', () => {
    const { rerender } = render(push(true));
    fireEvent.press(screen.getByText('match 0'));
    // Only the moves of the exit should be in the list when it is taken below.
    fakeAnimations.held = [];
    rerender(push(false));
    const exit = fakeAnimations.held.splice(0);
    rerender(push(true));
    // The exit claims to have finished after the screen was wanted again. If that report still
    // counted, the screen would be unmounted and its count of 1 lost.
    for (const move of exit) act(() => move.report(true));
    advance(1000);
    expect(screen.getByText('match 1')).toBeVisible();
  });

  // No time is advanced here, so both ways have to be complete within the render itself.
  test('comes and goes at once with reduced motion', () => {
    fakeMotionPreference.set(true);
    const { rerender } = render(push(false));
    rerender(push(true));
    expect(screen.getByText('match 0')).toBeVisible();
    rerender(push(false));
    expect(mounted()).toEqual([]);
  });
});

it.each([
  [false, 0.32],
  [true, 1],
])('with reduced motion %s, a new shell starts at %d and arrives although its animation is lost', (reduced, start) => {
  fakeMotionPreference.set(reduced);
  const shell = (key: string) => <PoleShellTransition shellKey={key}>{key}</PoleShellTransition>;
  const { rerender } = render(shell('club'));
  expect(lookAround('club')).toMatchObject({ opacity: 1 });
  rerender(shell('president'));
  expect(lookAround('president')).toMatchObject({ opacity: start });
  // Nothing reports the end of the animation, so time alone must bring the shell to full opacity.
  advance(480);
  expect(lookAround('president')).toMatchObject({ opacity: 1 });
});

// A shell that stays the same gives 1, like a step forward.
it.each([
  ['club', 'club', 1],
  ['club', 'president', 1],
  ['club', 'supporter', 1],
  ['supporter', 'parent', -1],
  ['club', 'parent', -1],
])('from the shell %s to %s the direction is %d', (from, to, direction) => {
  expect(poleShellTransitionDirection(from, to)).toBe(direction);
});
