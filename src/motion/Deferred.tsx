import { type ReactNode, useDeferredValue } from 'react';

/**
 * Renders new `children` in slices that a tap can interrupt, and keeps the last ones on screen meanwhile. For a large
 * screen whose owner renders again with each list that arrives. Never hand the text of a field through it: typing would
 * lose letters.
 */
export const Deferred = ({ children }: { children: ReactNode }) => useDeferredValue(children);
