import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** One keyframe: translated in points, then scaled, then rotated in degrees. */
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
  /**
   * At least two, evenly spread over one cycle. New poses take over mid-cycle, without a restart.
   */
  poses: Pose[];
  /** The length of one cycle, in milliseconds. */
  duration: number;
  /** Before the first round only, spent in the first pose. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
}>;
