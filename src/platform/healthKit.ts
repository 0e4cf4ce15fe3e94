/** The iPhone's health store. It keeps the phone's and the watch's samples side by side, so they must not be added up. */
import {
  CategoryValueSleepAnalysis,
  isHealthDataAvailableAsync,
  queryCategorySamples,
  queryQuantitySamples,
  queryStatisticsForQuantity,
  requestAuthorization,
} from '@kingstinct/react-native-healthkit';
import type { HealthRecord, HealthStore } from './health.shared';
import { permissionOf } from './permission';

const STEPS = 'HKQuantityTypeIdentifierStepCount';
const SLEEP = 'HKCategoryTypeIdentifierSleepAnalysis';
const RESTING_HEART_RATE = 'HKQuantityTypeIdentifierRestingHeartRate';

const between = (startDate: Date, endDate: Date) => ({ filter: { date: { startDate, endDate } } });
const ALL_OLDEST_FIRST = { limit: 0, ascending: true };

/** One record for the whole span: only the store's own sum counts each step once. */
async function readSteps(from: Date, to: Date): Promise<HealthRecord[]> {
  const { sumQuantity } = await queryStatisticsForQuantity(STEPS, ['cumulativeSum'], {
    ...between(from, to),
    unit: 'count',
  });
  return sumQuantity ? [{ start: from, end: to, value: sumQuantity.quantity }] : [];
}

/** The phases of sleep, merged where they touch or overlap. Time in bed and time awake are not sleep. */
async function readSleep(from: Date, to: Date): Promise<HealthRecord[]> {
  const { inBed, awake } = CategoryValueSleepAnalysis;
  const samples = await queryCategorySamples(SLEEP, { ...between(from, to), ...ALL_OLDEST_FIRST });
  const sessions: HealthRecord[] = [];
  for (const { startDate, endDate, value } of samples) {
    if (value === inBed || value === awake) continue;
    const last = sessions.at(-1);
    if (!last || startDate > last.end) sessions.push({ start: startDate, end: endDate });
    else if (endDate > last.end) last.end = endDate;
  }
  return sessions;
}

async function readRestingHeartRate(from: Date, to: Date): Promise<HealthRecord[]> {
  const options = { ...between(from, to), ...ALL_OLDEST_FIRST, unit: 'count/min' } as const;
  const samples = await queryQuantitySamples(RESTING_HEART_RATE, options);
  return samples.map(({ startDate, endDate, quantity }) => ({ start: startDate, end: endDate, value: quantity }));
}

const READERS = { steps: readSteps, sleep: readSleep, restingHeartRate: readRestingHeartRate };

export const healthKit: HealthStore = {
  open: async () => ((await isHealthDataAvailableAsync()) ? 'ready' : 'unavailable'),
  ask: async () =>
    permissionOf({ granted: await requestAuthorization({ toRead: [STEPS, SLEEP, RESTING_HEART_RATE] }) }),
  read: (kind, from, to) => READERS[kind](from, to),
};
