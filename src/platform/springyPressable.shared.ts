import type { ReactNode, Ref } from 'react';
import type { PressableProps, StyleProp, View, ViewStyle } from 'react-native';
import type { Spring } from './animation.shared';

export interface SpringyPressableProps extends Omit<PressableProps, 'style' | 'children'> {
  ref?: Ref<View>;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The scale reached while it is pressed. */
  scaleTo: number;
  spring: Spring;
  /** A press also dims the control's own opacity a little, so that a disabled or busy one still looks it. */
  dims: boolean;
  staysStill: boolean;
}

/** Of the control's own opacity, at this scale. */
export const dimmedAt = (scale: number): number => 0.9 + 0.1 * scale;
