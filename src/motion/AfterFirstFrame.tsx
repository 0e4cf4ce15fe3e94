import { type ReactNode, startTransition, useEffect, useState } from 'react';

/** False in a screen's first render, then true in slices. For what isn't a child, such as the rows of a list. */
export function useIsPastFirstFrame(): boolean {
  const [isPast, setPast] = useState(false);
  useEffect(() => startTransition(() => setPast(true)), []);
  return isPast;
}

/**
 * Leaves its children out of a screen's first render and adds them in slices, so that the tap that opens the screen is
 * answered sooner. Not `useDeferredValue`: React skips its initial value inside a render that is deferred already.
 */
export const AfterFirstFrame = ({ children }: { children: ReactNode }) => useIsPastFirstFrame() && children;
