import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { PUSH_ENTER_SAFETY_MS, PUSH_EXIT_SAFETY_MS } from './tokens';
import { type GuardedMove, useGuardedMotion } from './useGuardedMotion';

interface Ways {
  enter: readonly GuardedMove[];
  exit: readonly GuardedMove[];
  atOnce?: boolean;
}

/**
 * Brings in and takes away something that covers the screen, and says whether it is to be drawn: from the moment it is
 * wanted to the end of its exit. Wanted again while it leaves, it turns round where it is.
 */
export function usePresence(wanted: boolean, { enter, exit, atOnce = false }: Ways): boolean {
  const run = useGuardedMotion();
  const [present, setPresent] = useState(wanted);
  if (wanted && !present) setPresent(true);

  const move = useEffectEvent((entering: boolean, atOnce: boolean) => {
    if (entering) run({ moves: enter, safetyMs: PUSH_ENTER_SAFETY_MS, atOnce });
    else if (present) run({ moves: exit, safetyMs: PUSH_EXIT_SAFETY_MS, atOnce, onEnd: () => setPresent(false) });
  });
  useLayoutEffect(() => move(wanted, atOnce), [wanted, atOnce]);

  return present;
}
