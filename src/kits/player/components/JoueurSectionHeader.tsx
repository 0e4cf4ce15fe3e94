/*
 * Puts a title, with an optional kicker and subtitle, at the left of a row and any trailing
 * element at the right. The texts take their colours from the player's theme, and the title is
 * announced as a header.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';

interface Props {
  kicker?: string;
  title: string;
  subtitle?: string;
  /** At the right of the title. */
  trailing?: ReactNode;
}

export function JoueurSectionHeader({ kicker, title, subtitle, trailing }: Props) {
  // Only the dot uses the raw accent; the kicker is text, so its colour goes through `accentInk`.
  const { accent, ink, inkMuted } = useJoueurTheme();
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        {kicker ? (
          <View style={styles.kickerRow}>
            <View style={[styles.dot, { backgroundColor: accent }]} />
            <KorvelText variant="caption" style={[styles.kicker, { color: accentInk(accent) }]}>
              {kicker}
            </KorvelText>
          </View>
        ) : null}
        <KorvelText variant="section" accessibilityRole="header" style={[styles.title, { color: ink }]}>
          {title}
        </KorvelText>
        {subtitle ? (
          <KorvelText variant="caption" style={{ color: inkMuted }}>
            {subtitle}
          </KorvelText>
        ) : null}
      </View>
      {trailing}
    </View>
  );
}

/**
 * The texts start from a basis of 150 and grow into the free width, which pushes the trailing
 * element to the right. In a row 300 wide, a trailing element of 160 no longer fits beside them.
 */
const styles = StyleSheet.create({
  // Beside a long word or large text, what trails moves to a line of its own.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: spacing.md },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 150 },
  kickerRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  dot: { width: 6, height: 6, borderRadius: 3 },
  kicker: { fontWeight: '900', letterSpacing: 1.8, textTransform: 'uppercase' },
  title: { fontWeight: '900' },
});
