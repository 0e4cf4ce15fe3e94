import { useEffect, useRef } from 'react';

const DOUBLE_TAP_MS = 280;

/** Tells a tap from a double tap, which is why a single one acts a moment later. */
export function useSurfaceTaps(onTap: () => void, onDoubleTap: () => void): () => void {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);

  return () => {
    const isSecond = waiting.current !== undefined;
    clearTimeout(waiting.current);
    waiting.current = undefined;
    if (isSecond) return onDoubleTap();
    waiting.current = setTimeout(() => {
      waiting.current = undefined;
      onTap();
    }, DOUBLE_TAP_MS);
  };
}
