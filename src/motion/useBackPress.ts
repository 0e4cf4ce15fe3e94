import { useEffect, useLayoutEffect, useRef } from 'react';
import { onBackPress } from '@/platform/backButton';
import { useIsOnScreen } from './useIsOnScreen';

/**
 * Handles the back button while `goBack` is set, unless the screen is hidden behind another tab.
 */
export function useBackPress(goBack: (() => void) | undefined): void {
  const isOnScreen = useIsOnScreen();
  const way = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    way.current = isOnScreen ? goBack : undefined;
  });
  // The newest listener runs first. Registered once, so this one stays newer than the shell's and
  // older than later screens'.
  useEffect(
    () =>
      onBackPress(() => {
        const go = way.current;
        go?.();
        return go !== undefined;
      }),
    [],
  );
}
