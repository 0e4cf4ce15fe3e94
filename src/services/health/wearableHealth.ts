/** Reads steps, sleep and resting heart rate from the phone's health store. Failures carry a sentence for the user. */
import { round } from '@/core/numbers';
import { addDays, atTime, HOUR_MS, now, startOfDay } from '@/core/time';
import { NO_MEASURES, type WearableMetrics } from '@/core/userState/wearable';
import {
  askForHealth,
  getHealthStoreName,
  type HealthKind,
  type HealthRecord,
  type HealthStoreName,
  openHealthStore,
  readHealth,
} from '@/platform/health';

const PLATFORM_LABELS: Record<HealthStoreName, string> = {
  google_health: 'Google Health',
  apple_health: 'Apple Santé',
};
const STORE_NAMES: Record<HealthStoreName, string> = {
  google_health: 'Google Health Connect',
  apple_health: 'Apple Santé',
};

export const getWearablePlatformLabel = (): string => PLATFORM_LABELS[getHealthStoreName() ?? 'google_health'];

/** False in a browser and in the generic development client, neither of which has a health store. */
export const isWearableHealthSupported = (): boolean => getHealthStoreName() !== undefined;

async function ensureInitialized(): Promise<HealthStoreName> {
  const name = getHealthStoreName();
  if (!name) throw new Error('La synchronisation santé demande l’application installée sur un téléphone.');
  const state = await openHealthStore();
  if (state === 'unavailable') throw new Error(`${STORE_NAMES[name]} n’est pas disponible sur cet appareil.`);
  if (state === 'failed') throw new Error(`Impossible d’initialiser ${STORE_NAMES[name]}.`);
  return name;
}

/** What the user refused, or what fails for another reason, counts as not available. */
async function readOrNull(
  kind: HealthKind,
  from: Date,
  to: Date,
  sum: (records: HealthRecord[]) => number | null,
): Promise<number | null> {
  try {
    const records = await readHealth(kind, from, to);
    return records.length > 0 ? sum(records) : null;
  } catch {
    return null;
  }
}

const readSteps = (time: Date) =>
  readOrNull('steps', startOfDay(time), time, records =>
    Math.max(0, round(records.reduce((total, { value = 0 }) => total + value, 0))),
  );

/**
 * The night that ended today: whatever began between yesterday noon and today noon. A phone and a watch both record the
 * same night, so sessions that overlap count once.
 */
function readSleepHours(time: Date) {
  const [from, until] = [atTime(addDays(time, -1), 12), atTime(time, 12)];
  return readOrNull('sleep', from, time, sessions => {
    let slept = 0;
    let countedUntil = from.getTime();
    const night = sessions.filter(({ start }) => start >= from && start < until);
    for (const { start, end } of night.sort((a, b) => a.start.getTime() - b.start.getTime())) {
      slept += Math.max(0, end.getTime() - Math.max(start.getTime(), countedUntil));
      countedUntil = Math.max(countedUntil, end.getTime());
    }
    return round(slept / HOUR_MS, 1) || null;
  });
}

const readRestingHeartRate = (time: Date) =>
  readOrNull('restingHeartRate', startOfDay(addDays(time, -1)), time, records => {
    const newest = records.reduce((latest, record) => (record.start >= latest.start ? record : latest));
    const rate = round(newest.value ?? 0);
    return rate > 0 ? rate : null;
  });

/** Never prompts. */
export async function fetchWearableMetrics(): Promise<WearableMetrics> {
  const source = await ensureInitialized();
  const time = now();
  const [stepsToday, sleepHoursLastNight, restingHeartRate] = await Promise.all([
    readSteps(time),
    readSleepHours(time),
    readRestingHeartRate(time),
  ]);
  return { ...NO_MEASURES, stepsToday, sleepHoursLastNight, restingHeartRate, syncedAt: time.toISOString(), source };
}

/** Asks for the right to read first. Being granted a part of it is enough. */
export async function connectWearableHealth(): Promise<WearableMetrics> {
  const name = await ensureInitialized();
  if ((await askForHealth()) !== 'granted') throw new Error(`Autorisation ${PLATFORM_LABELS[name]} refusée.`);
  return fetchWearableMetrics();
}
