import type { Permission } from './permission';

export type HealthStoreName = 'google_health' | 'apple_health';
export type HealthKind = 'steps' | 'sleep' | 'restingHeartRate';
/** 'unavailable': not installed or not supported by this device. 'failed': it is there but didn't start. */
export type HealthStoreState = 'ready' | 'unavailable' | 'failed';

export interface HealthRecord {
  start: Date;
  /** The same as `start` for a measurement at one instant. */
  end: Date;
  /** Steps, or beats per minute. Sleep has none: it lasts from `start` to `end`. */
  value?: number;
}

/** What each system's store implements. */
export interface HealthStore {
  open(): Promise<HealthStoreState>;
  ask(): Promise<Permission>;
  read(kind: HealthKind, from: Date, to: Date): Promise<HealthRecord[]>;
}
