/*
 * Draws the main button of a form, filled with a gradient or with the theme's accent colour. Each
 * fill passes through `underBlackInk` before it is drawn, the caller's own gradient included, so
 * the black label stays readable. Loading and disabled both stop presses and dim the button, but
 * only loading swaps the label for a spinner.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { boxShadow } from '@/design/boxShadow';
import { readableOn } from '@/design/colour';
import { KorvelGradient, useGradientStops } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { radius, shadows, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { AUTH_XP } from './authLook';

interface Props {
  label: string;
  onPress: () => void;
  /**
   * The spinner is hidden from screen readers, which still find the button by `label` and learn
   * the wait from `aria-busy`.
   */
  loading?: boolean;
  disabled?: boolean;
  /**
   * `solid` takes no notice of `gradientColors`.
   */
  variant?: 'gradient' | 'solid';
  /** In place of the line's own gradient. */
  gradientColors?: readonly string[];
}

/** The label is always black, so a line's colour is lightened when it is too dark for it. */
const underBlackInk = (fill: string) => readableOn(fill, AUTH_XP.black);

export function AuthPrimaryButton({
  label,
  onPress,
  loading = false,
  disabled = false,
  variant = 'gradient',
  gradientColors,
}: Props) {
  const { accent } = useThemeColors();
  // Read for a solid button too, because React needs the same hooks to run in every render.
  const lineStops = useGradientStops('cta');
  const inactive = disabled || loading;
  const isSolid = variant === 'solid';
  const content = loading ? (
    <ActivityIndicator aria-hidden color={AUTH_XP.black} />
  ) : (
    <KorvelText style={styles.label}>{label}</KorvelText>
  );
  // The solid variant wears `pill` on the pressable itself, the gradient one on the gradient
  // inside it. In the style array the later entry wins, so the solid button's top margin is
  // `spacing.md` instead of the `spacing.sm` of `raised`.
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={loading}
      disabled={inactive}
      haptic
      scaleTo={0.97}
      onPress={() => onPress()}
      style={[
        styles.raised,
        isSolid && [styles.pill, { marginTop: spacing.md, backgroundColor: underBlackInk(accent) }],
        inactive && styles.inactive,
      ]}
    >
      {isSolid ? (
        content
      ) : (
        <KorvelGradient colors={(gradientColors ?? lineStops).map(underBlackInk)} style={styles.pill}>
          {content}
        </KorvelGradient>
      )}
    </PressableSpring>
  );
}

/**
 * `raised` clips its content, which keeps the gradient within the rounded ends.
 */
const styles = StyleSheet.create({
  raised: { marginTop: spacing.sm, borderRadius: radius.pill, overflow: 'hidden', ...boxShadow(shadows.fab) },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.md + 2,
    borderRadius: radius.pill,
  },
  inactive: { opacity: 0.65 },
  label: { color: AUTH_XP.black, fontSize: 16, fontWeight: '800', textAlign: 'center' },
});
