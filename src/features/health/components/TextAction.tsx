/*
 * Draws a borderless text button with an optional icon. While busy, a spinner takes the place of
 * both icon and text, and the button is disabled so that the same work can't be started twice from
 * it.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  /**
   * Also the accessibility label, so the button keeps its name while the spinner hides the text.
   */
  label: string;
  onPress: () => void;
  icon?: IconName;
  /** Shows a spinner and ignores presses. */
  busy?: boolean;
}

export function TextAction({ label, onPress, icon, busy = false }: Props) {
  const ink = useAccentInk();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={busy}
      disabled={busy}
      onPress={() => onPress()}
      style={styles.action}
    >
      {busy ? (
        <ActivityIndicator size="small" color={ink} />
      ) : (
        <>
          {icon ? <Icon name={icon} size={16} color={ink} /> : null}
          <KorvelText variant="caption" accent style={styles.label}>
            {label}
          </KorvelText>
        </>
      )}
    </PressableSpring>
  );
}

/**
 * The minimum size keeps the touch area from collapsing to the spinner's size when busy.
 */
const styles = StyleSheet.create({
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
  },
  label: { flexShrink: 1, fontWeight: '700' },
});
