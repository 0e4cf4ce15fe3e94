/*
 * Draws a themed button that gives a haptic signal and then runs its action. One variant decides
 * the text colour, the background and the kind of haptic together, and the label serves both as
 * the visible text and as the name for screen readers.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { accentInk, readableInkOnGradient } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { joueurGameConfirm, joueurGamePress } from '@/motion/joueurGameHaptics';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  label: string;
  onPress: () => void;
  variant?: 'primary' | 'secondary' | 'ghost';
  disabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

export function JoueurActionButton({ label, onPress, variant = 'primary', disabled, testID, style }: Props) {
  const { accent, accentBright, border, cardRadius, ink } = useJoueurTheme();
  const fill = [accentBright, accent];
  // Each ink fits what lies under it: primary text is chosen against both gradient colours, while
  // ghost has no fill of its own and so takes its ink from the bright accent.
  const inks = { primary: readableInkOnGradient(fill), secondary: ink, ghost: accentInk(accentBright) };
  const frame = { borderRadius: cardRadius, borderColor: border };
  return (
    <PressableSpring
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      haptic={variant !== 'ghost'}
      onPress={() => {
        // The haptic comes before the action, so a slow or throwing `onPress` cannot hold it back.
        if (variant === 'primary') joueurGameConfirm();
        else joueurGamePress();
        onPress();
      }}
      style={[styles.button, frame, variant === 'secondary' && styles.secondary, disabled && styles.disabled, style]}
    >
      {variant === 'primary' && (
        <KorvelGradient colors={fill} style={[StyleSheet.absoluteFill, { borderRadius: cardRadius }]} />
      )}
      <KorvelText variant="caption" style={[styles.label, { color: inks[variant] }]}>
        {label}
      </KorvelText>
    </PressableSpring>
  );
}

/**
 * The frame sets a border colour for each variant, but only `secondary` has a border width, so
 * only there does the border show.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET + 2,
    paddingHorizontal: spacing.lg,
    overflow: 'hidden',
  },
  secondary: { backgroundColor: 'rgba(255,255,255,0.04)', borderWidth: StyleSheet.hairlineWidth },
  disabled: { opacity: 0.45 },
  label: { fontSize: 13, fontWeight: '900', letterSpacing: 0.6, textAlign: 'center', textTransform: 'uppercase' },
});
