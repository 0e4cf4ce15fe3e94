/*
 * Draws a bordered block in the theme's muted colour and lets a translucent band in the surface
 * colour move over it in a loop. The band's poses are worked out once and shared by the blocks,
 * while size and corners come from the props.
 */
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { radius } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { thereAndBack } from '@/motion/thereAndBack';
import { Looping } from '@/platform/looping';

const ROUND_MS = 2400;
/**
 * With shimmer at 0 the band has opacity 0.35 and x -24; at 1 it has 0.75 and 24.
 */
const SWEEP = thereAndBack(shimmer => ({ opacity: 0.35 + 0.4 * shimmer, x: -24 + 48 * shimmer }));

interface Props {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
}

/** A placeholder for a text or a picture that is loading. */
export function SkeletonBlock({ width = '100%', height = 14, borderRadius = radius.sm, style }: Props) {
  const { surface, surfaceMuted, border } = useThemeColors();
  return (
    <View
      style={[styles.block, { width, height, borderRadius, backgroundColor: surfaceMuted, borderColor: border }, style]}
    >
      <Looping poses={SWEEP} duration={ROUND_MS} style={[styles.band, { borderRadius, backgroundColor: surface }]} />
    </View>
  );
}

/**
 * Clipping keeps the moving band inside the block's rounded corners.
 */
const styles = StyleSheet.create({
  block: { borderWidth: 1, overflow: 'hidden' },
  band: { position: 'absolute', top: 0, bottom: 0, left: 0, width: '40%' },
});
