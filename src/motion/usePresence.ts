import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { PUSH_ENTER_SAFETY_MS, PUSH_EXIT_SAFETY_MS } from './tokens';
import { type GuardedMove, useGuardedMotion } from './useGuardedMotion';

interface Ways {
  enter: readonly GuardedMove[];
  exit: readonly GuardedMove[];
  atOnce?: boolean;
}

/**
 * Animates an overlay in and out, and returns whether to render it: from when `wanted` turns true
 * until its exit ends. If it is wanted again during the exit, it reverses from where it is.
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
