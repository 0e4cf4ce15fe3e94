/** One reading of the phone's health store, and what it adds to the estimate of a player's load. */
import type { HealthInput } from './health';

/** Null stands for "not available". */
interface WearableMeasures {
  /** Since local midnight. */
  stepsToday: number | null;
  sleepHoursLastNight: number | null;
  /** Like every heart rate here, in beats per minute. */
  restingHeartRate: number | null;
  exerciseHeartRateAvg: number | null;
  /** In kilocalories. */
  activeCaloriesToday: number | null;
  distanceKmToday: number | null;
  workoutDurationMin: number | null;
  /** The heart-rate variability, in milliseconds. */
  hrvMs: number | null;
}

export interface WearableMetrics extends WearableMeasures {
  /** In ISO form. */
  syncedAt: string;
  source: 'google_health' | 'apple_health';
}

export const NO_MEASURES: WearableMeasures = {
  stepsToday: null,
  sleepHoursLastNight: null,
  restingHeartRate: null,
  exerciseHeartRateAvg: null,
  activeCaloriesToday: null,
  distanceKmToday: null,
  workoutDurationMin: null,
  hrvMs: null,
};
const MEASURES = Object.keys(NO_MEASURES) as (keyof WearableMeasures)[];

/** False too for a connected store that has let nothing be read. */
export const hasWearableData = (metrics?: WearableMetrics | null): metrics is WearableMetrics =>
  Boolean(metrics) && MEASURES.some(measure => (metrics?.[measure] ?? null) !== null);

export function applyWearableToHealthInput(input: HealthInput, metrics?: WearableMetrics | null): HealthInput {
  if (!hasWearableData(metrics)) return input;
  return {
    ...input,
    sleepHoursLastNight: metrics.sleepHoursLastNight ?? undefined,
    stepsToday: metrics.stepsToday ?? undefined,
    restingHeartRate: metrics.restingHeartRate ?? undefined,
    wearableConnected: true,
  };
}
