/*
 * Draws the coach's pill button, filled with the accent or outlined. The theme's tokens give the
 * colours, `PressableSpring` takes the press, and `CoachText` picks an ink that suits the fill.
 * `disabled` and `busy` both block presses, but they look different.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { radius, spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachText } from './CoachText';

interface Props {
  label: string;
  onPress: () => void;
  /** Outlined, where the main action is filled with the accent. */
  secondary?: boolean;
  disabled?: boolean;
  /** Shows a spinner beside the label and ignores presses. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * A busy button keeps its full opacity even when `disabled` is also set, so it reads as working
 * and not as unavailable. `onPress` is called without the press event.
 */
export function CoachButton({ label, onPress, secondary = false, disabled, busy, style }: Props) {
  const { accent, border, surface, elevated, muted, onAccent, isLight } = useCoachTokens();
  const look = secondary
    ? { borderWidth: StyleSheet.hairlineWidth, borderColor: border, backgroundColor: isLight ? surface : elevated }
    : { backgroundColor: accent };
  return (
    <PressableSpring
      accessibilityRole="button"
      scaleTo={0.97}
      haptic={!secondary}
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={() => onPress()}
      style={[styles.pill, look, disabled && !busy && styles.disabled, style]}
    >
      {busy && <ActivityIndicator aria-hidden color={secondary ? muted : onAccent} />}
      <CoachText variant={secondary ? 'caption' : 'section'} inverse={!secondary} style={styles.label}>
        {label}
      </CoachText>
    </PressableSpring>
  );
}

/**
 * A long label shrinks and wraps inside the pill, which then grows past its 52 points and stays
 * within its parent's width.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: 52,
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.sm,
    borderRadius: radius.pill,
  },
  disabled: { opacity: 0.45 },
  label: { flexShrink: 1, fontWeight: '700', textAlign: 'center' },
});
