/*
 * Draws a compact bordered button in the theme's colours. The caller supplies the label and the
 * action, and a disabled button is both blocked and dimmed.
 */
import { StyleSheet } from 'react-native';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { SmartTacticsPressable } from '@/kits/tactics/skin/SmartTacticsPressable';
import { SmartText } from '@/kits/tactics/skin/SmartText';
import { useSmartTacticsTheme } from '@/kits/tactics/skin/smartTacticsTheme';

interface Props {
  label: string;
  onPress: () => void;
  /**
   * It goes to the pressable and also adds the 0.55 opacity. When it is false or undefined, the
   * style array holds a falsy entry, which React Native skips.
   */
  disabled?: boolean;
  /** For when every row has the same label. */
  accessibilityLabel?: string;
}

/** One of several commands in a row. */
export function SmallButton({ label, onPress, disabled, accessibilityLabel = label }: Props) {
  const { border, surface, foreground } = useSmartTacticsTheme();
  return (
    <SmartTacticsPressable
      onPress={onPress}
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      style={[styles.button, { borderColor: border, backgroundColor: surface }, disabled && styles.disabled]}
    >
      <SmartText variant="caption" style={[styles.label, { color: foreground }]}>
        {label}
      </SmartText>
    </SmartTacticsPressable>
  );
}

/**
 * Just the fixed part of the look is here, as the colours depend on the theme hook. flexGrow lets
 * buttons in a row share the spare width, and the minimum sizes keep a short label at least
 * TOUCH_TARGET wide and high.
 */
const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  disabled: { opacity: 0.55 },
  label: { fontWeight: '800' },
});
