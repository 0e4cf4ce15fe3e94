import { useCallback, useLayoutEffect, useRef } from 'react';
import { useIsOnScreen } from './useIsOnScreen';

/**
 * For what follows a wait, such as opening a conversation that had to be looked up: once the person has left this screen
 * it does nothing, because it would take them away from where they went.
 */
export function useWhileOnScreen<Inputs extends unknown[]>(act: (...inputs: Inputs) => unknown) {
  const isOnScreen = useIsOnScreen();
  const allowed = useRef<typeof act>(undefined);
  useLayoutEffect(() => {
    allowed.current = isOnScreen ? act : undefined;
    return () => {
      allowed.current = undefined;
    };
  }, [act, isOnScreen]);
  return useCallback((...inputs: Inputs) => allowed.current?.(...inputs), []);
}
