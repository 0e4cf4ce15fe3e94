import type { ViewProps } from 'react-native';

/** In fractions of the box, from its top left corner. */
export interface GradientPoint {
  x: number;
  y: number;
}

export interface GradientProps extends ViewProps {
  colors: readonly [string, string, ...string[]];
  /** Where each colour lies, from 0 to 1; evenly spread without it. */
  locations?: readonly [number, number, ...number[]];
  start: GradientPoint;
  end: GradientPoint;
}
