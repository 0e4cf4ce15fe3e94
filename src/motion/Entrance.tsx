import { type ReactNode, useLayoutEffect, useMemo, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { between } from './between';
import { korvelMotion, PANE_ENTER_SAFETY_MS } from './tokens';
import { useAnimatedValue } from './useAnimatedValue';
import { useGuardedMotion } from './useGuardedMotion';

export interface Entering {
  ms: number;
  delay: number;
  /** Where it starts, in points below its place. */
  fromY?: number;
}

interface Props {
  entering: Entering;
  atOnce?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Fades in when it is mounted, and never again: a row that changes its place in a list stays as it is. */
export function Entrance({ entering, atOnce = false, style, children }: Props) {
  const [{ ms, delay, fromY }] = useState(entering);
  const progress = useAnimatedValue(0);
  const run = useGuardedMotion();

  useLayoutEffect(() => {
    const pace = { ms, delay: Math.max(delay, 0), easing: korvelMotion.easing.out };
    run({ moves: [{ value: progress, to: 1, pace }], safetyMs: PANE_ENTER_SAFETY_MS, atOnce });
  }, [ms, delay, atOnce, progress, run]);

  const own = StyleSheet.flatten(style)?.opacity;
  const entered = useMemo(
    () => ({
      opacity: typeof own === 'number' ? between(progress, 0, own) : progress,
      ...(fromY ? { transform: [{ translateY: between(progress, fromY, 0) }] } : undefined),
    }),
    [progress, own, fromY],
  );
  return <Animated.View style={[style, entered]}>{children}</Animated.View>;
}
