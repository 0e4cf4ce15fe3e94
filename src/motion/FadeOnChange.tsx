import { type ReactNode, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { Animated } from 'react-native';
import { areaStyle } from './areaStyle';
import { sanitizeHostChildren } from './sanitizeHostChildren';
import { korvelMotion } from './tokens';
import { useAnimatedValue } from './useAnimatedValue';
import { useGuardedMotion } from './useGuardedMotion';
import { useReducedMotion } from './useReducedMotion';

interface Props {
  contentKey: string;
  ms: number;
  safetyMs: number;
  /** Where new content starts, in points to the right of its place. */
  fromX?: number;
  /** Or in points below it. */
  fromY?: number;
  fill?: boolean;
  onBusyChange?: (busy: boolean) => void;
  children?: ReactNode;
}

/** Content with a new key replaces the old at once and rises from a low opacity. The first content is simply there. */
export function FadeOnChange({
  contentKey,
  ms,
  safetyMs,
  fromX = 0,
  fromY = 0,
  fill = true,
  onBusyChange,
  children,
}: Props) {
  const reduced = useReducedMotion();
  const opacity = useAnimatedValue(1);
  const translateX = useAnimatedValue(0);
  const translateY = useAnimatedValue(0);
  const run = useGuardedMotion();
  const shownKey = useRef(contentKey);

  const fadeIn = useEffectEvent(() => {
    const pace = { ms, easing: korvelMotion.easing.out };
    if (!reduced) onBusyChange?.(true);
    run({
      moves: [
        { value: opacity, from: korvelMotion.holdOpacity, to: 1, pace },
        { value: translateX, from: fromX, to: 0, pace },
        ...(fromY ? [{ value: translateY, from: fromY, to: 0, pace }] : []),
      ],
      safetyMs,
      atOnce: reduced,
      onEnd: () => onBusyChange?.(false),
    });
  });
  // Before paint, so that the new content never flashes in its final state.
  useLayoutEffect(() => {
    if (shownKey.current !== contentKey) fadeIn();
    shownKey.current = contentKey;
  }, [contentKey]);

  return (
    <Animated.View style={[areaStyle(fill), { opacity, transform: [fromY ? { translateY } : { translateX }] }]}>
      {sanitizeHostChildren(children)}
    </Animated.View>
  );
}
