/*
 * Provides the coach's card in two layers: a bare panel with the surface and its accent edge, and
 * a titled card built on it. The titled card stacks kicker, title, body and children in that
 * order, and hands its `style` down to the panel.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { radius, spacing } from '@/design/tokens';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachText } from './CoachText';

interface PanelProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A card with the accent down its left edge. */
export function CoachLightPanel({ children, style }: PanelProps) {
  // The caller's `style` comes last, so it can replace the padding, the background or the edge.
  const { surface, accent } = useCoachTokens();
  return <View style={[styles.card, { backgroundColor: surface, borderLeftColor: accent }, style]}>{children}</View>;
}

interface CardProps extends PanelProps {
  kicker?: string;
  title: string;
  body?: string;
}

/**
 * An empty `kicker` or `body` is left out altogether, so it takes up no gap in the column.
 */
export const CoachSectionCard = ({ kicker, title, body, children, style }: CardProps) => (
  <CoachLightPanel style={style}>
    {kicker ? (
      <CoachText variant="caption" accent style={styles.kicker}>
        {kicker}
      </CoachText>
    ) : null}
    <CoachText variant="section" accessibilityRole="header" style={styles.title}>
      {title}
    </CoachText>
    {body ? (
      <CoachText variant="caption" muted style={styles.body}>
        {body}
      </CoachText>
    ) : null}
    {children}
  </CoachLightPanel>
);

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg, borderLeftWidth: 3, borderRadius: radius.lg },
  kicker: { fontSize: 13, fontWeight: '600' },
  title: { fontWeight: '700', letterSpacing: -0.3 },
  body: { lineHeight: 20 },
});
