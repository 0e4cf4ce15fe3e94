import type { Animated } from 'react-native';

/** `atZero` while the value is 0, `atOne` while it is 1, and on a straight line elsewhere. */
export const between = (value: Animated.Value, atZero: number, atOne: number) =>
  value.interpolate<number>({ inputRange: [0, 1], outputRange: [atZero, atOne] });
