import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { readableInk } from './colour';
import { Icon } from './Icon';
import type { IconName } from './iconNames';
import { KorvelText } from './KorvelText';
import { type AppColors, radius, spacing, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

interface Props {
  label: string;
  onPress?: () => void;
  variant?: 'primary' | 'secondary' | 'ghost' | 'danger';
  size?: 'md' | 'sm';
  icon?: IconName;
  disabled?: boolean;
  /** Shows a spinner and takes no press. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

function lookOf(variant: Props['variant'], colors: AppColors) {
  const { surface, surfaceMuted, border, borderStrong, text, textMuted, accent, brand, error } = colors;
  if (variant === 'secondary') return { fill: surface, border, label: textMuted, icon: text, spinner: brand };
  if (variant === 'ghost')
    return { fill: surfaceMuted, border: borderStrong, label: accent, icon: accent, spinner: brand };
  // White doesn't read on gold, amber, cyan or green, so the fill chooses the ink.
  const fill = variant === 'danger' ? error : brand;
  const ink = readableInk(fill);
  return { fill, border: fill, label: ink, icon: ink, spinner: ink };
}

export function KorvelButton({
  label,
  onPress,
  variant = 'primary',
  size = 'md',
  icon,
  disabled = false,
  loading = false,
  style,
  accessibilityLabel = label,
}: Props) {
  const look = lookOf(variant, useThemeColors());
  const inactive = disabled || loading;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-busy={loading}
      disabled={inactive}
      haptic
      scaleTo={0.97}
      onPress={() => onPress?.()}
      style={[
        styles.button,
        { backgroundColor: look.fill, borderColor: look.border, paddingVertical: spacing[size] },
        inactive && styles.inactive,
        style,
      ]}
    >
      {loading ? (
        <ActivityIndicator aria-hidden color={look.spinner} />
      ) : (
        <>
          {icon ? <Icon name={icon} size={18} color={look.icon} /> : null}
          <KorvelText variant="caption" style={[styles.label, { color: look.label }]}>
            {label}
          </KorvelText>
        </>
      )}
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.xl,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  inactive: { opacity: 0.55 },
  // As high as the spinner that takes its place.
  label: { flexShrink: 1, fontSize: 15, lineHeight: 20, fontWeight: '800', textAlign: 'center' },
});
