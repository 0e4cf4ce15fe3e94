/*
 * Draws a compact pill button that can't be pressed and is half transparent while it is busy or
 * disabled.
 */
import { StyleSheet } from 'react-native';
import { readableOn } from '@/design/colour';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  label: string;
  isBusy?: boolean;
  disabled?: boolean;
  destructive?: boolean;
  onPress: () => void;
}

/**
 * Not used as it stands: the label's colour comes from readableOn, which gets this red together
 * with the theme's surface.
 */
const RED = '#FF3B30';

/** Small enough for several to stand side by side below an event. */
export function CardButton({ label, isBusy = false, disabled = false, destructive, onPress }: Props) {
  // A destructive button has no fill of its own, so its label is matched to surface; the others
  // are filled with elevated and take the foreground colour.
  const { surface, elevated, foreground } = useCoachTokens();
  return (
    <PressableSpring
      accessibilityRole="button"
      aria-busy={isBusy}
      disabled={isBusy || disabled}
      haptic
      onPress={() => onPress()}
      style={[styles.button, !destructive && { backgroundColor: elevated }, (isBusy || disabled) && styles.busy]}
    >
      <CoachText variant="caption" style={{ color: destructive ? readableOn(RED, surface) : foreground }}>
        {label}
      </CoachText>
    </PressableSpring>
  );
}

/**
 * However short the label, minHeight keeps the button at the size of a touch target.
 */
const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
  },
  busy: { opacity: 0.5 },
});
