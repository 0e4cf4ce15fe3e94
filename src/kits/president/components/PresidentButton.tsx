/*
 * Renders the pole's text button, filled or outlined, on top of the springy pressable. The variant
 * picks the colours and the haptic feedback, while `disabled` and `busy` both block presses but
 * look different.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { PRESIDENT_TOKENS, presidentRadius, presidentShadow, presidentSpace } from '../look/presidentTokens';
import { PresidentText } from './PresidentText';

interface Props {
  label: string;
  /**
   * Called without the press event, so a handler with optional parameters is not handed one by
   * accident.
   */
  onPress: () => void;
  variant?: 'primary' | 'outline';
  /**
   * Fades the button to half opacity; `busy` alone keeps it at full strength.
   */
  disabled?: boolean;
  /** Shows a spinner and ignores presses. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * While busy, the label stays beside the spinner and remains the accessible name. The caller's
 * `style` comes last and so wins over the button's own.
 */
export function PresidentButton({ label, onPress, variant = 'primary', disabled, busy, style }: Props) {
  const isPrimary = variant === 'primary';
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={busy}
      scaleTo={0.97}
      haptic={isPrimary}
      disabled={disabled || busy}
      onPress={() => onPress()}
      style={[styles.button, isPrimary ? styles.primary : styles.outline, disabled && styles.disabled, style]}
    >
      {busy && <ActivityIndicator aria-hidden color={PRESIDENT_TOKENS.accentText} />}
      <PresidentText style={[styles.label, isPrimary && styles.onAccent]}>{label}</PresidentText>
    </PressableSpring>
  );
}

/**
 * `minHeight` rather than a fixed height lets the button grow when its label wraps or the user has
 * large text.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: presidentSpace.sm,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: presidentSpace.lg,
    paddingVertical: presidentSpace.sm,
    borderRadius: presidentRadius.md,
  },
  primary: { backgroundColor: PRESIDENT_TOKENS.accent, ...presidentShadow.glow },
  outline: { borderWidth: 1, borderColor: PRESIDENT_TOKENS.borderStrong },
  disabled: { opacity: 0.5 },
  label: { fontWeight: '700', textAlign: 'center' },
  onAccent: { color: PRESIDENT_TOKENS.accentText, fontWeight: '800' },
});
