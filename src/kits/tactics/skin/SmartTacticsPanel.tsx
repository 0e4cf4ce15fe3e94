/*
 * Gives content a padded panel in either look, and builds the message for an empty chapter on top
 * of it. Both looks share the same spacing, and differ in what draws the background and the
 * border.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KorvelSurface, type KorvelSurfaceProps } from '@/design/KorvelSurface';
import { radius, spacing } from '@/design/tokens';
import { SmartTacticsLink, SmartText } from './SmartText';
import { useSmartTacticsTheme } from './smartTacticsTheme';

interface PanelProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * Only reaches `KorvelSurface`, so it changes nothing in the coach's look.
   */
  variant?: KorvelSurfaceProps['variant'];
}

export function SmartTacticsPanel({ children, style, variant = 'module' }: PanelProps) {
  const { coach, border, surface } = useSmartTacticsTheme();
  if (!coach)
    return (
      <KorvelSurface variant={variant} style={[styles.content, style]}>
        {children}
      </KorvelSurface>
    );
  // The caller's style comes last, as in the other look, so it can override the padding, the
  // border and the colours.
  return (
    <View style={[styles.content, styles.coach, { borderColor: border, backgroundColor: surface }, style]}>
      {children}
    </View>
  );
}

interface EmptyProps {
  title: string;
  body: string;
  cta?: string;
  onPress?: () => void;
}

/**
 * The link needs both a text and a handler; with only one of them, the panel shows just the title
 * and the body.
 */
export const SmartTacticsEmpty = ({ title, body, cta, onPress }: EmptyProps) => (
  <SmartTacticsPanel>
    <SmartText variant="section" accessibilityRole="header" style={styles.title}>
      {title}
    </SmartText>
    <SmartText variant="caption" muted>
      {body}
    </SmartText>
    {cta && onPress ? <SmartTacticsLink onPress={onPress}>{cta}</SmartTacticsLink> : null}
  </SmartTacticsPanel>
);

const styles = StyleSheet.create({
  content: { gap: spacing.xs, padding: spacing.md },
  coach: { borderWidth: StyleSheet.hairlineWidth, borderRadius: radius.lg },
  title: { fontWeight: '800' },
});
