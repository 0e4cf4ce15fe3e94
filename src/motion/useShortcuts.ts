import { useEffect, useEffectEvent } from 'react';
import { type KeyPress, onKeyPress } from '@/platform/shortcuts';
import { useIsOnScreen } from './useIsOnScreen';

/** Handles keys while this pane is the one on screen. Return true for a key that was handled. */
export function useShortcuts(handle: (press: KeyPress) => boolean): void {
  const isOnScreen = useIsOnScreen();
  const hear = useEffectEvent(handle);
  useEffect(() => (isOnScreen ? onKeyPress(press => hear(press)) : undefined), [isOnScreen]);
}
