import { useMemo } from 'react';
import { readableInkOnGradient, readableOn } from './colour';
import { useGradientStops } from './KorvelGradient';

/**
 * A gradient for a button, and its text colour. A player may choose any two colours and some lines
 * run from dark to light, so the text colour is chosen from the gradient, and a stop on which it
 * would be unreadable is adjusted.
 */
export function ctaFill(stops: readonly string[]): { stops: string[]; ink: string } {
  const ink = readableInkOnGradient(stops);
  return { stops: stops.map(stop => readableOn(stop, ink)), ink };
}

/** The fill of a main action, in the line's colours or the player's own. */
export function useCtaFill() {
  const [from, to] = useGradientStops('cta');
  return useMemo(() => ctaFill([from, to]), [from, to]);
}
