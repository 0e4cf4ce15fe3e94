/*
 * Frames its children in two nested dark panes with a thin light border. The variant changes
 * colours or adds a glow, never the layout. The caller's style comes last on the frame, so it can
 * override any of these.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { boxShadow } from './boxShadow';
import { radius } from './tokens';
import { useThemeColors } from './useThemedScreen';

interface Props {
  variant?: 'default' | 'accent' | 'elevated';
  /** For the outer frame. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Two translucent layers over whatever lies behind. Only "accent" follows the line. */
export function GlassCard({ variant = 'default', style, children }: Props) {
  const { accentMuted, accentSoft } = useThemeColors();
  // The accent recolours the frame's border and replaces the inner pane's fill; the frame's own
  // dark fill stays beneath.
  const isAccent = variant === 'accent';
  return (
    <View
      style={[styles.frame, isAccent && { borderColor: accentMuted }, variant === 'elevated' && styles.glow, style]}
    >
      <View style={[styles.pane, isAccent && { backgroundColor: accentSoft }]}>{children}</View>
    </View>
  );
}

/**
 * The two fills add up: 0.28 × 0.45 lets about 13% of the background through, so raising either
 * alpha darkens the whole card.
 */
const styles = StyleSheet.create({
  frame: {
    overflow: 'hidden',
    backgroundColor: 'rgba(20, 20, 20, 0.72)',
    borderColor: 'rgba(255, 255, 255, 0.12)',
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  glow: boxShadow({
    shadowColor: '#22D3EE',
    shadowOffset: { width: 0, height: 8 },
    shadowOpacity: 0.12,
    shadowRadius: 20,
  }),
  // Fills a frame that its row has stretched.
  pane: { flexGrow: 1, backgroundColor: 'rgba(20, 20, 20, 0.55)', borderRadius: radius.lg },
});
