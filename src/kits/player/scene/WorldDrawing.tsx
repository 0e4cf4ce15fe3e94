/*
 * Draws the still backdrop of a player scene as one vector picture, painted from back to front:
 * sky, glow, stand, crowd, pitch, mown bands, light beams, pitch lines and then the extras of the
 * scene kind. Shapes are placed as shares of the width and height, and `pointsIn` turns such
 * shares into the text that polygons and paths take. `HORIZON` ties the parts together: the stand
 * ends there, while the pitch, its bands and its lines start there. A later shape covers an
 * earlier one, so the order of the elements matters.
 */
import { memo, useId } from 'react';
import {
  Circle,
  Defs,
  Ellipse,
  G,
  Line,
  LinearGradient,
  Path,
  Polygon,
  RadialGradient,
  Rect,
  Stop,
  Svg,
} from '@/platform/vector';
import { JOUEUR_SITE } from '../look/joueurTokens';
import type { JoueurSceneKind } from './sceneKinds';

/**
 * Also the size of the view box, so plain numbers such as radii and stroke widths are in the same
 * units.
 */
interface Size {
  width: number;
  height: number;
}

/**
 * Strings and numbers only, so `memo` can compare them by value and skip a redraw when the parent
 * renders again with equal props.
 */
interface Props extends Size {
  kind: JoueurSceneKind;
  sky: string;
  pitch: string;
  dark: string;
  accent: string;
  accentBright: string;
}

/**
 * Both run from 0 to 1, from the left and from the top, so a larger y is lower in the picture.
 */
type Point = readonly [x: number, y: number];

/** Shares of the drawing, as the format writes points. */
const pointsIn =
  ({ width, height }: Size) =>
  (...points: Point[]) =>
    points.map(([x, y]) => `${x * width},${y * height}`).join(' ');

/**
 * Indexes of the bands, far to near. The length also sets how finely `depthOf` cuts the pitch, so
 * adding an entry makes all the bands thinner.
 */
const MOWN = [0, 1, 2, 3, 4];
/** The far touch line; the near one is the bottom edge. */
const HORIZON = 0.42;

/** Bands that widen towards the viewer. */
const depthOf = (index: number) => HORIZON + (1 - HORIZON) * (index / MOWN.length) ** 1.6;
/**
 * How far the side of the pitch lies from the drawing's edge at a given depth: 0.08 at the horizon
 * and 0 at the bottom. These are the corners of `field`, so both 0.08s must change together or the
 * bands leave the pitch.
 */
const insetOf = (depth: number) => (0.08 * (1 - depth)) / (1 - HORIZON);

/**
 * Scattered without randomness, so each render gives the same crowd. 37 and 94 share no factor, so
 * the 56 x values all differ and can serve as keys. Index 3 gives 111 % 94 = 17, so x is 0.2, in
 * the first of three rows.
 */
const CROWD = Array.from(
  { length: 56 },
  (_, index): Point => [0.03 + ((index * 37) % 94) / 100, 0.315 + (index % 3) * 0.03],
);

/**
 * The x values double as keys, so they must differ. The sizes alternate between 4 and 6 units and
 * do not grow with the drawing.
 */
const SPARKS = [0.18, 0.32, 0.5, 0.68, 0.82].map((x, index) => ({
  x,
  y: [0.16, 0.21, 0.26][index % 3] ?? 0.16,
  r: index % 2 ? 6 : 4,
}));
const SPEED_LINES = [0.12, 0.26, 0.4, 0.54, 0.68, 0.82];
/**
 * Each lamp is drawn 0.03 to the left of its x, at 0.65, 0.75 and 0.85, which centres the three in
 * a panel running from 0.58 to 0.92. The colours are the keys, so no two may be equal.
 */
const LAMPS = [
  [0.68, JOUEUR_SITE.ok],
  [0.78, JOUEUR_SITE.warn],
  [0.88, JOUEUR_SITE.live],
] as const;
/**
 * 19 leaves 1 when divided by 6, so the remainder equals the index and the heights climb from 0.1
 * to 0.275 in steps of 0.035.
 */
const BARS = [0.16, 0.3, 0.44, 0.58, 0.72, 0.86].map((x, index) => ({ x, tall: 0.1 + 0.035 * ((19 * index) % 6) }));
const GRAPH: Point[] = [
  [0.12, 0.3],
  [0.28, 0.22],
  [0.42, 0.26],
  [0.58, 0.14],
  [0.74, 0.2],
  [0.9, 0.12],
];

/**
 * Drawn last, on top of the stadium. Two kinds have a branch of their own, and whatever is left
 * falls through to the bars and graph.
 */
function Extras({ kind, width, height, accent, accentBright }: Omit<Props, 'sky' | 'pitch' | 'dark'>) {
  const at = pointsIn({ width, height });
  // An arc over the sky with stars below it. Each star starts at its top tip, 2r above its centre,
  // and goes round in relative steps, so it measures 4r from tip to tip: 16 units for r = 4.
  if (kind === 'pitch_playful')
    return (
      <>
        <Path
          d={`M${at([0.12, 0.28])}Q${at([0.5, 0.05])} ${at([0.88, 0.3])}`}
          fill="none"
          stroke={JOUEUR_SITE.xp}
          strokeWidth={3}
          strokeLinecap="round"
          strokeDasharray="6 8"
          opacity={0.45}
        />
        {SPARKS.map(({ x, y, r }, index) => (
          <Path
            key={x}
            // A star with four points.
            d={`M${x * width} ${y * height - 2 * r}l${0.5 * r} ${1.5 * r} ${1.5 * r} ${0.5 * r} ${-1.5 * r} ${0.5 * r} ${-0.5 * r} ${1.5 * r} ${-0.5 * r} ${-1.5 * r} ${-1.5 * r} ${-0.5 * r} ${1.5 * r} ${-0.5 * r}Z`}
            fill={index % 2 ? accentBright : JOUEUR_SITE.xp}
            opacity={0.85}
          />
        ))}
      </>
    );
  // Slanted lines, each leaning 0.04 of the width to the right, go in first so that the lamp panel
  // covers those behind it.
  if (kind === 'pitch_dynamic')
    return (
      <>
        {SPEED_LINES.map((x, index) => (
          <Line
            key={x}
            x1={x * width}
            y1={0.1 * height}
            x2={(x + 0.04) * width}
            y2={0.38 * height}
            stroke={accent}
            strokeWidth={2}
            opacity={0.25 + 0.1 * (index % 3)}
          />
        ))}
        <Rect
          x={0.58 * width}
          y={0.1 * height}
          width={0.34 * width}
          height={0.24 * height}
          rx={6}
          fill="rgba(0,0,0,0.45)"
          stroke={accentBright}
          strokeWidth={2}
        />
        {LAMPS.map(([x, colour]) => (
          <G key={colour} fill={colour}>
            <Circle cx={(x - 0.03) * width} cy={0.22 * height} r={10} opacity={0.25} />
            <Circle cx={(x - 0.03) * width} cy={0.22 * height} r={6} />
          </G>
        ))}
      </>
    );
  // The bars all stand on 0.38 of the height, just above the horizon, so a taller one starts
  // higher up. The graph reuses the polygon text: turning each space into an `L` makes "a,b c,d"
  // the path "Ma,bLc,d", which works only while `pointsIn` puts a space between points and nowhere
  // else.
  return (
    <>
      {BARS.map(({ x, tall }) => (
        <Rect
          key={x}
          x={(x - 0.025) * width}
          y={(0.38 - tall) * height}
          width={0.05 * width}
          height={tall * height}
          rx={2}
          fill={accentBright}
          opacity={0.45}
        />
      ))}
      <Path
        d={`M${at(...GRAPH).replaceAll(' ', 'L')}`}
        fill="none"
        stroke={JOUEUR_SITE.ok}
        strokeWidth={2.5}
        strokeLinejoin="round"
        opacity={0.85}
      />
      {GRAPH.map(([x, y]) => (
        <Circle key={x} cx={x * width} cy={y * height} r={3.5} fill="#FFFFFF" opacity={0.9} />
      ))}
    </>
  );
}

/** A stadium at night, seen from behind a goal. */
export const WorldDrawing = memo(function WorldDrawing(props: Props) {
  const { width, height, sky, pitch, dark, accent, accentBright } = props;
  // Prefixes the gradient ids. On the web such ids belong to the whole page, so two drawings with
  // the same ids could paint with each other's colours.
  const id = useId();
  const at = pointsIn(props);
  // A trapezium, narrower at the horizon, that gives the pitch its perspective.
  const field = at([0.08, HORIZON], [0.92, HORIZON], [1, 1], [0, 1]);
  return (
    <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`}>
      <Defs>
        <LinearGradient id={`${id}sky`} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor={sky} />
          <Stop offset={0.55} stopColor={dark} />
          <Stop offset={1} stopColor="#000000" />
        </LinearGradient>
        <LinearGradient id={`${id}pitch`} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor={pitch} stopOpacity={0.98} />
          <Stop offset={1} stopColor={dark} />
        </LinearGradient>
        <RadialGradient id={`${id}neon`} cx="50%" cy="40%" r="50%">
          <Stop offset={0} stopColor={accentBright} stopOpacity={0.55} />
          <Stop offset={1} stopColor={accent} stopOpacity={0} />
        </RadialGradient>
        <LinearGradient id={`${id}beam`} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor="#FFFFFF" stopOpacity={0.18} />
          <Stop offset={1} stopColor="#FFFFFF" stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id}sky)`} />
      <Ellipse cx={0.5 * width} cy={0.28 * height} rx={0.42 * width} ry={0.22 * height} fill={`url(#${id}neon)`} />
      <Polygon points={at([0.02, 0.3], [0.98, 0.3], [1, HORIZON], [0, HORIZON])} fill="rgba(0,0,0,0.35)" />
      {CROWD.map(([x, y]) => (
        <Circle key={x} cx={x * width} cy={y * height} r={1.4} fill={accentBright} opacity={0.4} />
      ))}
      <Polygon points={field} fill={`url(#${id}pitch)`} />
      {MOWN.filter(index => index % 2 === 0).map(index => {
        // Only even bands are painted, leaving the pitch colour between them. Band 2 runs from a
        // depth of about 0.55 to 0.68, with insets of about 0.06 and 0.04. Band 4 ends at
        // `depthOf(5)`, which is exactly 1, the bottom edge.
        const [far, near] = [depthOf(index), depthOf(index + 1)];
        const [farInset, nearInset] = [insetOf(far), insetOf(near)];
        return (
          <Polygon
            key={index}
            points={at([farInset, far], [1 - farInset, far], [1 - nearInset, near], [nearInset, near])}
            fill="rgba(255,255,255,0.06)"
          />
        );
      })}
      <Polygon points={at([0.05, 0.04], [0.09, 0.04], [0.62, 1], [0.1, 1])} fill={`url(#${id}beam)`} />
      <Polygon points={at([0.91, 0.04], [0.95, 0.04], [0.9, 1], [0.38, 1])} fill={`url(#${id}beam)`} />
      <G fill="none" strokeWidth={2}>
        <Line
          x1={0.5 * width}
          y1={HORIZON * height}
          x2={0.5 * width}
          y2={height}
          stroke={accentBright}
          opacity={0.55}
        />
        <Ellipse
          cx={0.5 * width}
          cy={0.68 * height}
          rx={0.14 * width}
          ry={0.09 * height}
          stroke={accentBright}
          opacity={0.7}
        />
        <Rect
          x={0.38 * width}
          y={HORIZON * height}
          width={0.24 * width}
          height={0.08 * height}
          stroke={accent}
          opacity={0.65}
        />
      </G>
      <Extras {...props} />
    </Svg>
  );
});
