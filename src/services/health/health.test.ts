/*
 * Covers what the app learns about a player's body and how it is turned into signals: readings
 * from the device's health store, check-ins read by the player or the coach, and the completed
 * days of a program. Readings and check-ins meet in `wearableToWellnessSignals` and
 * `buildWellnessByUid`, whose tables and defaults are pinned down here. The program tests compare
 * two places, the device and the stored document, and wait with `until`, since the document is
 * written after the call has resolved.
 */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { until } from '@tests/until';
import { computeHealthSnapshot } from '@/core/userState/health';
import { NO_MEASURES, type WearableMetrics } from '@/core/userState/wearable';
import { fakeHealth } from '@/platform/health.fake';
import { healthProgramPreferencesService as programs } from './healthProgramPreferencesService';
import { connectWearableHealth, fetchWearableMetrics } from './wearableHealth';
import { wearableHistoryService } from './wearableHistoryService';
import { wellnessCheckinsService } from './wellnessCheckinsService';
import { buildWellnessByUid, wearableToWellnessSignals } from './wellnessSignals';

const kit = startKit();
/**
 * Months count from 0, so 2 is March. These are local times, as the day and night of a reading are
 * the user's own.
 */
const NOON = new Date(2026, 2, 14, 12, 30);
const at = (day: number, hours: number, minutes = 0) => new Date(2026, 2, day, hours, minutes);
const readingOf = (values: Partial<WearableMetrics>): WearableMetrics => ({
  ...NO_MEASURES,
  syncedAt: '',
  source: 'google_health',
  ...values,
});

describe('the health store', () => {
  beforeEach(() => kit.setTime(NOON));

  test('sums up today’s steps, the last night and the newest resting heart rate', async () => {
    const sleep = (start: Date, end: Date) => ({ start, end });
    const once = (time: Date, value: number) => ({ start: time, end: time, value });
    // Steps add up to 1,500. The two recordings of the last night overlap and count as one
    // stretch, 23:00 to 6:23, which is 7 h 23 or 7.4 hours; added up they would be almost 14. The
    // heart rate is the newest, 58.2, rounded to 58.
    fakeHealth.records = {
      steps: [once(at(14, 8), 1_200), once(at(14, 9), 300)],
      sleep: [
        sleep(at(13, 1), at(13, 8)), // the night before
        sleep(at(13, 23), at(14, 6)),
        sleep(at(13, 23, 30), at(14, 6, 23)), // the same night, seen by the watch
      ],
      restingHeartRate: [once(at(13, 7), 61.6), once(at(14, 7), 58.2)],
    };
    expect(await connectWearableHealth()).toEqual({
      ...readingOf({ stepsToday: 1_500, sleepHoursLastNight: 7.4, restingHeartRate: 58 }),
      syncedAt: NOON.toISOString(),
    });
  });

  test('a kind that was refused, or has no record, is missing; no steps are steps', async () => {
    const time = at(14, 8);
    // The step record has no value and reads as 0, while a sleep of no length is no measurement
    // and reads as null, as does the heart rate without a record.
    fakeHealth.records = { steps: [{ start: time, end: time }], sleep: [{ start: time, end: time }] };
    expect(await fetchWearableMetrics()).toMatchObject({
      stepsToday: 0,
      sleepHoursLastNight: null,
      restingHeartRate: null,
    });
  });

  test.each([
    [{ state: 'unavailable' }, 'Google Health Connect n’est pas disponible sur cet appareil.'],
    [{ state: 'failed' }, 'Impossible d’initialiser Google Health Connect.'],
    [{ permission: 'refused' }, 'Autorisation Google Health refusée.'],
    [{ permission: 'refused', name: 'apple_health' }, 'Autorisation Apple Santé refusée.'],
  ])('with %j it says why it can’t be connected', async (store, reason) => {
    Object.assign(fakeHealth, store);
    await expect(connectWearableHealth()).rejects.toThrow(reason);
  });

  // The days 1 to 31 make 31 entries, one too many, so 1 March drops out and 2 March is the
  // oldest.
  test('the history keeps one entry a day, for thirty days and for one person', async () => {
    for (let day = 1; day <= 31; day++) {
      kit.setTime(at(day, 8));
      await wearableHistoryService.append('lea', readingOf({ stepsToday: day }));
    }
    // A second reading on the 31st replaces that day's entry: 99 steps instead of 31, and still
    // thirty entries, newest first.
    const history = await wearableHistoryService.append('lea', readingOf({ stepsToday: 99 }));
    expect([history.length, history[0]?.steps, history.at(-1)?.date]).toEqual([30, 99, '2026-03-02']);
    // `list` gives the latest seven only, though more are kept.
    expect(await wearableHistoryService.list('lea')).toEqual(history.slice(0, 7));
    expect(await wearableHistoryService.list('tom')).toEqual([]);
  });
});

describe('check-ins', () => {
  test('the coach reads the newest of each member, for today only', async () => {
    kit.setTime(NOON);
    const player = await kit.phone('player', inClub('lyon'));
    const send = (fatigue: number, date_key?: string) =>
      player.run(() =>
        wellnessCheckinsService.submit({ uid: player.uid, club_id: 'lyon', date_key, signals: { fatigue } }),
      );
    await send(3);
    // Sets the check-ins a minute apart, so that it is clear which one is newest.
    kit.passTime(60_000);
    await send(6);
    kit.passTime(60_000);
    // Sent last but dated the day before. The coach must see the 6 from today, whereas the
    // player's own latest, below, is this 9.
    await send(9, '2026-03-13');
    const coach = await kit.signIn('coach', inClub('lyon'));

    const checkinsByUid = await wellnessCheckinsService.listLatestForClub('lyon');
    expect(Object.keys(checkinsByUid)).toEqual([player.uid]);
    // What the check-in doesn't say isn't assumed either.
    const members = [player.uid, coach.uid].map(uid => ({ ...userOf('player'), uid }));
    // The player checked in, so what they left out stays out, and `toEqual` would catch an added
    // default. The coach has no check-in and gets assumed values, such as a fatigue of 4.
    const byUid = buildWellnessByUid({ members, checkinsByUid });
    expect(byUid[player.uid]).toEqual({ fatigue: 6, injury_recency_days: null, suspended: false, injured: false });
    expect(byUid[coach.uid]).toMatchObject({ fatigue: 4, sleep_hours: 7 });
    expect(await player.run(() => wellnessCheckinsService.listLatestForUser(player.uid))).toMatchObject({ fatigue: 9 });
  });

  // Reading is forgiving and gives an empty result. Sending must fail loudly, or the player would
  // believe a check-in was stored.
  test('a refused list is empty, a refused check-in fails', async () => {
    await kit.signIn('player', inClub('lyon'));
    expect(await wellnessCheckinsService.listLatestForClub('lyon')).toEqual({});
    await expect(wellnessCheckinsService.submit({ uid: 'somebody', signals: {} })).rejects.toThrow();
  });

  // A neutral starting point; the rows below override just the scores they are about.
  const health = computeHealthSnapshot({
    globalScore: 0,
    upcomingEventsCount: 0,
    pendingConvocations: 0,
    recentMatchCount: 0,
    streakDays: 0,
    profileCompletion: 0,
  });

  // Inputs are the reading, the health snapshot and the check-in, in that order of growing weight:
  // a check-in's fatigue of 9 beats the 4 from a heart rate of 60, and a snapshot recovery of 70
  // gives 7 despite an `hrvMs` of 10. Scores stay at 1 or above, so -8 becomes 1, and 45 rounds up
  // to 5.
  test.each<[Parameters<typeof wearableToWellnessSignals>, object]>([
    [[readingOf({ hrvMs: 100 })], { recovery: 10, wellness_score: 7 }],
    [[readingOf({ hrvMs: 3 })], { recovery: 1 }],
    [[readingOf({ restingHeartRate: 60 })], { fatigue: 4, recovery: 7, wellness_score: 7 }],
    [
      [readingOf({ restingHeartRate: 60 }), null, { fatigue: 9, recovery: 2, wellness_score: 3 }],
      { fatigue: 9, recovery: 2, wellness_score: 3 },
    ],
    [[readingOf({ stepsToday: 13_000 })], { fatigue: 6 }],
    [[readingOf({ stepsToday: 13_000 }), null, { fatigue: 10 }], { fatigue: 10 }],
    [[readingOf({ sleepHoursLastNight: 12 }), null, { recovery: 6, fatigue: 2 }], { wellness_score: 8 }],
    [
      [readingOf({ hrvMs: 10 }), { ...health, fatigueScore: 45, recoveryScore: 70, state: 'OVERLOADED' }],
      { fatigue: 5, recovery: 7, pain: 3 },
    ],
    [[null, { ...health, fatigueScore: -8 }], { fatigue: 1, recovery_hours_since_last: 48 }],
  ])('%j reads as %j', (input, signals) => expect(wearableToWellnessSignals(...input)).toMatchObject(signals));
});

describe('the days of a program', () => {
  // Looks at the document itself, not at the device's copy, which `getCompletedDays` could answer
  // from.
  const stored = (uid: string) =>
    kit.backend.records.get(`users/${uid}/health_program_progress/mental`)?.completed_days;
  test('two phones never undo each other’s days', async () => {
    const person = await kit.signIn('player');
    const { uid } = person;
    const tablet = await kit.phone(person);
    await programs.setCompletedDays(uid, 'mental', [5, 2]);
    await until(() => expect(stored(uid)).toEqual([2, 5]));
    // The document has moved on since this phone last read it.
    kit.backend.records.set(`users/${uid}/health_program_progress/mental`, { completed_days: [2, 3, 5] });
    // This phone doesn't know of day 3. Compared with its own [2, 5], only day 6 has changed, so
    // only 6 is merged into the stored [2, 3, 5]. Sending the whole list would have erased day 3.
    await programs.setCompletedDays(uid, 'mental', [2, 5, 6]);
    await until(() => expect(stored(uid)).toEqual([2, 3, 5, 6]));
    expect(await tablet.run(() => programs.getCompletedDays(uid, 'mental'))).toEqual([2, 3, 5, 6]);
  });

  test('a day that couldn’t be sent is sent by the next start', async () => {
    const { uid } = await kit.signIn('player');
    // The failed write doesn't reach the caller. The day stays marked as unsent on the device, and
    // there is no document yet, so reading answers from the device.
    kit.failWrite(`users/${uid}/health_program_progress`);
    await programs.setCompletedDays(uid, 'mental', [1]);
    expect(await programs.getCompletedDays(uid, 'mental')).toEqual([1]);
    expect(stored(uid)).toBeUndefined();
    kit.backend.faults.write = undefined;
    // Called for its side effect: each load also sends the days that are still waiting.
    await programs.getCompletedDays(uid, 'mental');
    await until(() => expect(stored(uid)).toEqual([1]));
  });

  test('the document wins, and holds numbers only', async () => {
    const { uid } = await kit.signIn('player');
    // Only the days are put on the device, with nothing marked as unsent. Day 1 therefore counts
    // as known to the document, and disappears once a document without it turns up.
    kit.store.texts.set(`v3_health_prog_${uid}_mental`, '[1]');
    expect(await programs.getCompletedDays(uid, 'mental')).toEqual([1]);
    kit.backend.records.set(`users/${uid}/health_program_progress/mental`, { completed_days: [3, 'x', 4] });
    expect(await programs.getCompletedDays(uid, 'mental')).toEqual([3, 4]);
  });
});
