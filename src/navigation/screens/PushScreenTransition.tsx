/*
 * Lays a screen over its parent and animates its coming and going. One animated value moves and
 * scales it and a second one fades it, each with its own time on arrival; on leaving they share
 * one pace. The presence hook runs both and tells how long the screen is rendered after `active`
 * turned false. Until then it is out of reach and lets touches through.
 */
import type { ReactNode } from 'react';
import { Animated, Dimensions, StyleSheet } from 'react-native';
import { clamp } from '@/core/numbers';
import { useThemeColors } from '@/design/useThemedScreen';
import { between } from '@/motion/between';
import { korvelMotion } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { usePresence } from '@/motion/usePresence';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { useScreenFocus } from '@/motion/useScreenFocus';
import { OUT_OF_REACH } from '@/platform/reach';

/**
 * Worked out once, when the module loads: 140 points for a window of 400. A later change of width
 * doesn't alter it.
 */
const HIDDEN_X = 0.35 * Dimensions.get('window').width;
const HIDDEN_SCALE = 0.985;

const TIMES = {
  push: { arriveMs: 280, fadeInMs: 240, exitMs: 240 },
  fade: { arriveMs: 260, fadeInMs: 260, exitMs: 200 },
};

interface Props {
  active: boolean;
  /** The theme's background when not given. */
  backgroundColor?: string;
  /** Leaves in `directExitMs` instead of the variant's own time. */
  directExit?: boolean;
  directExitMs?: number;
  variant?: keyof typeof TIMES;
  /** Where it begins, if it leaves a part of its parent in sight. */
  left?: number;
  children?: ReactNode;
}

/** A screen that covers its parent. It leaves the way it came, and its content is unmounted after that. */
export function PushScreenTransition({
  active,
  backgroundColor,
  directExit = false,
  directExitMs = 200,
  variant = 'push',
  left = 0,
  children,
}: Props) {
  const { background } = useThemeColors();
  // A screen that is active when it mounts starts at its end values, so it is simply there.
  const arrival = useAnimatedValue(active ? 1 : 0);
  const opacity = useAnimatedValue(active ? 1 : 0);

  const { easing } = korvelMotion;
  const { arriveMs, fadeInMs, exitMs } = TIMES[variant];
  // A direct exit is held between 140 and 260 ms: 100 becomes 140, 500 becomes 260, and 220 stays.
  const leaving = { ms: directExit ? clamp(directExitMs, 140, 260) : exitMs, easing: easing.in };
  const isPresent = usePresence(active, {
    enter: [
      { value: arrival, to: 1, pace: { ms: arriveMs, easing: easing.out } },
      { value: opacity, to: 1, pace: { ms: fadeInMs, easing: easing.out } },
    ],
    exit: [
      { value: arrival, to: 0, pace: leaving },
      { value: opacity, to: 0, pace: leaving },
    ],
    atOnce: useReducedMotion(),
  });
  const focusRef = useScreenFocus(active);
  // Has to stay below the hooks, which must run in every render, also while nothing is shown.
  if (!isPresent) return null;

  // With 'fade' this is false, which a style list ignores; `arrival` still runs, but moves
  // nothing.
  const sliding = variant === 'push' && {
    transform: [{ translateX: between(arrival, HIDDEN_X, 0) }, { scale: between(arrival, HIDDEN_SCALE, 1) }],
  };
  return (
    <Animated.View
      ref={focusRef}
      {...(active ? undefined : OUT_OF_REACH)}
      style={[
        styles.screen,
        !active && styles.leaving,
        { left, backgroundColor: backgroundColor ?? background, opacity },
        sliding,
      ]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { position: 'absolute', inset: 0, zIndex: 20 },
  leaving: { pointerEvents: 'none' },
});
