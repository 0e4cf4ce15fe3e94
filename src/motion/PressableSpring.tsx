import { type ReactNode, useMemo, useState } from 'react';
import { Animated, Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { korvelHaptics } from './haptics';
import { korvelMotion, NATIVE_DRIVER } from './tokens';
import { useReducedMotion } from './useReducedMotion';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export interface PressableSpringProps extends Omit<PressableProps, 'style' | 'children'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The scale reached while it is pressed. */
  scaleTo?: number;
  haptic?: boolean;
}

/** The standard pressable. A double tap runs twice: a handler that creates, books or pays needs `useOnce`. */
export function PressableSpring({
  style,
  scaleTo = 0.98,
  haptic = false,
  onPress,
  onPressIn,
  onPressOut,
  ...rest
}: PressableSpringProps) {
  const reduced = useReducedMotion();
  const [scale] = useState(() => new Animated.Value(1));
  const springTo = (toValue: number) => {
    if (reduced) scale.setValue(1);
    else Animated.spring(scale, { toValue, ...korvelMotion.spring.snappy, useNativeDriver: NATIVE_DRIVER }).start();
  };

  // The press dims the control's own opacity further, so that a disabled one still looks it.
  const own = Number(StyleSheet.flatten(style)?.opacity ?? 1);
  const pressed = useMemo(
    () => ({
      opacity: scale.interpolate({ inputRange: [0, 1], outputRange: [0.9 * own, own] }),
      transform: [{ scale }],
    }),
    [scale, own],
  );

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
      onPress={event => {
        if (haptic) korvelHaptics.press();
        onPress?.(event);
      }}
    />
  );
}
