/** One entry for each day on which a player's wearable was read. It stays on the device. */
import { isMap, numericOnly, type Stored, textOnly } from '@/core/records/read';
import { dayKey } from '@/core/time';
import { turns } from '@/core/turns';
import type { WearableMetrics } from '@/core/userState/wearable';
import { getStoredJson, setStored } from '@/platform/deviceStore';

export interface WearableHistoryEntry {
  /** The local day, as in 2026-03-05. */
  date: string;
  steps: number | null;
  sleepHours: number | null;
  restingHr: number | null;
  activeCalories: number | null;
  distanceKm: number | null;
}

/**
 * Counts entries, not calendar days: with gaps between readings, the 30 kept can reach back
 * further than a month.
 */
const MAX_DAYS = 30;

const keyOf = (uid: string) => `@korvel/wearable_history_v1:${uid}`;

/**
 * Filed under the day of the call, not that of `syncedAt`: a reading taken before midnight and
 * appended after it counts for the new day.
 */
const snapshotFromMetrics = (metrics: WearableMetrics): WearableHistoryEntry => ({
  date: dayKey(),
  steps: metrics.stepsToday,
  sleepHours: metrics.sleepHoursLastNight,
  restingHr: metrics.restingHeartRate,
  activeCalories: metrics.activeCaloriesToday,
  distanceKm: metrics.distanceKmToday,
});

/**
 * Gives a list so that `flatMap` drops an entry without a date. A measure that isn't a number
 * becomes null, and the rest of its day stays.
 */
function entryOf(stored: Stored): WearableHistoryEntry[] {
  const date = textOnly(stored.date);
  const value = (field: string) => numericOnly(stored[field]) ?? null;
  if (!date) return [];
  return [
    {
      date,
      steps: value('steps'),
      sleepHours: value('sleepHours'),
      restingHr: value('restingHr'),
      activeCalories: value('activeCalories'),
      distanceKm: value('distanceKm'),
    },
  ];
}

async function readAll(uid: string): Promise<WearableHistoryEntry[]> {
  const stored = await getStoredJson(keyOf(uid));
  return Array.isArray(stored) ? stored.filter(isMap).flatMap(entryOf) : [];
}

/**
 * `append` reads the list and writes it back whole. Two at once could start from the same list,
 * and the later write would lose the other's entry.
 */
const inTurn = turns();

export const wearableHistoryService = {
  /** Replaces today's entry, and returns the whole history, newest first. */
  append: (uid: string, metrics: WearableMetrics): Promise<WearableHistoryEntry[]> =>
    inTurn(async () => {
      const entry = snapshotFromMetrics(metrics);
      // Keeps one entry per day. The new reading replaces the day's entry whole, so a measure that
      // is null now also erases an earlier number.
      const earlier = (await readAll(uid)).filter(({ date }) => date !== entry.date);
      const history = [entry, ...earlier].slice(0, MAX_DAYS);
      await setStored({ [keyOf(uid)]: JSON.stringify(history) });
      return history;
    }),

  list: async (uid: string, n = 7): Promise<WearableHistoryEntry[]> => (await readAll(uid)).slice(0, n),
};
