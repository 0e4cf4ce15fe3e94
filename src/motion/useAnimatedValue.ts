import { useState } from 'react';
import { Animated } from 'react-native';

/** One value for the component's whole life. The framework's hook of this name doesn't exist in a browser. */
export const useAnimatedValue = (initial: number): Animated.Value => useState(() => new Animated.Value(initial))[0];
