/*
 * Reads, watches and saves the one configuration document. Reads and saves pass the stored data
 * through mapPlatformConfig, so an absent document or field turns into defaults. Without a
 * database, both ways of reading give the default configuration.
 */
import { doc, getDoc, onSnapshot, serverTimestamp } from 'firebase/firestore';
import { getDb } from '../backend/documents';
import { readableFailure } from '../backend/failures';
import { transact } from '../backend/writes';
import {
  DEFAULT_PLATFORM_CONFIG,
  mapPlatformConfig,
  type PlatformConfig,
  type PlatformFeatureFlags,
} from './platformConfig';

const PATH = 'platform_config/main';

export interface PlatformConfigPatch {
  maintenance_mode?: boolean;
  maintenance_message?: string;
  feature_flags?: Partial<PlatformFeatureFlags>;
}

export const platformConfigService = {
  async getConfig(): Promise<PlatformConfig> {
    const db = getDb();
    if (!db) return DEFAULT_PLATFORM_CONFIG;
    try {
      return mapPlatformConfig((await getDoc(doc(db, PATH))).data() ?? {});
    } catch (failure) {
      // A single read reports its failure to the caller, whereas a subscription answers a failure
      // with the defaults.
      throw readableFailure(failure);
    }
  },

  /** Returns the unsubscribe function, or undefined without a backend. */
  subscribeConfig(listener: (config: PlatformConfig) => void): (() => void) | undefined {
    const db = getDb();
    if (!db) {
      // The listener runs here before subscribeConfig has returned.
      listener(DEFAULT_PLATFORM_CONFIG);
      return undefined;
    }
    // Firestore ends a listener after an error, so the defaults then stay until someone subscribes
    // again.
    return onSnapshot(
      doc(db, PATH),
      snapshot => listener(mapPlatformConfig(snapshot.data() ?? {})),
      () => listener(DEFAULT_PLATFORM_CONFIG),
    );
  },

  /** Concurrent saves by two operators keep each other's changes. */
  saveConfig: (patch: PlatformConfigPatch, updatedByUid: string): Promise<void> =>
    transact(async (tx, db) => {
      const place = doc(db, PATH);
      // Reading inside the transaction makes a retry start from what the other operator has just
      // saved.
      const current = mapPlatformConfig((await tx.get(place)).data() ?? {});
      // A flag present but undefined would overwrite the current value in the spread below; false
      // passes the filter.
      const changedFlags = Object.entries(patch.feature_flags ?? {}).filter(([, isOn]) => isOn !== undefined);
      tx.set(
        place,
        {
          maintenance_mode: patch.maintenance_mode ?? current.maintenance_mode,
          maintenance_message: patch.maintenance_message ?? current.maintenance_message,
          feature_flags: { ...current.feature_flags, ...Object.fromEntries(changedFlags) },
          updated_at: serverTimestamp(),
          updated_by_uid: updatedByUid,
        },
        { merge: true },
      );
    }),
};
