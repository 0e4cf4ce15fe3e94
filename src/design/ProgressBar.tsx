/*
 * Draws a track with a gradient fill whose width is the share done, and gives screen readers the
 * same percentage.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { clamp, round } from '@/core/numbers';
import { KorvelGradient } from './KorvelGradient';
import { radius } from './tokens';

interface Props {
  /** How much is done, from 0 to 1. */
  share: number;
  /** What screen readers call the bar. */
  label: string;
  colour: string;
  /** The colour at the left end; the same all along without it. */
  from?: string;
  height?: number;
  trackColour?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Gradient points are fractions of the fill's box; with the same `y` at both ends, the colour
 * changes from left to right only.
 */
const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };

export function ProgressBar({
  share,
  label,
  colour,
  from = colour,
  height = 8,
  trackColour = 'rgba(255,255,255,0.08)',
  style,
}: Props) {
  // Shares outside the range stop at its ends: 1.4 gives 100 and -0.2 gives 0. NaN and the
  // infinities give 0, so a division by a total of zero leaves the bar empty instead of producing
  // an invalid width.
  const percent = Number.isFinite(share) ? round(100 * clamp(share, 0, 1)) : 0;
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={[styles.track, { height, backgroundColor: trackColour }, style]}
    >
      <KorvelGradient
        colors={[from, colour]}
        start={LEFT}
        end={RIGHT}
        style={[styles.fill, { width: `${percent}%` }]}
      />
    </View>
  );
}

/**
 * The track clips the fill, so a very short fill stays inside the rounded end.
 */
const styles = StyleSheet.create({
  track: { overflow: 'hidden', borderRadius: radius.pill },
  fill: { height: '100%', borderRadius: radius.pill },
});
