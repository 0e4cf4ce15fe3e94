/*
 * Draws a labelled button in one of four looks, each a box style with its ink. The look is laid
 * over the shared box, and the dimming of a disabled button comes last.
 */
import { StyleSheet, type ViewStyle } from 'react-native';
import { AdminText } from './AdminText';
import { AdminPressable } from './adminMotion';
import { ADMIN_TOKENS, adminRadius, adminShadow, adminSpace } from './adminTokens';

interface Props {
  label: string;
  onPress: () => void;
  variant?: 'primary' | 'danger' | 'soft' | 'ghost';
  disabled?: boolean;
  /** For screen readers, where several buttons of a list have the same label. */
  accessibilityLabel?: string;
  testID?: string;
}

/**
 * The shared box already has a transparent border of width 1, so 'ghost' just colours it and its
 * size matches the others.
 */
const LOOKS: Record<NonNullable<Props['variant']>, { box: ViewStyle; ink: string }> = {
  primary: {
    box: { backgroundColor: ADMIN_TOKENS.accent, ...adminShadow.glow(ADMIN_TOKENS) },
    ink: ADMIN_TOKENS.accentText,
  },
  danger: { box: { backgroundColor: ADMIN_TOKENS.danger }, ink: ADMIN_TOKENS.accentText },
  soft: { box: { backgroundColor: ADMIN_TOKENS.accentSoft }, ink: ADMIN_TOKENS.champagneBright },
  ghost: { box: { borderColor: ADMIN_TOKENS.borderStrong }, ink: ADMIN_TOKENS.foreground },
};

/**
 * The rest holds accessibilityLabel and testID, which go to the pressable unchanged. onPress is
 * wrapped so that the caller's function doesn't receive the press event.
 */
export function AdminButton({ label, onPress, variant = 'primary', disabled, ...named }: Props) {
  const { box, ink } = LOOKS[variant];
  return (
    <AdminPressable
      {...named}
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={4}
      scaleTo={0.97}
      onPress={() => onPress()}
      style={[styles.box, box, disabled && styles.disabled]}
    >
      <AdminText variant="caption" color={ink} style={styles.label}>
        {label}
      </AdminText>
    </AdminPressable>
  );
}

/**
 * With the hitSlop of 4 on each side, a height of 44 can be touched over at least 52.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: adminSpace.lg,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: adminRadius.pill,
  },
  label: { fontWeight: '800' },
  disabled: { opacity: 0.45 },
});
