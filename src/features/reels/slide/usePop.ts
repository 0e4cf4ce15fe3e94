/*
 * Makes a scale bounce when a value changes, by chaining two springs on one guarded motion: out to
 * the peak, then back to 1.
 */
import { useEffect, useEffectEvent } from 'react';
import type { Animated } from 'react-native';
import { korvelMotion, SPRING_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';

/** A scale that springs to `peak` and back whenever that changes. Without a peak it rests. */
export function usePop(peak: number | undefined): Animated.Value {
  const scale = useAnimatedValue(1);
  const run = useGuardedMotion();
  const staysStill = useReducedMotion();

  // Reads the motion setting when a pop starts, so a change of that setting doesn't cause a pop by
  // itself.
  const pop = useEffectEvent((to: number) => {
    const { bouncy, snappy } = korvelMotion.spring;
    const settle = () => run({ moves: [{ value: scale, to: 1, pace: snappy }], safetyMs: SPRING_SAFETY_MS });
    if (!staysStill)
      run({ moves: [{ value: scale, to, pace: bouncy }], safetyMs: SPRING_SAFETY_MS, onEnd: () => settle() });
  });
  useEffect(() => {
    // Also runs on mount, so a peak given from the first render pops at once. The same peak twice
    // in a row pops only once, and going back to undefined starts nothing.
    if (peak !== undefined) pop(peak);
  }, [peak]);
  return scale;
}
