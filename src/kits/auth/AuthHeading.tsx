/*
 * Stacks an optional badge, a title and a subtitle above a page's content. The title has the
 * `header` role, which lets screen readers treat it as the page's heading; `large` changes the
 * sizes but not the structure.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AUTH_XP, whiteAt } from './authLook';

interface Props {
  /** Small capitals in a badge above the title. */
  kicker?: string;
  title: string;
  subtitle: string;
  /** For a page with little else on it. */
  large?: boolean;
}

/**
 * `largeTitle` is laid over `title`, so it needs only what differs. `largeSubtitle` replaces
 * `subtitle`, so a property added to one has to be added to the other as well.
 */
export function AuthHeading({ kicker, title, subtitle, large = false }: Props) {
  return (
    <View style={styles.heading}>
      {kicker ? (
        <View style={styles.badge}>
          <View style={styles.dot} />
          <KorvelText variant="eyebrow" style={styles.kicker}>
            {kicker}
          </KorvelText>
        </View>
      ) : null}
      <KorvelText variant="hero" accessibilityRole="header" style={[styles.title, large && styles.largeTitle]}>
        {title}
      </KorvelText>
      <KorvelText style={large ? styles.largeSubtitle : styles.subtitle}>{subtitle}</KorvelText>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { gap: 6, marginBottom: spacing.lg },
  badge: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: AUTH_XP.goldBright },
  kicker: { flexShrink: 1, color: AUTH_XP.goldBright, fontSize: 11 },
  title: { color: AUTH_XP.white, fontSize: 26, lineHeight: 32, letterSpacing: -0.4 },
  largeTitle: { fontSize: 28, lineHeight: 34 },
  subtitle: { color: whiteAt(0.55), fontSize: 14, lineHeight: 20 },
  largeSubtitle: { color: AUTH_XP.textMuted, lineHeight: 22 },
});
