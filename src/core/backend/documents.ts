import {
  connectFirestoreEmulator,
  disableNetwork,
  enableNetwork,
  type Firestore,
  initializeFirestore,
  memoryEagerGarbageCollector,
  memoryLocalCache,
  terminate,
} from 'firebase/firestore';
import { isOffline, onNetworkChange } from '@/platform/network';
import { bestEffort } from '../bestEffort';
import { backendClient } from './app';

const networkWatches = new WeakMap<Firestore, () => void>();

/**
 * On phones the client doesn't see the network change. Told of it, it fails reads at once while offline, and reconnects
 * as soon as the network is back instead of after a backoff of up to a minute.
 */
function followNetwork(db: Firestore): void {
  const apply = (isOnline: boolean) =>
    void bestEffort('[documents] network', () => (isOnline ? enableNetwork : disableNetwork)(db));
  if (isOffline()) apply(false);
  networkWatches.set(db, onNetworkChange(apply));
}

export const getDb = backendClient<Firestore>(
  (app, local) => {
    const db = initializeFirestore(app, {
      ignoreUndefinedProperties: true, // an absent value is left out, not an error
      // Kept any longer, what was read before would be searched through by each further query.
      localCache: memoryLocalCache({ garbageCollector: memoryEagerGarbageCollector() }),
    });
    if (local) connectFirestoreEmulator(db, local.host, local.port);
    followNetwork(db);
    return db;
  },
  db => {
    networkWatches.get(db)?.();
    return terminate(db);
  },
);

/** For commands, which can't go on without a backend. */
export function requireDb(): Firestore {
  const db = getDb();
  if (!db) throw new Error('Korvel n’est pas relié à son serveur');
  return db;
}
