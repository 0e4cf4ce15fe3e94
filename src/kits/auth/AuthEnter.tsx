/*
 * Brings its children in with a fade, a rise of 8 and a slight growth from 0.98 to full size.
 * `arrival` runs for a set time and drives both fade and rise, while `scale` follows a spring; one
 * call to `run` starts the two together.
 */
import { type ReactNode, useLayoutEffect } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { between } from '@/motion/between';
import { korvelMotion, PANE_ENTER_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { AUTH_XP } from './authLook';

interface Props {
  delayMs?: number;
  /** Takes all the free space of its row or column. */
  fill?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function AuthEnter({ delayMs = 0, fill = false, style, children }: Props) {
  const reduced = useReducedMotion();
  const arrival = useAnimatedValue(0);
  const scale = useAnimatedValue(0.98);
  const run = useGuardedMotion();

  useLayoutEffect(() => {
    const { easing, spring } = korvelMotion;
    const enter = () =>
      run({
        moves: [
          { value: arrival, to: 1, pace: { ms: AUTH_XP.motionNormal, easing: easing.out } },
          { value: scale, to: 1, pace: spring.smooth },
        ],
        safetyMs: PANE_ENTER_SAFETY_MS,
        atOnce: reduced,
      });
    // Reduced motion skips the delay as well, so nobody waits for a movement that isn't shown.
    if (reduced || delayMs <= 0) return enter();
    const timer = setTimeout(enter, delayMs); // a spring has no delay of its own
    // Stops an entrance that is still waiting when the component goes away or the delay changes.
    return () => clearTimeout(timer);
  }, [delayMs, reduced, arrival, scale, run]);

  // Transforms don't touch the layout, so the neighbours stay still during the rise.
  const entering = {
    opacity: between(arrival, korvelMotion.holdOpacity, 1),
    transform: [{ translateY: between(arrival, 8, 0) }, { scale }],
  };
  // `entering` comes last, so an `opacity` or `transform` in the caller's `style` has no effect.
  return <Animated.View style={[fill && { flex: 1 }, style, entering]}>{children}</Animated.View>;
}
