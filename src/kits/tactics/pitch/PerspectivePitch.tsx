/*
 * Draws a pitch in perspective from shapes given as shares from 0 to 1, which `projectPitch` turns
 * into points of the drawing. Rectangles become four-cornered polygons and curves become chains of
 * short lines, because a plain rectangle or circle would ignore the perspective. Layers are
 * painted from the ground up: grass, shade, lit band, then chalk lines. `PitchFrame` puts its
 * children above the drawing, and they have to be projected with the same width and height to land
 * on it.
 */
import { memo, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Circle, G, Path, Polygon, Rect, Svg } from '@/platform/vector';
import { projectPitch } from './projectPitch';

/**
 * Fills both the frame and the ground of the drawing, so the space around the pitch has one
 * colour.
 */
const NIGHT = '#0A1610';
const CHALK = 'rgba(255,255,255,0.92)';
/**
 * The stripes are cut at shares of 14, so this length and the divisor in the drawing must change
 * together.
 */
const STRIPES = Array.from({ length: 14 }, (_, index) => index);

/** Left, right, far and near side of each area, as shares of the pitch. */
const AREAS = [
  [0.2035, 0.7965, 0, 0.157],
  [0.2035, 0.7965, 0.843, 1],
  [0.3655, 0.6345, 0, 0.052],
  [0.3655, 0.6345, 0.948, 1],
] as const;

export interface PitchBox {
  width: number;
  height: number;
  /** The lit band across the pitch, from its far side to its near one. */
  highlightNy0?: number;
  /**
   * The band is drawn only when both edges are given. They are tested against undefined, so an
   * edge of 0, the far goal line, counts.
   */
  highlightNy1?: number;
}

/** The drawing alone. Touches go through it. */
export const PerspectivePitch = memo(({ width, height, highlightNy0, highlightNy1 }: PitchBox) => {
  // One "x,y" pair, a form that both polygon points and path data accept. At 300 by 400, the far
  // left corner gives about "66,20" and the near left one about "9,384".
  const corner = (nx: number, ny: number) => {
    const { x, y } = projectPitch(nx, ny, width, height);
    return `${x},${y}`;
  };
  // The corners go round the shape in order; swapping two would make it cross itself. Four are
  // enough, because the projection keeps straight sides straight.
  const area = (left: number, right: number, far: number, near: number) =>
    [corner(left, far), corner(right, far), corner(right, near), corner(left, near)].join(' ');
  /** From `start` to `end` degrees: 0 points to the right, and 90 to the near goal. */
  const arc = (cy: number, rx: number, ry: number, start: number, end: number) => {
    // About one segment for each 9 degrees, and never fewer than 8: a full circle gets 40, and the
    // 148 degrees from 16 to 164 get 16.
    const segments = Math.max(8, Math.round(Math.abs(end - start) / 9));
    // One point more than there are segments, so that both the start and the end are included.
    return Array.from({ length: segments + 1 }, (_, index) => {
      const angle = ((start + ((end - start) * index) / segments) * Math.PI) / 180;
      return corner(0.5 + Math.cos(angle) * rx, cy + Math.sin(angle) * ry);
    }).join(' ');
  };
  // Only the centre is projected. The radius is in units of the drawing, so the dot stays round.
  const spot = (ny: number, r: number) => {
    const { x, y } = projectPitch(0.5, ny, width, height);
    return <Circle cx={x} cy={y} r={r} fill={CHALK} stroke="none" />;
  };
  // Grows with the pitch but stays at 2 up to a width of about 285; a width of 400 gives 2.8.
  const penaltySpot = Math.max(2, 0.007 * width);

  // In path data, the pairs that follow the first one after "M" are read as lines, so the output
  // of `arc` needs no further commands.
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, styles.drawing]}>
      <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
        <Rect width={width} height={height} fill={NIGHT} />
        {STRIPES.map(index => (
          <Polygon
            key={index}
            points={area(0, 1, index / 14, (index + 1) / 14)}
            fill={index % 2 ? '#2FA04C' : '#41C462'}
          />
        ))}
        <Polygon points={area(0, 1, 0.72, 1)} fill="rgba(0,0,0,0.08)" />
        {highlightNy0 !== undefined && highlightNy1 !== undefined && (
          <Polygon
            points={area(0.03, 0.97, highlightNy0, highlightNy1)}
            fill="rgba(245,165,36,0.18)"
            stroke="rgba(245,165,36,0.5)"
            strokeWidth={1.2}
          />
        )}
        <G fill="none" stroke={CHALK} strokeWidth={Math.max(1.2, 0.005 * width)}>
          <Polygon points={area(0, 1, 0, 1)} strokeWidth={Math.max(1.6, 0.007 * width)} />
          <Path d={`M${corner(0, 0.5)} ${corner(1, 0.5)}`} />
          <Path d={`M${arc(0.5, 0.13, 0.085, 0, 360)}`} />
          {AREAS.map(([left, right, far, near]) => (
            <Polygon key={`${left} ${far}`} points={area(left, right, far, near)} />
          ))}
          <Path d={`M${arc(0.105, 0.104, 0.0765, 16, 164)}`} />
          <Path d={`M${arc(0.895, 0.104, 0.0765, 196, 344)}`} />
          {spot(0.5, Math.max(2.2, 0.008 * width))}
          {spot(0.105, penaltySpot)}
          {spot(0.895, penaltySpot)}
        </G>
      </Svg>
    </View>
  );
});

/** The pitch in its frame, under the tokens of a board. */
export const PitchFrame = ({ children, ...pitch }: PropsWithChildren<PitchBox>) => (
  <View style={[styles.frame, { width: pitch.width, height: pitch.height }]}>
    <PerspectivePitch {...pitch} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  drawing: { pointerEvents: 'none' },
  frame: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: 'rgba(245,165,36,0.22)',
    borderRadius: 18,
    backgroundColor: NIGHT,
  },
});
