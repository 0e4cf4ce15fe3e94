/*
 * Draws the choice to remember the account and, where the device allows it, the choice to use
 * biometrics. Both chips are controlled: a press only reports the wanted value, and the look
 * changes once the parent passes new props. The biometric choice leans on the other one, because
 * switching it on also asks for the account to be remembered.
 */
import { StyleSheet, View } from 'react-native';
import { withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { AUTH_XP, FAINT_INK, whiteAt } from '@/kits/auth/authLook';
import { PressableSpring } from '@/motion/PressableSpring';
import { ANY_BIOMETRIC } from './biometricCapability';

interface ChipProps {
  label: string;
  /**
   * An empty hint draws nothing, just as a missing one does.
   */
  hint?: string;
  on: boolean;
  onPress: () => void;
}

/**
 * The on flag drives the border, the dot, the tick and the checked state given to screen readers.
 * The dot keeps its size of 20 by 20 when the tick of 16 is absent, so the label doesn't shift.
 */
function ToggleChip({ label, hint, on, onPress }: ChipProps) {
  return (
    <PressableSpring
      role="checkbox"
      aria-label={label}
      aria-checked={on}
      scaleTo={0.97}
      onPress={onPress}
      style={[styles.chip, on && styles.chipOn]}
    >
      <View style={[styles.dot, on && styles.dotOn]}>
        {on && <Icon name="checkmark-circle" size={16} color={AUTH_XP.black} />}
      </View>
      <View style={styles.texts}>
        <KorvelText style={[styles.label, on && styles.labelOn]}>{label}</KorvelText>
        {hint ? <KorvelText style={styles.hint}>{hint}</KorvelText> : null}
      </View>
    </PressableSpring>
  );
}

interface Props {
  rememberMe: boolean;
  onRememberMeChange: (on: boolean) => void;
  biometricEnabled?: boolean;
  /**
   * Without this handler the biometric chip is left out, even when biometricAvailable is true.
   */
  onBiometricChange?: (on: boolean) => void;
  biometricLabel?: string;
  biometricAvailable?: boolean;
}

export function AuthRememberRow({
  rememberMe,
  onRememberMeChange,
  biometricEnabled = false,
  onBiometricChange,
  biometricLabel = ANY_BIOMETRIC,
  biometricAvailable = false,
}: Props) {
  function toggleBiometric() {
    // Remembering is asked for first, and only on the way to on. With both off, the parent hears
    // onRememberMeChange(true) and then onBiometricChange(true). With both on, it hears only
    // onBiometricChange(false), and the account stays remembered.
    if (!biometricEnabled && !rememberMe) onRememberMeChange(true);
    onBiometricChange?.(!biometricEnabled);
  }
  return (
    <View style={styles.row}>
      <ToggleChip label="Mémoriser" on={rememberMe} onPress={() => onRememberMeChange(!rememberMe)} />
      {biometricAvailable && onBiometricChange && (
        <ToggleChip label={biometricLabel} hint="Sécurisé" on={biometricEnabled} onPress={toggleBiometric} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  chip: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: AUTH_XP.border,
    borderRadius: AUTH_XP.radiusMd,
    backgroundColor: whiteAt(0.03),
  },
  chipOn: { borderColor: AUTH_XP.goldBright, backgroundColor: withAlpha(AUTH_XP.goldBright, 0.1) },
  dot: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderWidth: 1,
    borderColor: AUTH_XP.textDim,
    borderRadius: 10,
  },
  dotOn: { borderColor: AUTH_XP.goldBright, backgroundColor: AUTH_XP.goldBright },
  texts: { flex: 1 },
  label: { color: whiteAt(0.8), fontSize: 13, lineHeight: 16 },
  labelOn: { color: AUTH_XP.white, fontWeight: '700' },
  hint: { color: FAINT_INK, fontSize: 11, lineHeight: 14 },
});
