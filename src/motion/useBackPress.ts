import { useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { BackPressContext } from './backPressContext';
import { useIsOnScreen } from './useIsOnScreen';

/**
 * Handles the back button while `goBack` is set, unless the screen is hidden behind another tab.
 */
export function useBackPress(goBack: (() => void) | undefined): void {
  const isOnScreen = useIsOnScreen();
  const listen = useContext(BackPressContext);
  const way = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    way.current = isOnScreen ? goBack : undefined;
  });
  // The newest listener runs first. Registered once, so this one stays newer than the shell's and
  // older than later screens'.
  useEffect(
    () =>
      listen(() => {
        const go = way.current;
        go?.();
        return go !== undefined;
      }),
    [listen],
  );
}
