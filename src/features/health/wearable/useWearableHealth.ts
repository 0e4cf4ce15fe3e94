import type { WearableMetrics } from '@/core/userState/wearable';
import type { WearableHistoryEntry } from '@/services/health/wearableHistory';

export interface WearableHealthValue {
  /** The last reading; null before the first and while no store is connected. */
  metrics: WearableMetrics | null;
  /** Newest first. */
  history: WearableHistoryEntry[];
  connected: boolean;
  /** Until the device's stored reading is known. */
  loading: boolean;
  syncing: boolean;
  error: string | null;
  connect: () => Promise<void>;
  refresh: () => Promise<void>;
  disconnect: () => Promise<void>;
  platformLabel: string;
  supported: boolean;
}

const nothing = async () => {};
const DISCONNECTED: WearableHealthValue = {
  metrics: null,
  history: [],
  connected: false,
  loading: false,
  syncing: false,
  error: null,
  connect: nothing,
  refresh: nothing,
  disconnect: nothing,
  platformLabel: 'Google Health',
  supported: false,
};

/** The signed-in player's readings of the phone's health store. They never leave the device. */
export const useWearableHealth = (): WearableHealthValue => DISCONNECTED;
