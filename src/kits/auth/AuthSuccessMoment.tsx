/*
 * Fills the page with a closing message: the symbol, a title, then a name and a subtitle where
 * there are any, and one button to go on. It holds no state and starts no timer, so the page stays
 * until `onCta` makes the caller move on.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AuthButton } from './AuthButton';
import { AUTH_XP } from './authLook';

interface Props {
  /**
   * The default stands in only for undefined; an empty string would show an empty heading.
   */
  title?: string;
  subtitle?: string;
  /**
   * Shown on a line of its own, not woven into the title.
   */
  displayName?: string;
  ctaLabel: string;
  /**
   * Handed to `AuthButton` as it is, which counts taps within one frame as one.
   */
  onCta: () => void;
}

export function AuthSuccessMoment({ title = 'Bienvenue sur Korvel.', subtitle, displayName, ctaLabel, onCta }: Props) {
  return (
    <View style={styles.page}>
      <KorvelSymbol size={64} />
      <KorvelText variant="hero" accessibilityRole="header" style={styles.title}>
        {title}
      </KorvelText>
      {displayName ? <KorvelText style={styles.name}>{displayName}</KorvelText> : null}
      {subtitle ? <KorvelText style={styles.subtitle}>{subtitle}</KorvelText> : null}
      <View style={styles.action}>
        <AuthButton label={ctaLabel} onPress={onCta} />
      </View>
    </View>
  );
}

/**
 * The page is centred, so the button's wrapper needs its full width to grow up to 360.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    paddingHorizontal: 28,
    backgroundColor: AUTH_XP.black,
  },
  title: { marginTop: 20, color: AUTH_XP.white, fontSize: 28, letterSpacing: -0.3, textAlign: 'center' },
  name: { color: AUTH_XP.goldBright, fontSize: 16, fontWeight: '600', textAlign: 'center' },
  subtitle: { maxWidth: 340, color: AUTH_XP.textMuted, lineHeight: 22, textAlign: 'center' },
  action: { width: '100%', maxWidth: 360, marginTop: 20 },
});
