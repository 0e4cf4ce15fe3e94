import type { PropsWithChildren } from 'react';
import { OnScreenContext, useIsOnScreen } from './useIsOnScreen';

/** Tells its children whether they are on screen, without rendering its owner again when the whole tab is left. */
export function OnScreenWhen({ shown, children }: PropsWithChildren<{ shown: boolean }>) {
  return <OnScreenContext value={useIsOnScreen() && shown}>{children}</OnScreenContext>;
}
