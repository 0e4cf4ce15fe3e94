/** Reads the phone's health store. Nothing is ever written to it. */
import { isRunningInExpoGo } from 'expo';
import { Platform } from 'react-native';
import type { HealthKind, HealthRecord, HealthStore, HealthStoreName, HealthStoreState } from './health.shared';
import type { Permission } from './permission';

export type { HealthKind, HealthRecord, HealthStoreName, HealthStoreState } from './health.shared';

/** Undefined in a browser and in Expo Go, where loading either store's package would throw. */
export function getHealthStoreName(): HealthStoreName | undefined {
  if (isRunningInExpoGo()) return undefined;
  return Platform.OS === 'ios' ? 'apple_health' : 'google_health';
}

const load = async (): Promise<HealthStore> =>
  Platform.OS === 'ios' ? (await import('./healthKit')).healthKit : (await import('./healthConnect')).healthConnect;

/** Never prompts. The two functions below call it by themselves. */
export const openHealthStore = async (): Promise<HealthStoreState> =>
  getHealthStoreName() ? (await load()).open() : 'unavailable';

/**
 * 'granted' when at least one kind may be read. An iPhone never reveals a refusal: it answers 'granted', and the
 * refused kinds have no records.
 */
export const askForHealth = async (): Promise<Permission> =>
  (await openHealthStore()) === 'ready' ? (await load()).ask() : 'unavailable';

/** Oldest first. Fails without a store, and on Android for a kind that the user refused. */
export async function readHealth(kind: HealthKind, from: Date, to: Date): Promise<HealthRecord[]> {
  if ((await openHealthStore()) !== 'ready') throw new Error('The health store is not available');
  return (await load()).read(kind, from, to);
}
