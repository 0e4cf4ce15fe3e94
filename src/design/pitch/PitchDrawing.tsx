/*
 * Draws a still pitch in perspective as one SVG, in the greens of its mood. Heights derive from
 * the three lines of `pitchLines`, which `ImmersivePitchScene` also uses to place its glow, and
 * most widths are shares of `width`. Later shapes cover earlier ones: turf, stripes, shade from
 * the sides and the horizon, then the markings and boards.
 */
import { useId } from 'react';
import { Circle, Defs, Ellipse, G, Line, LinearGradient, Polygon, Rect, Stop, Svg } from '@/platform/vector';
import { type ImmersiveMood, TURF } from './moods';

const STRIPES = [0, 1, 2, 3, 4, 5];

const white = (alpha: number) => `rgba(255,255,255,${alpha})`;
/**
 * Joining turns each pair into "x,y", so two points become "50,24 230,24", the form that `points`
 * expects.
 */
const corners = (...points: [x: number, y: number][]) => points.join(' ');

/** How far down the far touch line, the middle and the near touch line lie. */
export const pitchLines = (height: number) => ({ far: 0.18 * height, middle: 0.42 * height, near: height - 6 });

interface Props {
  mood: ImmersiveMood;
  /**
   * The size of the view around the drawing. It becomes the view box, so a unit is a point only
   * while the two agree.
   */
  width: number;
  height: number;
}

/** The pitch seen from a touch line, fitted into the view around it. */
export function PitchDrawing({ mood, width, height }: Props) {
  // Gradients are found by id, and on a web page ids are shared by the whole document: two pitches
  // need different ones.
  const id = useId();
  const { far, middle, near } = pitchLines(height);
  const [farGreen, nearGreen] = TURF[mood];

  /** A trapezoid that is as far from the left side as from the right. */
  const across = (top: number, topInset: number, bottom: number, bottomInset: number) =>
    corners([topInset, top], [width - topInset, top], [width - bottomInset, bottom], [bottomInset, bottom]);
  // At a width of 280 the far edge runs from 50.4 to 229.6, and the near edge over the full width.
  const turf = across(far, 0.18 * width, near, 0);
  // The stripes fill only the part from the far line to the middle. At 280 by 132 each is 5.28
  // deep, and the last ends 36.1 from the side, just inside the turf's edge at 34.8.
  const stripe = (index: number) => {
    const depth = (middle - far) / STRIPES.length;
    const inset = 0.18 * width * (1 - (0.15 * index) / STRIPES.length);
    return across(far + index * depth, inset, far + (index + 1) * depth, inset - (8 * (index + 1)) / STRIPES.length);
  };
  // The goal line is the longer upright and the front the shorter, 64.24 against 32 at a height of
  // 132. Swapping which x is larger mirrors the area for the other goal.
  const penaltyArea = (goalLine: number, front: number) =>
    corners([goalLine, far + 10], [front, middle - 4], [front, middle + 28], [goalLine, near - 28]);
  const centre = { cx: width / 2, cy: middle + 6 };
  // Shared by both boards, which end up equally far from their sides: 0.12 to 0.2 of the width,
  // and 0.8 to 0.88.
  const board = { y: far - 2, width: 0.08 * width, height: 10, rx: 1, fill: white(0.2) };

  return (
    <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`}>
      <Defs>
        <LinearGradient id={`${id}turf`} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor={farGreen} stopOpacity={0.55} />
          <Stop offset={0.35} stopColor={farGreen} stopOpacity={0.92} />
          <Stop offset={1} stopColor={nearGreen} />
        </LinearGradient>
        <LinearGradient id={`${id}sides`} x1={0} y1={0} x2={1} y2={0}>
          <Stop offset={0} stopColor="#000000" stopOpacity={0.45} />
          <Stop offset={0.5} stopColor="#000000" stopOpacity={0} />
          <Stop offset={1} stopColor="#000000" stopOpacity={0.45} />
        </LinearGradient>
        <LinearGradient id={`${id}horizon`} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor="#000000" stopOpacity={0.55} />
          <Stop offset={1} stopColor="#000000" stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Polygon points={turf} fill={`url(#${id}turf)`} />
      {STRIPES.map(index => (
        <Polygon key={index} points={stripe(index)} fill={index % 2 ? 'rgba(0,0,0,0.08)' : white(0.05)} />
      ))}
      <Polygon points={turf} fill={`url(#${id}sides)`} />
      <Rect width={width} height={far + 8} fill={`url(#${id}horizon)`} />
      <Line x1={centre.cx} y1={far + 4} x2={centre.cx} y2={near - 4} stroke={white(0.38)} strokeWidth={1.6} />
      <Ellipse
        {...centre}
        rx={Math.min(42, 0.12 * width)}
        ry={Math.min(16, 0.12 * height)}
        fill="none"
        stroke={white(0.36)}
        strokeWidth={1.4}
      />
      <Circle {...centre} r={2.2} fill={white(0.55)} />
      <G fill="none" stroke={white(0.26)} strokeWidth={1.1}>
        <Polygon points={penaltyArea(0.22 * width, 0.3 * width)} />
        <Polygon points={penaltyArea(0.78 * width, 0.7 * width)} />
      </G>
      <Rect {...board} x={0.12 * width} />
      <Rect {...board} x={0.8 * width} />
    </Svg>
  );
}
