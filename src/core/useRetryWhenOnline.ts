import { useEffect, useLayoutEffect, useRef } from 'react';
import { onNetworkChange } from '@/platform/network';

/** Devices report a network slightly before it carries requests, and the backend's client has to reconnect first. */
export const NETWORK_SETTLE_MS = 400;

/** Calls `retry` once each time the network returns, if `hasFailed` holds then. The loading hooks already do this. */
export function useRetryWhenOnline(hasFailed: boolean, retry: () => unknown): void {
  const pendingRetry = useRef<() => unknown>(undefined);
  useLayoutEffect(() => {
    pendingRetry.current = hasFailed ? retry : undefined;
  });
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = onNetworkChange(isOnline => {
      clearTimeout(timer);
      if (isOnline) timer = setTimeout(() => pendingRetry.current?.(), NETWORK_SETTLE_MS);
    });
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, []);
}
