import { type ReactNode, startTransition, useEffect, useState } from 'react';
import { afterTap } from '@/platform/afterTap';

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

/** The same in one piece, for a small part in sight: slices wait while React has anything else to do. */
export function AfterAnswer({ children }: { children: ReactNode }) {
  const [isAnswered, setAnswered] = useState(false);
  useEffect(() => {
    let isOver = false;
    afterTap(() => isOver || setAnswered(true));
    return () => {
      isOver = true;
    };
  }, []);
  return isAnswered && children;
}
