/** Android's health store. Each record type here needs its `READ_` permission in app.json. */
import {
  getSdkStatus,
  initialize,
  type RecordResult,
  readRecords,
  requestPermission,
  SdkAvailabilityStatus,
} from 'react-native-health-connect';
import type { HealthRecord, HealthStore } from './health.shared';
import { permissionOf } from './permission';

/**
 * `ask` requests exactly these types, and `readAllPages` accepts no others.
 */
const RECORD_TYPES = ['Steps', 'SleepSession', 'RestingHeartRate'] as const;

/** A watch may write steps every minute, which is more than one page a day. */
async function readAllPages<Type extends (typeof RECORD_TYPES)[number]>(type: Type, from: Date, to: Date) {
  const timeRangeFilter = { operator: 'between', startTime: from.toISOString(), endTime: to.toISOString() } as const;
  const records: RecordResult<Type>[] = [];
  let pageToken: string | undefined;
  do {
    // The first request carries no token. Later ones repeat the same filter and order, so the
    // joined pages stay oldest first.
    const page = await readRecords(type, { timeRangeFilter, ascendingOrder: true, ...(pageToken && { pageToken }) });
    records.push(...page.records);
    pageToken = page.pageToken;
  } while (pageToken);
  return records;
}

/**
 * Turns the store's ISO texts into dates; `value` stays undefined for sleep.
 */
const recordOf = (start: string, end: string, value?: number): HealthRecord => ({
  start: new Date(start),
  end: new Date(end),
  value,
});

export const healthConnect: HealthStore = {
  async open() {
    if ((await getSdkStatus()) !== SdkAvailabilityStatus.SDK_AVAILABLE) return 'unavailable';
    // An `initialize` that rejects counts like one that answers false: the store is there but
    // didn't start.
    return (await initialize().catch(() => false)) ? 'ready' : 'failed';
  },

  async ask() {
    const granted = await requestPermission(RECORD_TYPES.map(recordType => ({ accessType: 'read', recordType })));
    // One granted type of the three is enough for 'granted', so a later `read` of another kind can
    // still fail.
    return permissionOf({ granted: granted.length > 0 });
  },

  async read(kind, from, to) {
    if (kind === 'steps')
      return (await readAllPages('Steps', from, to)).map(steps =>
        recordOf(steps.startTime, steps.endTime, steps.count),
      );
    if (kind === 'sleep')
      return (await readAllPages('SleepSession', from, to)).map(sleep => recordOf(sleep.startTime, sleep.endTime));
    // Resting heart rate is what remains after the two checks above; a new `HealthKind` would end
    // up here without a branch of its own.
    const rates = await readAllPages('RestingHeartRate', from, to);
    // A measurement has a single time, which serves as both start and end.
    return rates.map(({ time, beatsPerMinute }) => recordOf(time, time, beatsPerMinute));
  },
};
