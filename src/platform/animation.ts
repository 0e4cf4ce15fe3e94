import { Animated, Platform } from 'react-native';
import type { AnimationEngine, Move } from './animation.shared';

/** Phones animate off the script thread. A browser has no such driver, and warns of each animation that asks for it. */
export const NATIVE_DRIVER = Platform.OS !== 'web';

function animationOf({ value, to, pace }: Move): Animated.CompositeAnimation {
  // Lists postpone rendering rows during an "interaction", and rows animate in all the time.
  const config = { toValue: to, useNativeDriver: NATIVE_DRIVER, isInteraction: false };
  if (!('ms' in pace)) return Animated.spring(value, { ...config, ...pace });
  return Animated.timing(value, { ...config, duration: pace.ms, easing: pace.easing, delay: pace.delay });
}

/**
 * All finite animations go through here. It is an object so that a journey can swap in a faulty
 * engine.
 */
export const animationEngine: AnimationEngine = {
  play: (move, onEnd) => animationOf(move).start(({ finished }) => onEnd?.(finished)),
};
