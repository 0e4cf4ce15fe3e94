/*
 * Draws a pill-shaped button and keeps a double tap from running its action twice. A ref blocks
 * presses until the next frame; after that, only the caller's `loading` and `disabled` hold them
 * back.
 */
import { useRef } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { AUTH_XP, whiteAt } from './authLook';

interface Props {
  label: string;
  onPress: () => void;
  loading?: boolean;
  disabled?: boolean;
  variant?: 'primary' | 'secondary' | 'ghost';
}

/** Taps within one frame count as one. It doesn't wait for what `onPress` starts: that is what `loading` is for. */
export function AuthButton({ label, onPress, loading = false, disabled = false, variant = 'primary' }: Props) {
  // A ref and not state: it changes at once, while state would still read false for a second tap
  // that comes before the next render.
  const isPressInHand = useRef(false);
  const inactive = disabled || loading;
  // Label and spinner share this colour: black on the bright gold, white on the two faint
  // variants.
  const ink = variant === 'primary' ? AUTH_XP.black : AUTH_XP.white;

  function press() {
    if (isPressInHand.current) return;
    isPressInHand.current = true;
    // If `onPress` throws, the error still reaches the caller, but the lock is released all the
    // same. Without `finally` the button would ignore every later press.
    try {
      onPress();
    } finally {
      requestAnimationFrame(() => {
        isPressInHand.current = false;
      });
    }
  }

  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={loading}
      disabled={inactive}
      haptic
      scaleTo={0.97}
      onPress={press}
      style={[styles.pill, styles[variant], inactive && styles.inactive]}
    >
      {loading ? (
        <ActivityIndicator aria-hidden color={ink} />
      ) : (
        <KorvelText style={[styles.label, { color: ink }]}>{label}</KorvelText>
      )}
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    marginTop: 10,
    paddingHorizontal: spacing.xl,
    borderRadius: 26,
  },
  primary: { backgroundColor: AUTH_XP.goldBright },
  secondary: { backgroundColor: whiteAt(0.08) },
  ghost: { borderWidth: 1, borderColor: whiteAt(0.15) },
  inactive: { opacity: 0.45 },
  label: { fontWeight: '700', fontSize: 15, letterSpacing: 0.2, textAlign: 'center' },
});
