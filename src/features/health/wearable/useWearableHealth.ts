/*
 * Keeps one user's wearable reading, its history and the connection status in a single state
 * object tied to their uid. On opening, the stored reading is shown first and then renewed from
 * the health store; connecting and refreshing go through `sync`, and all new readings pass through
 * `record`, which shows and then stores them. Every such run calls `start` first and gets a test
 * for whether it is still the newest, so a later run, a disconnection or an account change
 * silences the earlier one.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { getErrorMessage } from '@/core/errors';
import { latest } from '@/core/latest';
import { useAuth } from '@/core/session/useAuth';
import type { WearableMetrics } from '@/core/userState/wearable';
import { onForegroundChange } from '@/platform/foreground';
import {
  keepWearableConnection,
  readWearableConnection,
  removeWearableConnection,
} from '@/services/health/wearableConnection';
import {
  connectWearableHealth,
  fetchWearableMetrics,
  getWearablePlatformLabel,
  isWearableHealthSupported,
} from '@/services/health/wearableHealth';
import { type WearableHistoryEntry, wearableHistoryService } from '@/services/health/wearableHistoryService';

/**
 * Limits the history read on opening; after a new reading, the list returned by `append` replaces
 * it.
 */
const HISTORY_DAYS = 30;
const UNSUPPORTED = 'Connexion santé disponible uniquement sur iOS et Android.';

interface WearableState {
  /** The last reading; null before the first and while no store is connected. */
  metrics: WearableMetrics | null;
  /** Newest first. */
  history: WearableHistoryEntry[];
  connected: boolean;
  /** Until the device's stored reading is known and has been renewed. */
  loading: boolean;
  /**
   * Covers `connect` and `refresh`; the renewal on opening shows as `loading` instead.
   */
  syncing: boolean;
  /**
   * Cleared when a synchronisation starts and on disconnecting. A failed renewal on opening
   * doesn't set it.
   */
  error: string | null;
}

export interface WearableHealthValue extends WearableState {
  connect: () => Promise<void>;
  refresh: () => Promise<void>;
  disconnect: () => Promise<void>;
  platformLabel: string;
  supported: boolean;
}

const FIRST: WearableState = {
  metrics: null,
  history: [],
  connected: false,
  loading: true,
  syncing: false,
  error: null,
};

/**
 * The signed-in player's readings of the phone's health store, renewed whenever the application returns to the
 * foreground. They never leave the device.
 */
export function useWearableHealth(): WearableHealthValue {
  const uid = useAuth().profile?.uid;
  const [held, setHeld] = useState({ uid, state: FIRST });
  // Resetting during render makes React render again before anything is painted, so one account's
  // readings never appear under another. An effect would come a frame too late.
  if (held.uid !== uid) setHeld({ uid, state: FIRST });
  const { state } = held;
  const { connected } = state;

  // `latest` is passed as the initialiser, so it runs once and the same `start` serves the
  // opening, `sync` and `disconnect`. Separate ones couldn't overtake each other.
  const [start] = useState(latest);
  // Compares the uid inside the updater, so a change from a run begun under the previous account
  // is dropped.
  const change = useCallback(
    (changes: Partial<WearableState>) =>
      setHeld(now => (now.uid === uid ? { uid, state: { ...now.state, ...changes } } : now)),
    [uid],
  );

  /** An overtaken reading is neither shown nor stored: the user may have disconnected meanwhile. */
  const record = useCallback(
    async (read: () => Promise<WearableMetrics>, isNewest: () => boolean) => {
      const metrics = await read();
      if (!uid || !isNewest()) return;
      change({ connected: true, metrics });
      const history = await wearableHistoryService.append(uid, metrics);
      // Asked again because the user may disconnect while the history is being written. Without
      // this, the next call would store a connection that had just been removed.
      if (!isNewest()) return;
      change({ history });
      await keepWearableConnection(uid, metrics);
    },
    [uid, change],
  );

  useEffect(() => {
    const isNewest = start();
    async function open(owner: string) {
      const metrics = await readWearableConnection(owner);
      const history = await wearableHistoryService.list(owner, HISTORY_DAYS);
      if (!isNewest()) return;
      // Spreading null adds nothing, so without a stored reading the history is shown and
      // `connected` stays false.
      change({ history, ...(metrics && { connected: true, metrics }) });
      if (metrics && isWearableHealthSupported()) await record(fetchWearableMetrics, isNewest);
    }
    // A failure leaves the stored reading on the screen.
    const opened = uid ? open(uid).catch(() => undefined) : Promise.resolve();
    // Runs after a failure too, since that was caught above, and also when nobody is signed in.
    // Otherwise `loading` would stay true.
    void opened.then(() => change({ loading: false }));
    return () => void start();
  }, [uid, start, change, record]);

  const sync = useCallback(
    async (read: () => Promise<WearableMetrics>, fallback: string) => {
      const isNewest = start();
      change({ syncing: true, error: null });
      try {
        await record(read, isNewest);
      } catch (failure) {
        // An overtaken run leaves `error` and `syncing` alone, as they now belong to the newer run
        // or were reset by `disconnect`.
        if (isNewest()) change({ error: getErrorMessage(failure, fallback) });
      } finally {
        if (isNewest()) change({ syncing: false });
      }
    },
    [start, change, record],
  );

  const connect = useCallback(async () => {
    if (isWearableHealthSupported()) await sync(connectWearableHealth, 'Connexion impossible.');
    else change({ error: UNSUPPORTED });
  }, [sync, change]);

  const refresh = useCallback(
    () => (connected ? sync(fetchWearableMetrics, 'Synchronisation impossible.') : connect()),
    [connected, sync, connect],
  );

  const disconnect = useCallback(async () => {
    // Comes before the removal, so that a reading still under way counts as overtaken and isn't
    // recorded afterwards.
    start();
    change({ connected: false, metrics: null, syncing: false, error: null });
    if (uid) await removeWearableConnection(uid);
  }, [uid, start, change]);

  // Subscribes while connected only, so returning to the foreground never starts a first
  // connection through the `connect` branch of `refresh`.
  useEffect(
    () => (connected ? onForegroundChange(inForeground => inForeground && void refresh()) : undefined),
    [connected, refresh],
  );

  return useMemo(
    () => ({
      ...state,
      connect,
      refresh,
      disconnect,
      platformLabel: getWearablePlatformLabel(),
      supported: isWearableHealthSupported(),
    }),
    [state, connect, refresh, disconnect],
  );
}
