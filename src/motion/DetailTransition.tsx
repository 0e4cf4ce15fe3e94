/** No screen uses this yet. */
import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { areaStyle } from './areaStyle';
import { between } from './between';
import { getMotionPreset, type MotionContext } from './presets';
import { sanitizeHostChildren } from './sanitizeHostChildren';
import { korvelMotion } from './tokens';
import { useActiveProgress } from './useActiveProgress';
import { useReducedMotion } from './useReducedMotion';

interface Props {
  active: boolean;
  /**
   * Picks the preset that supplies the spring, the exit time, the sideways shift and the starting
   * scale.
   */
  context?: MotionContext;
  children?: ReactNode;
}

/** Fills its parent; while it isn't active it is dimmed and shifted a little. */
export function DetailTransition({ active, context = 'detail', children }: Props) {
  const { spring, exitMs, shift, scaleFrom } = getMotionPreset(context);
  // The way in follows the preset's spring, while the way out is timed with an ease-in curve, so
  // each direction can be tuned without touching the other.
  const pace = active ? spring : { ms: exitMs, easing: korvelMotion.easing.in };
  const progress = useActiveProgress(active, pace, useReducedMotion());
  // One progress value drives all three properties, which keeps them in step. The content stays
  // mounted at 55% opacity when inactive.
  const look = {
    opacity: between(progress, 0.55, 1),
    transform: [{ translateX: between(progress, shift, 0) }, { scale: between(progress, scaleFrom, 1) }],
  };
  return <Animated.View style={[areaStyle(true), look]}>{sanitizeHostChildren(children)}</Animated.View>;
}
