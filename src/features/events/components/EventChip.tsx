import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  label: string;
  onPress: () => void;
  /** Given for one of several choices; the chosen one is filled. */
  chosen?: boolean;
  disabled?: boolean;
  /** The fill of the chosen one; the theme's brand colour by default. */
  accent?: string;
  /** A spinner in place of the label. */
  busy?: boolean;
  /** For a screen's main choice. */
  large?: boolean;
  /** For when every row has the same label. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** The outlined button of the event screens. */
export function EventChip({ label, onPress, chosen, disabled, busy, large, style, ...look }: Props) {
  const colors = useThemeColors();
  const { accessibilityLabel = label, accent = colors.brand } = look;
  const ink = chosen ? readableInk(accent) : colors.text;
  const fill = chosen
    ? { backgroundColor: accent, borderColor: accent }
    : { backgroundColor: colors.surfaceMuted, borderColor: colors.borderMedium };
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      // Phones use `selected` on a button; browsers use `aria-pressed`.
      accessibilityState={{ selected: chosen }}
      aria-pressed={chosen}
      aria-busy={busy}
      disabled={disabled}
      haptic
      scaleTo={0.97}
      onPress={() => onPress()}
      style={[styles.chip, large && styles.large, fill, disabled && styles.disabled, style]}
    >
      {/* The label keeps its space, so that nothing moves under the finger. */}
      <KorvelText
        variant="caption"
        style={[styles.label, large && styles.largeLabel, { color: ink }, busy && styles.unseen]}
      >
        {label}
      </KorvelText>
      {busy && <ActivityIndicator aria-hidden size="small" color={ink} style={StyleSheet.absoluteFill} />}
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  chip: {
    justifyContent: 'center',
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  large: { minHeight: 56 },
  disabled: { opacity: 0.55 },
  label: { fontSize: 13, fontWeight: '700', textAlign: 'center' },
  largeLabel: { fontSize: 15, lineHeight: 20, fontWeight: '800' },
  unseen: { opacity: 0 },
});
