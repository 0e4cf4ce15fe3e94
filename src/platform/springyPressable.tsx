/*
 * Draws a pressable that springs to a smaller or larger scale while it is held and back to 1 on
 * release. One animated value drives both the scale and the dimming, so the two can't drift apart.
 * The press handlers move that value first and then call the caller's own handlers; the properties
 * not used here go on to the pressable. While `staysStill` is set, presses are still reported but
 * nothing moves.
 */
import { useEffect, useMemo, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { animationEngine } from './animation';
import { dimmedAt, type SpringyPressableProps } from './springyPressable.shared';

/**
 * Made once, outside the component: created during a render, it would be a new component type each
 * time, and React would remount the control.
 */
const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export function SpringyPressable(props: SpringyPressableProps) {
  const { style, scaleTo, spring, dims, staysStill, onPressIn, onPressOut, ...rest } = props;
  // The initialiser runs only at the first render, so the same value lives as long as the control.
  // Moving it doesn't render the component again.
  const [scale] = useState(() => new Animated.Value(1));
  const springTo = (to: number) => {
    if (!staysStill) animationEngine.play({ value: scale, to, pace: spring });
  };
  // A control that becomes disabled during a press gets no release event.
  useEffect(() => {
    // `setValue` also stops a spring that is still running, which would otherwise go on moving the
    // control.
    if (staysStill) scale.setValue(1);
  }, [staysStill, scale]);

  // The last style that states an opacity wins, and 1 stands in when none does. It may be an
  // animated value instead of a number, which can't be multiplied below and is then passed on
  // undimmed.
  const own = StyleSheet.flatten(style)?.opacity ?? 1;
  // This style comes after the caller's and replaces its opacity, so the caller's is multiplied
  // in. With an own opacity of 0.5 the output range is 0.45 to 0.5, and a scale of 0.9 gives
  // 0.495. A spring that overshoots 1 goes slightly above 0.5, as the interpolation extends past
  // its range. The memo keeps one interpolation until the opacity or `dims` changes.
  const pressed = useMemo(() => {
    const opacity =
      dims && typeof own === 'number'
        ? scale.interpolate<number>({ inputRange: [0, 1], outputRange: [own * dimmedAt(0), own * dimmedAt(1)] })
        : own;
    return { transform: [{ scale }], opacity };
  }, [scale, dims, own]);

  return (
    <AnimatedPressable
      {...rest}
      style={[style, pressed]}
      onPressIn={event => {
        springTo(scaleTo);
        onPressIn?.(event);
      }}
      onPressOut={event => {
        springTo(1);
        onPressOut?.(event);
      }}
    />
  );
}
