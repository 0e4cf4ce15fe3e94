/*
 * Shows the Google button and runs one prepared attempt for each accepted press. The sign-in code
 * and the request are loaded while the button is on screen, so a press can open the page at once.
 * After an attempt a fresh request is prepared, and then the parent is told that the button is
 * free.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useLatest } from '@/core/useLatest';
import { useOnce } from '@/core/useOnce';
import { Glyph } from '@/design/icons/Glyph';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import type { GoogleAuthRequestConfig } from './googleOAuth';
import type { GoogleOutcomes } from './googleSignIn';

const LABEL = 'Se connecter avec Google';
const GOOGLE_BLUE = '#4285F4';
const WHITE = '#FFFFFF';

interface Props extends GoogleOutcomes {
  config: GoogleAuthRequestConfig;
  disabled?: boolean;
  /**
   * Owned by the parent, which has to feed back what onBusyChange reports; otherwise the button
   * would neither show the spinner nor be disabled.
   */
  busy: boolean;
  onBusyChange: (busy: boolean) => void;
}

export function GoogleSignInButton({ config, disabled, busy, onBusyChange, ...outcomes }: Props) {
  // Prepared ahead, because a browser opens a pop-up only directly inside the press handler.
  const attempt = useLatest(async () => (await import('./googleSignIn')).prepareGoogleAttempt(config));

  const [signInWithGoogle] = useOnce(async () => {
    if (attempt.status === 'ready') {
      onBusyChange(true);
      // Needs no catch, since an attempt reports its failures through the outcomes.
      await attempt.value(outcomes);
      // State, nonce and verifier serve one attempt, so the next request is awaited before the
      // button is enabled again.
      await attempt.reload();
      onBusyChange(false);
    } else {
      outcomes.onError('Connexion Google en cours de préparation. Réessayez.');
      // A failed preparation is started again by the press, so a later press can succeed. One that
      // is still loading is left to finish.
      if (attempt.status === 'failed') void attempt.reload();
    }
  });

  // Preparation doesn't count as inactive: the button stays pressable then, and a press gets the
  // message above.
  const inactive = disabled || busy;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={LABEL}
      aria-busy={busy || attempt.status === 'loading'}
      disabled={inactive}
      haptic
      scaleTo={0.97}
      onPress={() => signInWithGoogle()}
      style={[styles.pill, inactive && styles.inactive]}
    >
      {busy ? (
        <ActivityIndicator aria-hidden color={WHITE} />
      ) : (
        <>
          <Glyph name="logo-google" size={20} color={GOOGLE_BLUE} />
          <KorvelText style={styles.label}>{LABEL}</KorvelText>
        </>
      )}
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    minHeight: 50,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: 26,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    backgroundColor: 'rgba(255, 255, 255, 0.05)',
  },
  inactive: { opacity: 0.5 },
  label: { flexShrink: 1, fontSize: 14, fontWeight: '600', color: WHITE },
});
