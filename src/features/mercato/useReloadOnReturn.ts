import { useEffect, useRef } from 'react';
import { useIsOnScreen } from '@/motion/useIsOnScreen';

/** Reads again when the user comes back from a page above, where they may have changed what is shown. */
export function useReloadOnReturn(reload: () => Promise<void>): void {
  const isOnScreen = useIsOnScreen();
  const wasOnScreen = useRef(isOnScreen);
  useEffect(() => {
    if (isOnScreen && !wasOnScreen.current) void reload();
    wasOnScreen.current = isOnScreen;
  }, [isOnScreen, reload]);
}
