import { type ComponentType, useEffect, useSyncExternalStore } from 'react';
import { createStore } from '@/core/store';
import { useRetryWhenOnline } from '@/core/useRetryWhenOnline';

interface Arrival<Props> {
  Component?: ComponentType<Props>;
  failed?: boolean;
}

/**
 * A lazy part of a screen, kept out of the first script and prefetched. Unlike `lazyScreens` it
 * renders no spinner and no error: the caller chooses the fallback.
 */
export function lateComponent<Props>(load: () => Promise<ComponentType<Props>>) {
  const arrival = createStore<Arrival<Props>>({});

  /** Resolves to whether it has loaded. After a failure, the next call tries again. */
  async function fetch(): Promise<boolean> {
    if (arrival.get().Component) return true;
    try {
      arrival.set({ Component: await load() });
      return true;
    } catch {
      arrival.set({ failed: true });
      return false;
    }
  }

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each part, never while rendering
  function useArrival(wanted: boolean): Arrival<Props> {
    useEffect(() => {
      if (wanted) void fetch();
    }, [wanted]);
    const state = useSyncExternalStore(arrival.subscribe, arrival.get);
    useRetryWhenOnline(wanted && state.failed === true, fetch);
    return state;
  }

  return { fetch, useArrival };
}
