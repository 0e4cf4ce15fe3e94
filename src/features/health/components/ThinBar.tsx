/*
 * Draws a thin horizontal bar filled to a percentage. The value is clamped before it becomes a
 * width, so 130 fills the bar and -5 leaves it empty.
 */
import { StyleSheet, View } from 'react-native';
import { clamp } from '@/core/numbers';
import { withAlpha } from '@/design/colour';
import { radius } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/** Decorative: the figure stands beside it. */
export function ThinBar({ percent, color }: { percent: number; color: string }) {
  // The track is a faint tint of the text colour, so it follows the theme.
  const { text } = useThemeColors();
  return (
    <View aria-hidden style={[styles.track, { backgroundColor: withAlpha(text, 0.14) }]}>
      <View style={[styles.fill, { width: `${clamp(percent, 0, 100)}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 5, overflow: 'hidden', borderRadius: radius.pill },
  fill: { height: '100%', borderRadius: radius.pill },
});
