/*
 * Checks the pitch in two ways: rendered at chosen window and layout widths, through the props of
 * its SVG elements, and as bare keyframes, sampled at shares of a cycle.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { Ellipse, LinearGradient, Stop, Svg } from '@/platform/vector';
import { ImmersiveAtmosphere } from './ImmersiveAtmosphere';
import { ImmersivePitchScene } from './ImmersivePitchScene';
import { BALL_BOB, crossing, SHADOW_BOB } from './pitchMotion';

/**
 * The width outlasts the test that sets it, so tests that depend on it set their own.
 */
const resize = (width: number) => act(() => Dimensions.set({ window: { ...Dimensions.get('window'), width } }));
const viewBox = () => screen.UNSAFE_getAllByType(Svg)[0]?.props.viewBox;

// 320 less the margin of 48 is 272, raised to the minimum of 280, and 0.12 of that is 33.6. At
// 1232 the same share would be 147.84, so the cap of 42 applies.
it.each([
  [320, '0 0 280 132', 33.6],
  [1280, '0 0 1232 132', 42],
])('fits a window of %d points', (width, box, rx) => {
  render(<ImmersivePitchScene />);
  resize(width);
  expect(viewBox()).toBe(box);
  expect(screen.UNSAFE_getByType(Ellipse).props).toMatchObject({ rx: expect.closeTo(rx), ry: expect.closeTo(15.84) });
});

it('draws no wider than its room, and keeps that width while it is hidden', () => {
  resize(1280);
  render(<ImmersivePitchScene fill />);
  // The layout of 0 stands for a hidden tab and must not replace the 960.
  for (const width of [960, 0]) fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width } } });
  expect(viewBox()).toBe('0 0 960 132');
});

it('lays the turf of its mood across the whole window', () => {
  resize(390);
  render(<ImmersiveAtmosphere mood="club" />);
  expect(viewBox()).toBe('0 0 390 156');
  const stops = screen.UNSAFE_getAllByType(Stop).map(stop => stop.props.stopColor);
  // The turf's gradient is defined first: two stops of the far green, then the near one.
  expect(stops.slice(0, 3)).toEqual(['#1A5C3A', '#1A5C3A', '#0C3320']);
});

it('never lends the paints of one pitch to another on the same page', () => {
  render(
    <>
      <ImmersivePitchScene mood="club" />
      <ImmersivePitchScene mood="coach" />
    </>,
  );
  // Three gradients in each of two pitches.
  expect(new Set(screen.UNSAFE_getAllByType(LinearGradient).map(paint => paint.props.id)).size).toBe(6);
});

/**
 * The share must fall on a pose: with 49 poses, 0.25 is number 12.
 */
const at = <Pose,>(share: number, { poses }: { poses: Pose[] }) => poses[share * (poses.length - 1)];

// A quarter of the time is an eighth of the way after easing: x is -40 + 360 / 8 = 5, and the turn
// 720 / 8 = 90.
it.each([
  [0, { x: -40, y: 10, scaleX: 0.72, turn: 0 }, 0.55],
  [0.25, { x: 5, turn: 90 }, 0.7],
  [0.5, { x: 140, y: -4, scaleX: 1.08, turn: 360 }, 1.15],
  [1, { x: 320, y: 12, scaleX: 0.78, turn: 720 }, 0.6],
])('rolls the ball, with its shadow under it, at %d of a crossing', (share, pose, shadowWidth) => {
  const { ball, shadow } = crossing(280);
  expect(at(share, ball)).toMatchObject(pose);
  expect(at(share, shadow)).toMatchObject({ x: pose.x, scaleX: expect.closeTo(shadowWidth) });
});

it('pales the shadow as the ball lifts, and ends a bob where it began', () => {
  expect([at(0.5, BALL_BOB)?.y, at(0.5, SHADOW_BOB)?.opacity]).toEqual([-8, expect.closeTo(0.22)]);
  // Different ends would make the ball jump whenever the loop restarts.
  expect(at(1, BALL_BOB)).toEqual(at(0, BALL_BOB));
});
