import { useEffect, useLayoutEffect, useRef } from 'react';
import { onBackPress } from '@/platform/backButton';
import { useIsOnScreen } from './useIsOnScreen';

/** Takes the back button while there is a way back, unless the screen waits behind another tab. */
export function useBackPress(goBack: (() => void) | undefined): void {
  const isOnScreen = useIsOnScreen();
  const way = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    way.current = isOnScreen ? goBack : undefined;
  });
  // The newest listener is asked first: this one comes after the shell's, and stays before those of later screens.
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
