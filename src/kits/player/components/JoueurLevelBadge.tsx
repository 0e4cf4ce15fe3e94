/*
 * Shows a level number under a short label, in a panel with accent brackets at its corners. The
 * border, brackets and label share the theme's accent, while the number keeps the site's
 * foreground colour.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { JOUEUR_SITE } from '../look/joueurTokens';
import { JoueurHudCorners } from './JoueurHudCorners';

/**
 * The level is printed as given, without rounding or limits.
 */
export function JoueurLevelBadge({ level, label = 'NIV' }: { level: number; label?: string }) {
  const { accent } = useJoueurTheme();
  return (
    <View style={[styles.badge, { borderColor: accent }]}>
      <JoueurHudCorners color={accent} size={8} thickness={1.5} />
      <KorvelText variant="caption" style={[styles.label, { color: accentInk(accent) }]}>
        {label}
      </KorvelText>
      <KorvelText variant="title" style={styles.level}>
        {level}
      </KorvelText>
    </View>
  );
}

/**
 * `minWidth` keeps the badge from narrowing around a single digit, and a longer number can still
 * widen it.
 */
const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 60,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    overflow: 'hidden',
    backgroundColor: JOUEUR_SITE.panel,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 16,
  },
  label: { fontSize: 10, lineHeight: 13, fontWeight: '900', letterSpacing: 1.6 },
  level: { fontSize: 20, lineHeight: 25, color: JOUEUR_SITE.foreground },
});
