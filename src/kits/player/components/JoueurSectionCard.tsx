/*
 * Frames a titled section, with an optional kicker above the title and an optional text below it,
 * then the caller's children. Accents come from the player's theme, and the page's identity only
 * shapes the corners. It also works outside a page, where the identity is undefined.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { JOUEUR_SITE } from '../look/joueurTokens';
import { useJoueurPageIdentity } from './JoueurIdentityProvider';

interface Props {
  kicker?: string;
  title: string;
  body?: string;
  /** Framed in the player's accent. */
  quest?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function JoueurSectionCard({ kicker, title, body, quest = false, style, children }: Props) {
  const { accent } = useJoueurTheme();
  const identity = useJoueurPageIdentity();
  // The floor depends on the page: a radius of 12 becomes 20 on a playful page and 16 on another.
  // Without an identity, max(4, 16) gives 16.
  const borderRadius = Math.max(identity?.radius ?? 4, identity?.density === 'playful' ? 20 : 16);
  // Later styles win, so the quest look replaces the card's background and border colour, and the
  // caller's `style` can override both.
  return (
    <View
      style={[styles.card, { borderRadius }, quest && [styles.quest, { borderColor: withAlpha(accent, 0.4) }], style]}
    >
      {kicker ? (
        <View style={styles.kickerRow}>
          <View style={[styles.dot, { backgroundColor: accent }]} />
          <KorvelText variant="caption" style={[styles.kicker, { color: accentInk(accent) }]}>
            {kicker}
          </KorvelText>
        </View>
      ) : null}
      <KorvelText variant="section" accessibilityRole="header" style={styles.title}>
        {title}
      </KorvelText>
      {body ? (
        <KorvelText variant="caption" style={styles.body}>
          {body}
        </KorvelText>
      ) : null}
      {children}
    </View>
  );
}

/**
 * The quest variant changes no sizes, so switching it on or off does not move the content.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    padding: spacing.lg,
    backgroundColor: 'rgba(10,16,28,0.88)',
    borderWidth: 1.5,
    borderColor: JOUEUR_SITE.border,
  },
  quest: { backgroundColor: 'rgba(12,22,38,0.92)' },
  kickerRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  dot: { width: 8, height: 8, borderRadius: 4 },
  kicker: { fontSize: 10, lineHeight: 13, fontWeight: '900', letterSpacing: 2.2, textTransform: 'uppercase' },
  title: { fontWeight: '900', color: JOUEUR_SITE.foreground },
  body: { lineHeight: 18, color: JOUEUR_SITE.muted },
});
