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

/** Takes a value from wherever it stands, in place of the move that it was making. */
export interface Move {
  value: Animated.Value;
  to: number;
  pace: Pace;
}

export interface AnimationEngine {
  /** `onEnd` hears false when the move was cut short. It can be lost or come twice: nothing may depend on it alone. */
  play: (move: Move, onEnd?: (finished: boolean) => void) => void;
}
