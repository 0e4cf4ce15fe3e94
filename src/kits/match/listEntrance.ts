export const STAGGERED_CARDS = 6;

/**
 * Only the first cards are staggered: later ones render on scroll, and would be blank during their
 * delay.
 */
export const entranceTurn = (index: number): number => (index < STAGGERED_CARDS ? index : 0);
