/** That a player has connected the phone's health store, with its last reading. It stays on the device. */
import { isMap, numericOnly, oneOf, type Stored, toText } from '@/core/records/read';
import { parsedJson } from '@/core/text';
import { NO_MEASURES, type WearableMetrics } from '@/core/userState/wearable';
import { getStored, removeStored, setStored } from '@/platform/deviceStore';

const keyOf = (uid: string) => `@korvel/wearable_health_v1:${uid}`;

function metricsOf(stored: Stored): WearableMetrics {
  const measures = { ...NO_MEASURES };
  for (const measure of Object.keys(NO_MEASURES) as (keyof typeof NO_MEASURES)[])
    measures[measure] = numericOnly(stored[measure]) ?? null;
  return {
    ...measures,
    syncedAt: toText(stored.syncedAt),
    source: oneOf(stored.source, ['apple_health'] as const) ?? 'google_health',
  };
}

/** The last reading; undefined when no store is connected. What can't be understood is removed. */
export async function readWearableConnection(uid: string): Promise<WearableMetrics | undefined> {
  const text = await getStored(keyOf(uid));
  if (text === undefined) return undefined;
  const stored = parsedJson(text);
  if (isMap(stored) && stored.connected === true && isMap(stored.metrics)) return metricsOf(stored.metrics);
  await removeWearableConnection(uid);
  return undefined;
}

export const keepWearableConnection = (uid: string, metrics: WearableMetrics): Promise<void> =>
  setStored({ [keyOf(uid)]: JSON.stringify({ connected: true, metrics }) });

export const removeWearableConnection = (uid: string): Promise<void> => removeStored(keyOf(uid));
