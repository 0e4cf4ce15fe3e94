/*
 * Draws a heading and stacks the children under it in one column, with the same gap between
 * heading and children as between one child and the next. The colours come from the theme on each
 * render, while sizes and margins are fixed in the style sheet.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props {
  title: string;
  /**
   * Undefined and an empty string both leave the line out.
   */
  subtitle?: string;
  /** The first of its page. */
  first?: boolean;
  children: ReactNode;
}

/** A titled block that groups the cards of one subject. */
export function ProfileSection({ title, subtitle, first = false, children }: Props) {
  const { textMuted, textSecondary } = useThemeColors();
  return (
    <View style={first ? styles.first : styles.section}>
      <View style={styles.heading}>
        <KorvelText accessibilityRole="header" style={[styles.title, { color: textMuted }]}>
          {title}
        </KorvelText>
        {subtitle ? <KorvelText style={[styles.subtitle, { color: textSecondary }]}>{subtitle}</KorvelText> : null}
      </View>
      {children}
    </View>
  );
}

/**
 * `first` and `section` differ in the top margin alone, so a new gap has to be set in both.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.sm, marginTop: spacing.lg },
  first: { gap: spacing.sm, marginTop: spacing.md },
  heading: { gap: 2, paddingHorizontal: spacing.xs },
  title: { fontSize: 11, lineHeight: 15, fontWeight: '800', letterSpacing: 1.4, textTransform: 'uppercase' },
  subtitle: { fontSize: 13, lineHeight: 18, fontWeight: '500' },
});
