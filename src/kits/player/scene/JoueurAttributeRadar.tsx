/*
 * Draws six player attributes as a hexagonal radar, with the values also spoken as one label for
 * screen readers. Each value is first filled in and bounded, then turned into a share of the
 * radius, and one function places everything by axis number and share: rings, spokes, shape, dots
 * and labels. The order of the axis table is therefore the order around the chart, and the
 * geometry counts on exactly six entries.
 */
import { useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { clamp } from '@/core/numbers';
import { withFallback } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { fontFamily } from '@/design/tokens';
import { Circle, Defs, Line, LinearGradient, Polygon, Stop, Svg, SvgText } from '@/platform/vector';

export type JoueurAttribute = 'pace' | 'shooting' | 'passing' | 'dribbling' | 'defending' | 'physical';
/** Each from 0 to 99. */
export type JoueurAttributes = Partial<Record<JoueurAttribute, number>>;

interface Axis {
  key: JoueurAttribute;
  short: string;
  name: string;
  /**
   * Stands in when the attribute is missing, so a radar without data still shows a full shape.
   */
  usual: number;
}

/** Clockwise, from the top. */
const AXES: readonly Axis[] = [
  { key: 'pace', short: 'VIT', name: 'Vitesse', usual: 75 },
  { key: 'shooting', short: 'TIR', name: 'Tir', usual: 70 },
  { key: 'passing', short: 'PAS', name: 'Passe', usual: 78 },
  { key: 'dribbling', short: 'DRI', name: 'Dribble', usual: 82 },
  { key: 'defending', short: 'DEF', name: 'Défense', usual: 65 },
  { key: 'physical', short: 'PHY', name: 'Physique', usual: 74 },
];
/**
 * Shares of the outer radius. The last one, 1, is the only ring with a fill.
 */
const RINGS = [0.25, 0.5, 0.75, 1];

/** The room for the labels around the rings. */
const MARGIN = 32;

interface Props {
  attributes?: JoueurAttributes;
  size?: number;
  accent?: string;
  showLabels?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * The size has to be more than 64, twice the margin, or no radius is left for the rings. Hiding
 * the labels doesn't give their margin back to the chart.
 */
export function JoueurAttributeRadar(props: Props) {
  const { attributes = {}, size = 240, accent = PLAYER_DARK.accent, showLabels = true, style } = props;
  // Makes the gradient's id unique, so that two radars on one page don't take each other's
  // colours.
  const id = useId();
  const centre = size / 2;
  const outer = centre - MARGIN;
  // Steps of 60 degrees, started a quarter turn back so that axis 0 points up; as y grows
  // downward, they run clockwise. At size 240 the centre is 120 and the radius 88, so axis 0 at
  // share 1 lies at (120, 32) and axis 1 at about (196, 76).
  const pointAt = (axis: number, share: number) => {
    const angle = (axis * Math.PI) / 3 - Math.PI / 2;
    return { x: centre + outer * share * Math.cos(angle), y: centre + outer * share * Math.sin(angle) };
  };
  const hexagon = (shareOf: (axis: number) => number) =>
    AXES.map((_, axis) => pointAt(axis, shareOf(axis)))
      .map(({ x, y }) => `${x},${y}`)
      .join(' ');

  // Only a missing value takes the usual one; a real 0 is kept and then raised to 10, so the shape
  // never collapses into the centre.
  const values = AXES.map(({ key, usual }) => clamp(attributes[key] ?? usual, 10, 99));
  // Divided by 100, not 99, so the best value stops just inside the outer ring.
  const shareOf = (axis: number) => (values[axis] ?? 0) / 100;
  const spoken = AXES.map(({ name }, axis) => `${name} ${values[axis]}`).join(', ');

  return (
    <View role="img" aria-label={spoken} style={[styles.box, { width: size, height: size }, style]}>
      <Svg width={size} height={size} viewBox={`0 0 ${size} ${size}`}>
        <Defs>
          <LinearGradient id={`${id}shape`} x1={0} y1={0} x2={1} y2={1}>
            <Stop offset={0} stopColor={accent} stopOpacity={0.65} />
            <Stop offset={1} stopColor={accent} stopOpacity={0.15} />
          </LinearGradient>
        </Defs>
        {RINGS.map(ring => (
          <Polygon
            key={ring}
            points={hexagon(() => ring)}
            fill={ring === 1 ? 'rgba(255,255,255,0.02)' : 'none'}
            stroke="#FFFFFF"
            strokeOpacity={0.12}
            strokeWidth={1}
          />
        ))}
        {AXES.map(({ key }, axis) => {
          const { x, y } = pointAt(axis, 1);
          return (
            <Line
              key={key}
              x1={centre}
              y1={centre}
              x2={x}
              y2={y}
              stroke="#FFFFFF"
              strokeOpacity={0.15}
              strokeWidth={1}
              strokeDasharray="2 2"
            />
          );
        })}
        <Polygon
          points={hexagon(shareOf)}
          fill={`url(#${id}shape)`}
          stroke={accent}
          strokeWidth={2}
          strokeLinejoin="round"
        />
        {AXES.map(({ key }, axis) => {
          const { x, y } = pointAt(axis, shareOf(axis));
          return <Circle key={key} cx={x} cy={y} r={4} fill={accent} stroke="#0E1626" strokeWidth={1.5} />;
        })}
        {showLabels &&
          AXES.map(({ key, short }, axis) => {
            // Beyond the outer ring: at size 240, 1.22 times the radius of 88 is about 107, which
            // leaves some 13 units to the edge for the top label.
            const { x, y } = pointAt(axis, 1.22);
            return (
              <SvgText
                key={key}
                x={x}
                y={y + 4}
                fill="#E2E8F0"
                fontFamily={withFallback(fontFamily.extrabold)}
                fontSize={10}
                textAnchor="middle"
              >
                {`${short} ${values[axis]}`}
              </SvgText>
            );
          })}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignSelf: 'center' } });
