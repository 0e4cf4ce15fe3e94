import { useLayoutEffect, useState } from 'react';
import { createFocusKeeper } from '@/platform/reach';

/**
 * Keeps the keyboard's focus from falling to the page when a screen opens or closes; returns the `ref` of the screen's
 * outer view. When the screen comes to the front and nothing within reach has the focus, it goes to the control that
 * last had it there, or else to the top of the screen. Panes, pushed screens and `Covered` already call it.
 */
export function useScreenFocus(isInFront: boolean): (view: unknown) => void {
  const [keeper] = useState(createFocusKeeper);
  useLayoutEffect(() => (isInFront ? keeper.comeToFront() : undefined), [keeper, isInFront]);
  return keeper.ref;
}
