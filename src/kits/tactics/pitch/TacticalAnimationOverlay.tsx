/*
 * Draws the arrows of a directive, and for some the zone it concerns, as a group to be placed
 * inside the pitch's own drawing. `directiveOf` gives the id and the colour; the id then picks the
 * zone and the runs from two fixed tables. Coordinates are those of the surrounding drawing, so
 * this can't stand alone outside it.
 */
import { type ActiveDirective, directiveOf, type TacticalDirective } from '@/core/tactics/directives';
import { Circle, G, Path, Polygon, Rect } from '@/platform/vector';

interface Run {
  /** In metres, with play going upwards. */
  path: string;
  /**
   * The three corners of the arrowhead, tip first. It isn't derived from `path`, so the two must
   * be moved together: a shaft that ends at y 8 has its tip at 6.5.
   */
  head: string;
  width: number;
  /**
   * Lengths of dash and gap, in the path's units. Without it the shaft is solid.
   */
  dash?: string;
}

/**
 * Runs off the centre line come in pairs mirrored about x = 34: one that starts at x 18 has a
 * partner at 50, as both add up to 68. The path also serves as the React key, so it must be unique
 * within a directive.
 */
const RUNS: Readonly<Record<ActiveDirective, readonly Run[]>> = {
  pressing: [
    { path: 'M18 29C23 21 26 16 31 11', head: '31,11 26.5,13 29,15.5', width: 1.1, dash: '2.5 1.5' },
    { path: 'M50 29C45 21 42 16 37 11', head: '37,11 39,15.5 41.5,13', width: 1.1, dash: '2.5 1.5' },
    { path: 'M34 23V8', head: '34,6.5 31.5,10.5 36.5,10.5', width: 1.3 },
    { path: 'M22 52V37', head: '22,35.5 20,39 24,39', width: 0.9, dash: '2 1' },
    { path: 'M46 52V37', head: '46,35.5 44,39 48,39', width: 0.9, dash: '2 1' },
  ],
  bloc: [
    { path: 'M12 73H23', head: '24.5,73 21,71 21,75', width: 1.1 },
    { path: 'M56 73H45', head: '43.5,73 47,71 47,75', width: 1.1 },
    { path: 'M34 42V54', head: '34,55.5 31.5,52 36.5,52', width: 1.1, dash: '2 1' },
    { path: 'M14 30L17 48', head: '17.5,49.5 15.5,46 19,46.5', width: 0.85, dash: '2 1' },
    { path: 'M54 30L51 48', head: '50.5,49.5 49,46.5 52.5,46', width: 0.85, dash: '2 1' },
  ],
  projection: [
    { path: 'M9 68C5 52 5 36 12 18', head: '12.5,16.5 9.5,20 14,21', width: 1.2 },
    { path: 'M59 68C63 52 63 36 56 18', head: '55.5,16.5 54,21 58.5,20', width: 1.2 },
    { path: 'M15 28C22 22 26 18 31 14', head: '32.5,12.5 28.5,14.5 30.5,17', width: 1, dash: '2.5 1.5' },
    { path: 'M53 28C46 22 42 18 37 14', head: '35.5,12.5 37.5,17 39.5,14.5', width: 1, dash: '2.5 1.5' },
    { path: 'M34 50V26', head: '34,24.5 31.5,28.5 36.5,28.5', width: 1.2, dash: '3 1.5' },
    { path: 'M34 18V6', head: '34,4.5 31.5,8.5 36.5,8.5', width: 1.3 },
  ],
};

/** The part of the pitch that a directive is about. */
const ZONES = {
  pressing: <Circle cx={34} cy={20} r={9} fill="rgba(245, 158, 11, 0.16)" strokeWidth={0.5} strokeDasharray="2 2" />,
  bloc: (
    <Rect
      x={8}
      y={50}
      width={52}
      height={28}
      rx={2.5}
      fill="rgba(56, 189, 248, 0.16)"
      strokeWidth={0.7}
      strokeDasharray="2.5 2"
    />
  ),
  projection: null,
};

/** The runs that a directive asks for, in the units of the pitch's drawing. */
export function TacticalAnimationOverlay({ directive = 'none' }: { directive?: TacticalDirective }) {
  const entry = directiveOf(directive);
  // 'none' draws nothing, not even an empty group.
  if (!entry) return null;
  const { id, color } = entry;
  // The zone comes first, so the arrows lie over it, and it takes its outline colour from the
  // group. Round caps add half the width at each end of a dash: at width 1.1, a "2.5 1.5" pattern
  // looks like 3.6 drawn and 0.4 open.
  return (
    <G fill="none" stroke={color} opacity={0.94}>
      {ZONES[id]}
      {RUNS[id].map(({ path, head, width, dash }) => (
        <G key={path}>
          <Path d={path} strokeWidth={width} strokeDasharray={dash} strokeLinecap="round" />
          <Polygon points={head} fill={color} stroke="none" />
        </G>
      ))}
    </G>
  );
}
