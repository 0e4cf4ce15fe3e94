import { useLayoutEffect, useState } from 'react';
import { createFocusKeeper } from '@/platform/reach';

/**
 * Keeps the keyboard focus from falling to `body` when a screen opens or closes; returns the `ref`
 * for the screen's outer view. When the screen comes to the front and no reachable element has the
 * focus, the focus goes to the screen's last focused control, or else to its top. Panes, pushed
 * screens and `Covered` already call it.
 */
export function useScreenFocus(isInFront: boolean): (view: unknown) => void {
  const [keeper] = useState(createFocusKeeper);
  useLayoutEffect(() => (isInFront ? keeper.comeToFront() : undefined), [keeper, isInFront]);
  return keeper.ref;
}
