/*
 * Renders a pill-shaped button in four variants, with an optional icon and a loading state. Theme
 * colours pass through `inksOf` for the text, icon and spinner, and through `fillsFor` for the
 * background, border and shadow. The primary variant puts its content in a gradient inside the
 * pressable, while the others paint the pressable itself. Disabled and loading buttons share one
 * inactive state that blocks presses and dims the whole button.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { boxShadow } from './boxShadow';
import { accentInk, readableInk } from './colour';
import { useCtaFill } from './ctaFill';
import { Icon } from './Icon';
import type { IconName } from './iconNames';
import { KorvelGradient } from './KorvelGradient';
import { KorvelText } from './KorvelText';
import { perTheme } from './perTheme';
import { type AppColors, radius, shadows, spacing, TOUCH_TARGET } from './tokens';
import { useAccentInk } from './useAccent';
import { useThemeColors } from './useThemedScreen';

/**
 * These names are also the keys of the sheet in `fillsFor`. A new variant needs a fill there, and
 * a branch in `inksOf` unless it should take the gradient's ink.
 */
type Variant = 'primary' | 'secondary' | 'ghost' | 'danger';

export interface KorvelButtonProps {
  label: string;
  onPress?: () => void;
  variant?: Variant;
  size?: 'md' | 'sm';
  icon?: IconName;
  disabled?: boolean;
  /** Shows a spinner and ignores presses. */
  loading?: boolean;
  /**
   * Applied last, on the outer pressable. For a primary button it therefore does not reach the
   * gradient's own padding or minimum height.
   */
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/**
 * Ghost and secondary buttons sit on a pale theme surface, so label, icon and spinner get separate
 * inks. Primary and danger are filled, so one ink that suits the fill serves all three.
 */
function inksOf(variant: Variant, colors: AppColors, onGradient: string, ownAccent: string) {
  const spinner = accentInk(colors.brand, colors);
  if (variant === 'secondary') return { label: colors.textMuted, icon: colors.text, spinner };
  if (variant === 'ghost') return { label: ownAccent, icon: accentInk(colors.accent, colors), spinner };
  const ink = variant === 'danger' ? readableInk(colors.error) : onGradient;
  return { label: ink, icon: ink, spinner: ink };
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
}: KorvelButtonProps) {
  const colors = useThemeColors();
  const cta = useCtaFill();
  // `useAccentInk` is a hook, so it runs for every variant although just the ghost label uses the
  // result.
  const inks = inksOf(variant, colors, cta.ink, useAccentInk());
  const inactive = disabled || loading;
  // Holds row layout, height and fill together, so that it can go on the gradient for primary and
  // on the pressable for the rest.
  const capsule = [styles.capsule, styles[size], fillsFor(colors)[variant]];

  // The spinner replaces icon and label alike. The button keeps its accessible name meanwhile,
  // because that is set on the pressable.
  const content = loading ? (
    <ActivityIndicator aria-hidden color={inks.spinner} />
  ) : (
    <>
      {icon ? <Icon name={icon} size={18} color={inks.icon} /> : null}
      <KorvelText variant="caption" style={[styles.label, { color: inks.label }]}>
        {label}
      </KorvelText>
    </>
  );
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-busy={loading}
      disabled={inactive}
      haptic
      scaleTo={0.97}
      onPress={() => onPress?.()}
      style={[styles.rounded, variant !== 'primary' && capsule, inactive && styles.inactive, style]}
    >
      {variant === 'primary' ? (
        <KorvelGradient colors={cta.stops} style={[styles.rounded, capsule]}>
          {content}
        </KorvelGradient>
      ) : (
        content
      )}
    </PressableSpring>
  );
}

/**
 * Primary has no background colour since the gradient paints it. Its `flexGrow` makes the gradient
 * fill a pressable that the caller's `style` has made taller than the content.
 */
const fillsFor = perTheme(colors => {
  const outlined = { borderWidth: 1, ...boxShadow(shadows.soft) };
  return StyleSheet.create({
    primary: { flexGrow: 1, ...boxShadow(shadows.interactive) },
    secondary: { ...outlined, backgroundColor: colors.surface, borderColor: colors.border },
    ghost: { ...outlined, backgroundColor: colors.surfaceMuted, borderColor: colors.borderStrong },
    danger: { backgroundColor: colors.error, ...boxShadow(shadows.interactive) },
  });
});

const styles = StyleSheet.create({
  rounded: { borderRadius: radius.pill },
  capsule: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.xl,
  },
  // Buttons with and without a border have the same height.
  md: { minHeight: TOUCH_TARGET + 2, paddingVertical: spacing.md },
  sm: { minHeight: TOUCH_TARGET, paddingVertical: spacing.sm },
  inactive: { opacity: 0.55 },
  // As high as the spinner that takes its place.
  label: { flexShrink: 1, fontSize: 15, lineHeight: 20, fontWeight: '800', textAlign: 'center' },
});
