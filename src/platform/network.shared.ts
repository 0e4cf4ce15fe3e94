import { createStore } from '@/core/store';

/** The device counts as online until its platform reports otherwise. */
export function createNetworkState() {
  const online = createStore(true);
  return {
    report(isOnline: boolean): void {
      if (isOnline !== online.get()) online.set(isOnline);
    },
    /** True only when the device knows it has no network. False doesn't promise that the server answers. */
    isOffline: (): boolean => !online.get(),
    /** Calls the listener each time the network goes or returns, until the returned function is called. */
    onNetworkChange: online.subscribe,
  };
}
