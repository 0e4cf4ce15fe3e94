/*
 * Shows how far a sequence of steps has come, as a row of bars and as a progress bar for screen
 * readers. Both read the same bounded numbers, so they agree even when the caller's are out of
 * range.
 */
import { StyleSheet, View } from 'react-native';
import { clamp } from '@/core/numbers';
import { withAlpha } from '@/design/colour';
import { spacing } from '@/design/tokens';
import { AUTH_XP, whiteAt } from './authLook';

interface Props {
  /** From 0. */
  stepIndex: number;
  /**
   * Below 1, it counts as 1.
   */
  stepTotal: number;
}

export function AuthProgress({ stepIndex, stepTotal }: Props) {
  // Bounded first, since a total of 0 would give the clamp below an upper limit of -1.
  const total = Math.max(stepTotal, 1);
  // Step 5 of 3 becomes index 2, spoken as 3 of 3; step -2 becomes index 0, spoken as 1 of 3.
  const current = clamp(stepIndex, 0, total - 1);
  const steps = Array.from({ length: total }, (_, step) => step);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={`Étape ${current + 1} sur ${total}`}
      aria-valuemin={0}
      aria-valuemax={total}
      aria-valuenow={current + 1}
      style={styles.row}
    >
      {steps.map(step => (
        <View key={step} style={[styles.step, step < current && styles.done, step === current && styles.current]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 6, paddingVertical: spacing.sm },
  step: { flexShrink: 1, width: 22, height: 4, borderRadius: 2, backgroundColor: whiteAt(0.15) },
  done: { backgroundColor: AUTH_XP.gold },
  current: {
    width: 32,
    backgroundColor: AUTH_XP.goldBright,
    boxShadow: `0 0 6px ${withAlpha(AUTH_XP.goldBright, 0.8)}`,
  },
});
