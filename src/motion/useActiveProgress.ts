import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { Animated } from 'react-native';
import type { Pace } from '@/platform/animation.shared';
import { SPRING_SAFETY_MS } from './tokens';
import { useAnimatedValue } from './useAnimatedValue';
import { useGuardedMotion } from './useGuardedMotion';

/**
 * A value that follows a flag, 1 while it is on and 0 while it is off. It doesn't animate on mount.
 */
export function useActiveProgress(active: boolean, pace: Pace, atOnce = false): Animated.Value {
  const target = active ? 1 : 0;
  const progress = useAnimatedValue(target);
  const lastTarget = useRef(target);
  const run = useGuardedMotion();

  const follow = useEffectEvent((to: number, atOnce: boolean) => {
    if (to === lastTarget.current && !atOnce) return;
    lastTarget.current = to;
    run({ moves: [{ value: progress, to, pace }], safetyMs: SPRING_SAFETY_MS, atOnce });
  });
  useLayoutEffect(() => follow(target, atOnce), [target, atOnce]);

  return progress;
}
