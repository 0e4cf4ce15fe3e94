/*
 * Draws the pressable row that offers a biometric sign-in, with the biometric's name above a
 * shortened address. It keeps no state of its own: the parent passes the address, the label and
 * the busy flag, and hears of a press through the callback. While loading is true the row is
 * dimmed and passed on as disabled.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AUTH_XP } from '@/kits/auth/authLook';
import { PressableSpring } from '@/motion/PressableSpring';
import { maskEmail } from './savedAuth';

interface Props {
  email: string;
  /**
   * Used twice, as the visible title and after "Connexion avec" in the accessibility label, so it
   * has to read well in both.
   */
  biometricLabel: string;
  onPress: () => void;
  loading?: boolean;
}

/**
 * The press handler is wrapped in an arrow function, so the parent's callback gets no arguments,
 * whatever the pressable passes.
 */
export function AuthBiometricButton({ email, biometricLabel, onPress, loading = false }: Props) {
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`Connexion avec ${biometricLabel}`}
      disabled={loading}
      haptic
      onPress={() => onPress()}
      style={[styles.row, loading && styles.busy]}
    >
      <View style={styles.plate}>
        <Icon name="shield" size={20} color={AUTH_XP.black} />
      </View>
      <View style={styles.texts}>
        <KorvelText style={styles.title}>{biometricLabel}</KorvelText>
        <KorvelText variant="caption" numberOfLines={1} style={styles.email}>
          {maskEmail(email)}
        </KorvelText>
      </View>
      <Icon name="chevron-forward" size={18} color={AUTH_XP.textMuted} />
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginBottom: 14,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: AUTH_XP.border,
    borderRadius: AUTH_XP.radiusMd,
    backgroundColor: AUTH_XP.surfaceRaised,
  },
  busy: { opacity: 0.65 },
  plate: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: AUTH_XP.radiusSm,
    backgroundColor: AUTH_XP.gold,
  },
  texts: { flex: 1 },
  title: { color: AUTH_XP.white, fontSize: 15, fontWeight: '700' },
  email: { color: AUTH_XP.textMuted },
});
