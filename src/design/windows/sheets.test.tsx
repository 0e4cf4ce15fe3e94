/*
 * Checks how sheets, dialogs and shells open, close and ask to be closed, with animations held so
 * that each test decides when they advance or report their end. The windows are controlled:
 * `onClose` is a mock that changes nothing, so a test hides a window itself by rendering it again
 * with `visible` false. The last block calls the pan handlers directly and reads the resulting
 * offset from the style around the content.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { advance, lookAround, withHeldAnimations } from '@tests/animations';
import type { ReactElement } from 'react';
import { type GestureResponderEvent, Modal, PanResponder, type PanResponderGestureState, Text } from 'react-native';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { AnimatedTabContent } from '@/navigation/screens/AnimatedTabContent';
import { fakeAnimations } from '@/platform/animation.fake';
import { fakeMotionPreference } from '@/platform/motionPreference.fake';
import { AnimatedDialogShell } from './AnimatedDialogShell';
import { AnimatedModalShell } from './AnimatedModalShell';
import { ModalSheet, type ModalSheetProps } from './ModalSheet';

withHeldAnimations();

const onClose = jest.fn();
afterEach(() => {
  onClose.mockClear();
  jest.restoreAllMocks();
});

const show = (element: ReactElement) => render(element, { wrapper: LocaleProvider });
/**
 * `requestClose` is the event a Modal gets from Android's back button.
 */
const pressBack = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
/**
 * Looks for a mounted Modal, not for visible content, so a window that is still animating out
 * counts as open.
 */
const isOpen = () => screen.UNSAFE_queryByType(Modal) !== null;
const sheet = (visible: boolean, more?: Partial<ModalSheetProps>) => (
  <ModalSheet visible={visible} onClose={onClose} variant="sheet" {...more}>
    <Text>contenu</Text>
  </ModalSheet>
);
const dialog = (visible: boolean) => (
  <AnimatedDialogShell visible={visible} onClose={onClose}>
    <Text>contenu</Text>
  </AnimatedDialogShell>
);
const shell = (visible: boolean) => (
  <AnimatedModalShell visible={visible} onClose={onClose} variant="compact" closeLabel="Annuler">
    <Text>contenu</Text>
  </AnimatedModalShell>
);

// The last column is how long the Modal outlives `visible` turning false. With 230 it must still
// be there right after the rerender and gone after `advance(230)`; with 0 it must go in that same
// rerender.
it.each([
  ['a sheet', sheet, 230],
  ['a dialog', dialog, 230],
  ['a shell', shell, 0],
])('%s arrives and leaves no window behind, although nothing is reported', (_, window, goneAfter) => {
  const { rerender } = show(window(false));
  expect(isOpen()).toBe(false);
  rerender(window(true));
  expect(lookAround('contenu').opacity).toBeLessThan(1);
  advance(380);
  expect(lookAround('contenu').opacity).toBe(1);
  expect(lookAround('contenu').transform).toContainEqual({ translateY: 0 });
  rerender(window(false));
  expect(isOpen()).toBe(goneAfter > 0);
  advance(goneAfter);
  expect(isOpen()).toBe(false);
});

it.each([
  ['a sheet', sheet],
  ['a dialog', dialog],
])('%s goes when its closing ends, and a second report leaves its next showing alone', (_, window) => {
  const { rerender } = show(window(true));
  // Drops the arrival's animations, so that the first one held after the rerender is the closing.
  fakeAnimations.held = [];
  rerender(window(false));
  const [closing] = fakeAnimations.held;
  act(() => closing?.report(true));
  expect(isOpen()).toBe(false);
  rerender(window(true));
  advance(380);
  // The old closing reports again while the window is open once more. Acting on it would hide the
  // new showing.
  act(() => closing?.report(true));
  expect(screen.getByText('contenu')).toBeVisible();
});

test('a sheet asks once for each showing, and never hides itself', () => {
  const { rerender } = show(sheet(true));
  fireEvent.press(screen.getByRole('button', { name: 'Fermer' }));
  pressBack();
  advance(1000);
  // `[[]]` means one call without arguments: the back press after the button adds none, and the
  // sheet stays up until its parent hides it.
  expect([onClose.mock.calls, isOpen()]).toEqual([[[]], true]);
  rerender(sheet(false));
  rerender(sheet(true));
  pressBack();
  // One request from the first showing and one from the second, as the mock isn't cleared in
  // between.
  expect(onClose).toHaveBeenCalledTimes(2);
});

test('a shell asks for its button, its backdrop and the back button', () => {
  show(shell(true));
  // The button and the backdrop share one label, so this loop presses both; the back button makes
  // the third call.
  for (const control of screen.getAllByRole('button', { name: 'Annuler' })) fireEvent.press(control);
  pressBack();
  expect(onClose).toHaveBeenCalledTimes(3);
});

test('with reduced motion a sheet comes and goes at once', () => {
  fakeMotionPreference.set(true);
  const { rerender } = show(sheet(false));
  rerender(sheet(true));
  expect(lookAround('contenu')).toMatchObject({ opacity: 1, transform: [{ translateY: 0 }] });
  rerender(sheet(false));
  expect(isOpen()).toBe(false);
});

test('the sheet of a hidden tab does not cover the active one', () => {
  const { rerender } = show(<AnimatedTabContent activeTab="shop">{shell(true)}</AnimatedTabContent>);
  expect(isOpen()).toBe(true);
  rerender(<AnimatedTabContent activeTab="messages">{null}</AnimatedTabContent>);
  expect(isOpen()).toBe(false);
});

describe('dragging a sheet', () => {
  function showDraggable(more?: Partial<ModalSheetProps>) {
    const create = jest.spyOn(PanResponder, 'create');
    const { rerender } = show(sheet(true, more));
    // The spy still creates the real responder, and its first call holds the callbacks that
    // `finger` runs without simulating touches.
    const handlers = create.mock.calls[0]?.[0];
    type Step = `on${'MoveShouldSetPanResponder' | `PanResponder${'Move' | 'Release' | 'Terminate'}`}`;
    const finger = (step: Step, gesture: Partial<PanResponderGestureState>) => {
      let answer: unknown;
      act(() => {
        answer = handlers?.[step]?.(
          {} as GestureResponderEvent,
          { dx: 0, vy: 0, ...gesture } as PanResponderGestureState,
        );
      });
      return answer;
    };
    return { finger, rerender };
  }
  // Compares the whole transform, so any further entry in it would fail too.
  const standsAt = (translateY: number) => expect(lookAround('contenu').transform).toEqual([{ translateY }]);

  // A drag has to pass 6 points downwards and go further down than sideways: 7 is enough, 6 is
  // not, and 20 down with 30 to the left is not.
  it.each([
    [{ dy: 7 }, true, false, true],
    [{ dy: 6 }, true, false, false],
    [{ dy: -40 }, true, false, false],
    [{ dy: 20, dx: -30 }, true, false, false],
    [{ dy: 40 }, false, false, false],
    [{ dy: 40 }, true, true, false],
  ])('%j with the gesture %s and reduced motion %s is a drag: %s', (gesture, gestureClose, reduced, isDrag) => {
    fakeMotionPreference.set(reduced);
    expect(showDraggable({ gestureClose }).finger('onMoveShouldSetPanResponder', gesture)).toBe(isDrag);
  });

  // Both limits are exclusive: 96 points at speed 1.1 springs back, while 97 points or speed 1.2
  // is enough alone. A terminated gesture springs back even from 200.
  it.each([
    ['onPanResponderRelease', 96, 1.1, false],
    ['onPanResponderRelease', 97, 0, true],
    ['onPanResponderRelease', 20, 1.2, true],
    ['onPanResponderTerminate', 200, 0, false],
  ] as const)('%s at %d points and speed %d closes it: %s', (end, dy, vy, closes) => {
    const { finger, rerender } = showDraggable();
    finger('onPanResponderMove', { dy });
    standsAt(dy);
    finger(end, { dy, vy });
    advance(600);
    expect(onClose).toHaveBeenCalledTimes(closes ? 1 : 0);
    standsAt(closes ? dy : 0);

    // A dismissed sheet keeps its offset until it is shown again, so the second showing must start
    // at 0.
    rerender(sheet(false));
    rerender(sheet(true));
    standsAt(0);
  });
});
