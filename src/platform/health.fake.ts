/*
 * Answers health requests from fields that a test sets. Asking and reading both go through
 * `openHealthStore`, so an undefined `name` or another `state` stops both.
 */
import type { HealthKind, HealthRecord, HealthStoreName, HealthStoreState } from './health.shared';
import type { Permission } from './permission';

class FakeHealth {
  /** Undefined stands for a browser or Expo Go. */
  name: HealthStoreName | undefined = 'google_health';
  state: HealthStoreState = 'ready';
  permission: Permission = 'granted';
  asked = 0;
  /** Oldest first. Reading a kind that is missing here fails, like one that the user refused. */
  records: Partial<Record<HealthKind, HealthRecord[]>> = { steps: [], sleep: [], restingHeartRate: [] };

  reset(): void {
    Object.assign(this, new FakeHealth());
  }
}

export const fakeHealth = new FakeHealth();

export const getHealthStoreName = (): HealthStoreName | undefined => fakeHealth.name;
export const openHealthStore = async (): Promise<HealthStoreState> =>
  fakeHealth.name ? fakeHealth.state : 'unavailable';

export async function askForHealth(): Promise<Permission> {
  if ((await openHealthStore()) !== 'ready') return 'unavailable';
  // Counts only the requests that found the store ready.
  fakeHealth.asked++;
  return fakeHealth.permission;
}

export async function readHealth(kind: HealthKind, from: Date, to: Date): Promise<HealthRecord[]> {
  const records = fakeHealth.records[kind];
  // An empty list passes this check, so a kind without records gives [] and only a missing one
  // throws.
  if (!records || (await openHealthStore()) !== 'ready') throw new Error('The health store gives no such records');
  // Keeps whatever overlaps the span, ends included: sleep from 23:00 to 07:00 is found from
  // midnight on.
  return records.filter(({ start, end }) => end >= from && start <= to);
}
