/** A wearable's reading in words. The adjustments that it makes to the scores are in `core/userState/wearable`. */
import { hasWearableData, type WearableMetrics } from '@/core/userState/wearable';
import { formatDate, formatNumber } from '@/i18n/format';

/**
 * Stands for an absent number; an absent synchronisation time gives `…` instead.
 */
const MISSING = 'Non dispo.';
type Value = number | null | undefined;

/**
 * Tests the type and not the truth of the value, so 0 gives `0 kcal` while null and undefined give
 * the text for a missing value.
 */
const withUnit = (value: Value, unit: string): string => (typeof value === 'number' ? `${value} ${unit}` : MISSING);

/** 8 240 */
export const formatStepsValue = (steps: Value): string => (typeof steps === 'number' ? formatNumber(steps) : MISSING);
/** 7.5 h */
export const formatSleepValue = (hours: Value): string => withUnit(hours, 'h');
/** 58 bpm */
export const formatHeartRateValue = (bpm: Value): string => withUnit(bpm, 'bpm');
/** 420 kcal */
export const formatCaloriesValue = (calories: Value): string => withUnit(calories, 'kcal');
/** 6.2 km */
export const formatDistanceValue = (km: Value): string => withUnit(km, 'km');

/** 14 mars, 08:30 */
export const formatWearableSyncedAt = (iso?: string): string => (iso ? formatDate(new Date(iso), 'dayTime') : '…');

/**
 * The `undefined` in the value type makes the compiler insist on a fallback for sources that
 * aren't listed.
 */
const SOURCES: Record<string, string | undefined> = { apple_health: 'Apple Santé', google_health: 'Google Health' };

/**
 * `apple_health` gives `Apple Santé`; an unlisted or absent source gives the caller's fallback.
 */
export const wearableSourceLabel = (source: string | undefined, fallback: string): string =>
  SOURCES[source ?? ''] ?? fallback;

/** Why values are missing; null when the three that count are there. */
export function wearableDataDisclaimer(metrics: WearableMetrics, fallbackLabel: string): string | null {
  // Both messages name the source, so the label is worked out before either case is chosen.
  const label = wearableSourceLabel(metrics.source, fallbackLabel);
  // Comes first because a reading without data calls for a look at the permissions, not for a list
  // of measures.
  if (!hasWearableData(metrics))
    return `${label} est connecté, mais aucune donnée n’a été lue. Vérifiez les autorisations dans les réglages de votre téléphone.`;
  // A measure that is present leaves `false`, which the filter removes. With null steps and a null
  // resting rate, the list reads `pas, FC repos`; a measured 0 isn't missing.
  const missing = [
    metrics.stepsToday === null && 'pas',
    metrics.sleepHoursLastNight === null && 'sommeil',
    metrics.restingHeartRate === null && 'FC repos',
  ].filter(Boolean);
  return missing.length > 0
    ? `Certaines données (${missing.join(', ')}) ne sont pas encore disponibles dans ${label}.`
    : null;
}
