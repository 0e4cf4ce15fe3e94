import { useCallback, useRef, useState } from 'react';
import { type NavDirection, useMotionCommands } from './KorvelMotionProvider';

/** The side from which a shell's next pane comes. The shell calls `noteNav` just before it switches. */
export function useShellNavDirection(order: readonly string[]) {
  const { recordNav } = useMotionCommands();
  const [direction, setDirection] = useState<NavDirection>(1);
  const lastKey = useRef<string>(undefined);

  const noteNav = useCallback(
    (next: string): NavDirection => {
      const noted = order.length > 0 ? recordNav(lastKey.current ?? next, next, order) : 1;
      lastKey.current = next;
      setDirection(noted);
      return noted;
    },
    [order, recordNav],
  );
  return { direction, noteNav };
}
