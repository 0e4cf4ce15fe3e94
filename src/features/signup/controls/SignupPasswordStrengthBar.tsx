/*
 * Shows the strength of a password as a bar that fills from the left, with a label below in the
 * same colour. The caller supplies both level and label. The level picks the colour at once, while
 * the layout effect moves the fill to its new length.
 */
import { useLayoutEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { korvelMotion } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { useSignupFlowTheme } from '../theme/signupFlowTheme';

interface Props {
  /** From 0 to 4. */
  level: number;
  label: string;
}

const SAFETY_MS = 900;
/**
 * Indexed by level, so 1 is error, 2 is warning, and 3 and 4 share statusOk. A level outside the
 * list falls back to surfaceMuted, which is also the colour of the track.
 */
const INKS = ['surfaceMuted', 'error', 'warning', 'statusOk', 'statusOk'] as const;

export function SignupPasswordStrengthBar({ level, label }: Props) {
  const { colors } = useSignupFlowTheme();
  const ink = colors[INKS[level] ?? 'surfaceMuted'];
  const filled = useAnimatedValue(0);
  const run = useGuardedMotion();
  const reduced = useReducedMotion();
  useLayoutEffect(() => {
    // Level 2 gives 0.5 and level 4 gives 1. Level 0 gives 0.08 instead of 0, so the fill keeps a
    // minimum length.
    const to = Math.max(0.08, level / 4);
    run({ moves: [{ value: filled, to, pace: korvelMotion.spring.smooth }], safetyMs: SAFETY_MS, atOnce: reduced });
  }, [level, filled, run, reduced]);
  return (
    <View style={styles.block}>
      <View style={[styles.track, { backgroundColor: colors.surfaceMuted }]}>
        <Animated.View style={[styles.fill, { backgroundColor: ink, transform: [{ scaleX: filled }] }]} />
      </View>
      <KorvelText role="status" style={[styles.label, { color: ink }]}>
        {label}
      </KorvelText>
    </View>
  );
}

/**
 * The fill is scaled, not resized, and transformOrigin keeps its left end in place; by default it
 * would grow from the centre.
 */
const styles = StyleSheet.create({
  block: { gap: spacing.xs, marginTop: -spacing.sm, marginBottom: spacing.md },
  track: { height: 6, borderRadius: radius.pill, overflow: 'hidden' },
  fill: { height: 6, borderRadius: radius.pill, transformOrigin: 'left' },
  label: { fontSize: 12, lineHeight: 16, fontWeight: '800' },
});
