import type { Animated } from 'react-native';

export interface Spring {
  damping: number;
  stiffness: number;
  mass: number;
}

export interface Timing {
  ms: number;
  /** The engine's own curve when not given. */
  easing?: (progress: number) => number;
  delay?: number;
}

/** How a value travels: in a given time, or on a spring. */
export type Pace = Timing | Spring;

/** Animates a value from where it is, replacing its current animation. */
export interface Move {
  value: Animated.Value;
  to: number;
  pace: Pace;
}

export interface AnimationEngine {
  /**
   * `onEnd` gets false when the move was cut short. It can be lost or come twice: nothing may
   * depend on it alone.
   */
  play: (move: Move, onEnd?: (finished: boolean) => void) => void;
}
