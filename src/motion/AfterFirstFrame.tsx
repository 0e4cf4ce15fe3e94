import { type ReactNode, startTransition, useEffect, useState } from 'react';

/**
 * Leaves its children out of a screen's first render and adds them in slices, so that the tap that opens the screen is
 * answered sooner. Not `useDeferredValue`: React skips its initial value inside a render that is deferred already.
 */
export function AfterFirstFrame({ children }: { children: ReactNode }) {
  const [isShown, setShown] = useState(false);
  useEffect(() => startTransition(() => setShown(true)), []);
  return isShown && children;
}
