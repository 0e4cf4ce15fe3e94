import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** How a view stands at one moment: moved in points, then scaled, then turned by degrees. */
export interface Pose {
  opacity: number;
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
  turn: number;
}

export const AT_REST: Pose = { opacity: 1, x: 0, y: 0, scaleX: 1, scaleY: 1, turn: 0 };

export type LoopingProps = PropsWithChildren<{
  /** At least two, evenly spread over one round. Other poses take over where the round is, without starting it again. */
  poses: Pose[];
  /** Of one round, in milliseconds. */
  duration: number;
  /** Before the first round only, spent in the first pose. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
}>;
