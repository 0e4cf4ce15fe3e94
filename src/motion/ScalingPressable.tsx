import { type ReactNode, type Ref, useEffect, useMemo } from 'react';
import {
  Animated,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native';
import { animationEngine } from '@/platform/animation';
import { between } from './between';
import { korvelHaptics } from './haptics';
import { korvelMotion } from './tokens';
import { useAnimatedValue } from './useAnimatedValue';
import { useReducedMotion } from './useReducedMotion';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** In a browser, `Pressable` would otherwise wait three frames before it reacts to a press. */
const WITHOUT_DELAY = { delayPressIn: 0 };

export interface ScalingPressableProps extends Omit<PressableProps, 'style' | 'children'> {
  ref?: Ref<View>;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The scale reached while it is pressed. */
  scaleTo?: number;
  haptic?: boolean;
}

/** What `PressableSpring` and `PressableScale` are made of. */
export function ScalingPressable({
  style,
  scaleTo,
  dims,
  haptic = false,
  onPress,
  onPressIn,
  onPressOut,
  ...rest
}: ScalingPressableProps & { scaleTo: number; dims: boolean }) {
  const staysStill = useReducedMotion() || Boolean(rest.disabled);
  const scale = useAnimatedValue(1);
  const springTo = (to: number) => {
    if (!staysStill) animationEngine.play({ value: scale, to, pace: korvelMotion.spring.snappy });
  };
  // A control that becomes disabled during a press gets no release event.
  useEffect(() => {
    if (staysStill) scale.setValue(1);
  }, [staysStill, scale]);

  // The press dims the control's own opacity further, so that a disabled or busy one still looks it.
  const own = StyleSheet.flatten(style)?.opacity ?? 1;
  const pressed = useMemo(
    () => ({ transform: [{ scale }], opacity: dims && typeof own === 'number' ? between(scale, 0.9 * own, own) : own }),
    [scale, dims, own],
  );

  return (
    <AnimatedPressable
      {...WITHOUT_DELAY}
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
      onPress={event => {
        if (haptic) korvelHaptics.press();
        onPress?.(event);
      }}
    />
  );
}
