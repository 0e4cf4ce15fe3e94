import { useSyncExternalStore } from 'react';
import { patchStore, type Store } from '@/core/store';

/** A form that outlives its view. Only whoever reads it renders while somebody types. */
export function useDraft<Draft extends object>(
  store: Store<Draft>,
): [draft: Draft, change: (changes: Partial<Draft>) => void] {
  return [useSyncExternalStore(store.subscribe, store.get), changes => patchStore(store, changes)];
}
