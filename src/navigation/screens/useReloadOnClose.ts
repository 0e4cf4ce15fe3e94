import { useEffect, useRef } from 'react';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { useIsShownBeside } from './ListBesideDetail';

/** Reads again when the page over this one or beside it has closed, where the user may have changed what is listed. */
export function useReloadOnClose(reload: () => Promise<unknown>): void {
  const hasRecordBeside = useIsShownBeside();
  const isInFront = useIsOnScreen() && !hasRecordBeside;
  const wasInFront = useRef(isInFront);
  useEffect(() => {
    if (isInFront && !wasInFront.current) void reload();
    wasInFront.current = isInFront;
  }, [isInFront, reload]);
}
