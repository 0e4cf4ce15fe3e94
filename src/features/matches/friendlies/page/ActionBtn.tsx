import { ActivityIndicator, StyleSheet } from 'react-native';
import type { Command, CommandOptions } from '@/core/useCommand';
import { accentInk, readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

export interface Action {
  label: string;
  onPress: () => void;
  /** Filled with the brand's colour. */
  primary?: boolean;
  disabled?: boolean;
  /** Shows a spinner and ignores presses. */
  busy?: boolean;
}

/** The button of a card's command. The commands on friendlies run one at a time, so it waits for any of them. */
export const cardButton = (
  command: Command,
  options: CommandOptions & { row: string },
  work: () => Promise<void>,
): Omit<Action, 'label'> => ({
  onPress: () => void command.run(options, work),
  busy: command.isRowBusy(options.row, options.action),
  disabled: command.isBusy,
});

export function ActionBtn({ label, onPress, primary, disabled, busy }: Action) {
  const colors = useThemeColors();
  const { brand, text, borderStrong } = colors;
  const ink = primary ? readableInk(brand) : text;
  const look = primary
    ? { backgroundColor: brand, borderColor: accentInk(brand, colors) }
    : { borderColor: borderStrong };
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={busy}
      disabled={disabled || busy}
      haptic
      onPress={() => onPress()}
      style={[styles.pill, look, disabled && !busy && styles.disabled]}
    >
      {/* The label keeps its space, so that nothing moves under the finger. */}
      <KorvelText variant="caption" style={[styles.label, { color: ink, opacity: busy ? 0 : 1 }]}>
        {label}
      </KorvelText>
      {busy && <ActivityIndicator aria-hidden color={ink} style={StyleSheet.absoluteFill} />}
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  pill: {
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  disabled: { opacity: 0.55 },
  label: { fontSize: 14, fontWeight: '800', textAlign: 'center' },
});
