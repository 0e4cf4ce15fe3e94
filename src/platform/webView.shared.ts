import { useEffect, useEffectEvent } from 'react';
import { httpsOriginOf } from './heldFrame';

export interface WebViewProps {
  /** An https address. The view never leaves its origin. */
  url: string;
  /** What screen readers call it. */
  label: string;
  /** The address is refused or the view has crashed. A page that fails to load isn't reported: use a time limit. */
  onError?: () => void;
}

/**
 * The origin that the view is confined to. Without one the address is refused, and `onError` is
 * called.
 */
export function useHeldOrigin({ url, onError }: WebViewProps, forbidden?: string): string | undefined {
  const origin = httpsOriginOf(url);
  const refusedUrl = origin === undefined || origin === forbidden ? url : undefined;
  const reportError = useEffectEvent(() => onError?.());
  useEffect(() => {
    if (refusedUrl !== undefined) reportError();
  }, [refusedUrl]);
  return refusedUrl === undefined ? origin : undefined;
}
