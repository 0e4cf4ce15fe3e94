/*
 * Checks how a minor's daily limit is worked out, when the application closes, and how the minutes
 * are counted and copied to the account. The clock is set by hand, because limits, bonuses and
 * counters all depend on the local day. The first groups put a counter into the device store and
 * evaluate settings against it; the last two sign in a minor and read the account back from the
 * backend.
 */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { DEFAULT_PARENTAL_SETTINGS } from '@/core/accounts/minors';
import { type ParentalSettings, userFromFirestore } from '@/core/records/user';
import { setStored } from '@/platform/deviceStore';
import { parentalUnlockService } from './guardians/parentalUnlockService';
import {
  beginGently,
  evaluateScreenTimeAccess,
  getScreenTimeMinutesUsed,
  recordScreenTimeMinute,
  resolveEffectiveLimitMinutes,
  resolveRuntimeMinutesUsed,
} from './screenTime';

const kit = startKit();
const THURSDAY = '2026-03-05';
const SATURDAY = '2026-03-07';
beforeEach(() => kit.setTime(`${THURSDAY}T17:00`));

/**
 * Goes through the same reader as a real account, so the cases start from raw stored values, even
 * badly typed ones.
 */
const settingsOf = (stored: object) => userFromFirestore('child', { parental_settings: stored }).parental_settings;
/**
 * The bonus counts only on the day it names; by default that is the day to which the clock is set.
 */
const bonus = (minutes: unknown, day = THURSDAY) => ({
  screen_time_bonus_minutes: minutes,
  screen_time_bonus_day: day,
});
const signInMinor = (settings = {}) =>
  kit.signIn('player', {
    profile: { age: 14 },
    parental_settings: { ...DEFAULT_PARENTAL_SETTINGS, is_minor: true, ...settings },
  });
/**
 * Reads the record afresh on each call, so it shows what has reached the backend by then.
 */
const accountOf = (uid: string) => userFromFirestore(uid, kit.backend.records.get(`users/${uid}`) ?? {});

// 10 is raised to the shortest limit of 15. 600 is cut to 480 before the bonus is added, which
// makes 495. Yesterday's bonus and a negative one add nothing, and text instead of a number falls
// back to 90 and no bonus.
test.each([
  [{}, 90],
  [{ daily_limit_minutes: 10 }, 15],
  [{ daily_limit_minutes: 600, ...bonus(15) }, 495],
  [{ daily_limit_minutes: 60, ...bonus(15, '2026-03-04') }, 60],
  [{ daily_limit_minutes: 60, ...bonus(-15) }, 60],
  [{ daily_limit_minutes: 'beaucoup', ...bonus('15') }, 90],
])('the limit of %j is %i minutes', (stored, limit) => {
  expect(resolveEffectiveLimitMinutes(settingsOf(stored))).toBe(limit);
});

// The limit is reached at 90, not after it. A counter is read up to its first non-digit, and a
// negative or unreadable one is 0. An empty list of days means the default days, which include
// Thursday but not Saturday. On a closed day the counter isn't read, so 5 stored minutes are
// reported as 0.
test.each([
  [THURSDAY, '89', [], 89, undefined],
  [THURSDAY, '90', [], 90, 'limit_reached'],
  [THURSDAY, '12abc', [], 12, undefined],
  [THURSDAY, '-3', [], 0, undefined],
  [THURSDAY, 'abc', [], 0, undefined],
  [THURSDAY, '5', ['Sam'], 0, 'off_day'],
  [SATURDAY, '200', [], 0, 'off_day'],
  [SATURDAY, '5', ['Sam'], 5, undefined],
])('on %s, counter "%s", days %j: %i minutes, blocked for %s', async (day, counter, days, minutesUsed, reason) => {
  kit.setTime(`${day}T00:30`); // still the day before in Greenwich
  await setStored({ [`korvel_screen_time:child:${day}`]: counter });
  // screen_time_enabled is left out on purpose of the call: only an explicit false skips the
  // checks.
  expect(await evaluateScreenTimeAccess('child', { active_days: days })).toEqual({
    blocked: reason !== undefined,
    minutesUsed,
    limitMinutes: 90,
    reason,
  });
});

describe('a limit that a minor chooses', () => {
  const weekdays = { screen_time_enabled: true, active_days: ['Lun', 'Mar'] };
  // beginGently runs at the time the caller has set, and only then does the clock move to `day`.
  // The choice is thus made on one day and judged on another, with minutesUsed as the counter of
  // the judged day.
  const blocksOn = async (day: string, stored: ParentalSettings, choice: ParentalSettings, minutesUsed = 0) => {
    const settings = { ...stored, ...beginGently(stored, choice, minutesUsed) };
    kit.setTime(`${day}T17:00`);
    await setStored({ [`korvel_screen_time:child:${day}`]: String(minutesUsed) });
    return (await evaluateScreenTimeAccess('child', settings)).reason;
  };

  // Monday 9 March is the next allowed day, so the earlier settings, here switched off, hold on
  // the 7th and 8th. On Wednesday the choice applies, and Wednesday isn't in it. In the last case
  // the guardian's Friday-only rule overrides the earlier settings and closes Saturday at once.
  test.each<[string, ParentalSettings, string | undefined]>([
    ['2026-03-07', {}, undefined],
    ['2026-03-08', {}, undefined],
    ['2026-03-11', {}, 'off_day'],
    // Until Monday, what a guardian has decided goes on.
    ['2026-03-07', { guardian_limits: { screen_time_enabled: true, active_days: ['Ven'] } }, 'off_day'],
  ])('on a Saturday closes nothing before the next allowed day: on %s with %j, %s', async (day, stored, reason) => {
    kit.setTime(`${SATURDAY}T17:00`);
    expect(await blocksOn(day, { screen_time_enabled: false, ...stored }, weekdays)).toBe(reason);
  });

  // 45 used minutes exceed the new limit of 30, so Thursday keeps 90 and stays open. On Friday the
  // 30 apply, and 45 minutes block.
  test('below the minutes already used begins on the next day, and a looser one at once', async () => {
    const stored = { screen_time_enabled: true, daily_limit_minutes: 90 };
    expect(await blocksOn(THURSDAY, stored, { daily_limit_minutes: 30 }, 45)).toBeUndefined();
    kit.setTime(`${THURSDAY}T17:00`);
    expect(await blocksOn('2026-03-06', stored, { daily_limit_minutes: 30 }, 45)).toBe('limit_reached');
    // The strict comparison also demands the key with undefined: spread over stored settings, it
    // clears a delay left by an earlier choice.
    expect(beginGently(stored, { daily_limit_minutes: 120 }, 45)).toStrictEqual({
      daily_limit_minutes: 120,
      earlier_limits: undefined,
    });
  });
});

test('minutes count without a network, reach the guardian later, and start again at midnight', async () => {
  const { uid } = await signInMinor();
  await kit.goOffline();
  await recordScreenTimeMinute(uid);
  expect(await recordScreenTimeMinute(uid)).toBe(2);
  await kit.goOnline();
  const mirrored = () => resolveRuntimeMinutesUsed(accountOf(uid).parental_runtime);
  // The copy for the guardian is sent without being awaited, so the test has to poll for it.
  await until(() => expect(mirrored()).toBe(2));

  kit.setTime('2026-03-06T00:01');
  // Nothing is erased at midnight. The device looks under a key with the new date, and the
  // mirrored count carries the old date, so both read 0.
  expect([await getScreenTimeMinutesUsed(uid), mirrored()]).toEqual([0, 0]);
});

test('a request for more time leaves the settings alone, and a second one waits for the answer', async () => {
  const { uid } = await signInMinor({ daily_limit_minutes: 30 });
  await parentalUnlockService.requestUnlock(uid);
  // The request sits beside the limit, which stays 30 while the answer is pending.
  expect(accountOf(uid).parental_settings).toMatchObject({
    daily_limit_minutes: 30,
    unlock_request: { minutes: 15, status: 'pending' },
  });
  kit.passTime(1000);
  await expect(parentalUnlockService.requestUnlock(uid)).rejects.toThrow('déjà en attente');
});
