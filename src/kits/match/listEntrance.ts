export const STAGGERED_CARDS = 6;

/** Cards further down are drawn as they are scrolled to, and would be blank while they waited for their turn. */
export const entranceTurn = (index: number): number => (index < STAGGERED_CARDS ? index : 0);
