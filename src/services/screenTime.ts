/** The minutes that a minor spends in the application each day, and whether any are left. */
import { DEFAULT_PARENTAL_SETTINGS } from '@/core/accounts/minors';
import { clamp } from '@/core/numbers';
import type { ParentalRuntime, ParentalSettings } from '@/core/records/user';
import { addDays, dayKey, now } from '@/core/time';
import { turns } from '@/core/turns';
import { getStored, setStored } from '@/platform/deviceStore';

export type ScreenTimeBlockReason = 'off_day' | 'limit_reached';

export interface ScreenTimeAccess {
  blocked: boolean;
  minutesUsed: number;
  limitMinutes: number;
  reason?: ScreenTimeBlockReason;
}

/** By day of the week, Sunday first. */
export const SCREEN_TIME_DAY_LABELS = ['Dim', 'Lun', 'Mar', 'Mer', 'Jeu', 'Ven', 'Sam'] as const;

const SHORTEST_LIMIT = 15;
const LONGEST_LIMIT = 480;

export const getScreenTimeDayKey = dayKey;

// Stored settings aren't validated, and a non-numeric limit would never be reached.
const minutesOr = (value: unknown, fallback: number): number =>
  typeof value === 'number' && Number.isFinite(value) ? value : fallback;

export const shouldEnforceScreenTime = (settings?: ParentalSettings): boolean => settings?.screen_time_enabled === true;

export const resolveDailyLimitMinutes = (settings?: ParentalSettings): number =>
  clamp(
    minutesOr(settings?.daily_limit_minutes, DEFAULT_PARENTAL_SETTINGS.daily_limit_minutes),
    SHORTEST_LIMIT,
    LONGEST_LIMIT,
  );

export const resolveTodaysBonusMinutes = (settings?: ParentalSettings, time = now()): number =>
  settings?.screen_time_bonus_day === dayKey(time) ? Math.max(0, minutesOr(settings.screen_time_bonus_minutes, 0)) : 0;

/** With the guardian's bonus of the day, which may go beyond the longest limit. */
export const resolveEffectiveLimitMinutes = (settings?: ParentalSettings, time = now()): number =>
  resolveDailyLimitMinutes(settings) + resolveTodaysBonusMinutes(settings, time);

export function isScreenTimeActiveDay(activeDays?: readonly string[], time = now()): boolean {
  const days = Array.isArray(activeDays) && activeDays.length > 0 ? activeDays : DEFAULT_PARENTAL_SETTINGS.active_days;
  return days.some(day => day === SCREEN_TIME_DAY_LABELS[time.getDay()]);
}

/** The settings as they apply today. What a guardian has decided applies at once, the minor's own choice a little later. */
export function settingsOfToday(settings: ParentalSettings = {}, time = now()): ParentalSettings {
  const { earlier_limits: earlier, guardian_limits: decided } = settings;
  if (!earlier || !(dayKey(time) < earlier.until)) return settings;
  // Named one by one: the minor writes this map, and nothing else in it may count.
  const { screen_time_enabled, daily_limit_minutes, active_days } = earlier;
  return { ...settings, screen_time_enabled, daily_limit_minutes, active_days, ...decided };
}

/**
 * A minor's choice with the day on which it begins: now, or on the next allowed day if it would close the application
 * right away.
 */
export function beginGently(
  stored: ParentalSettings,
  choice: ParentalSettings,
  minutesUsed: number,
  time = now(),
): ParentalSettings {
  const wanted = { ...stored, ...choice };
  const isOpen =
    isScreenTimeActiveDay(wanted.active_days, time) && minutesUsed < resolveEffectiveLimitMinutes(wanted, time);
  if (isOpen || !shouldEnforceScreenTime(wanted)) return { ...choice, earlier_limits: undefined };
  const before = settingsOfToday(stored, time);
  const { daily_limit_minutes, active_days } = before;
  const next = [1, 2, 3, 4, 5, 6, 7].map(days => addDays(time, days));
  const until = dayKey(next.find(day => isScreenTimeActiveDay(wanted.active_days, day)));
  const screen_time_enabled = shouldEnforceScreenTime(before);
  return { ...choice, earlier_limits: { until, screen_time_enabled, daily_limit_minutes, active_days } };
}

/** What the guardian sees: the count of whichever device wrote last. */
export const resolveRuntimeMinutesUsed = (runtime?: ParentalRuntime, time = now()): number =>
  runtime?.date === dayKey(time) ? Math.max(0, minutesOr(runtime.minutes_used, 0)) : 0;

const counterKey = (uid: string, time: Date) => `korvel_screen_time:${uid}:${dayKey(time)}`;

export async function getScreenTimeMinutesUsed(uid: string, time = now()): Promise<number> {
  const stored = await getStored(counterKey(uid, time));
  return Math.max(0, Number.parseInt(stored ?? '', 10) || 0);
}

async function mirrorForGuardian(uid: string, runtime: ParentalRuntime): Promise<void> {
  const { writeMirror } = await import('@/core/backend/mirror');
  await writeMirror(`users/${uid}`, { parental_runtime: runtime });
}

const inTurn = turns();

/**
 * Returns the new count. The device's counter decides the block, so nothing waits for the
 * guardian's copy.
 */
export const recordScreenTimeMinute = (uid: string, time = now()): Promise<number> =>
  inTurn(async () => {
    const minutes = (await getScreenTimeMinutesUsed(uid, time)) + 1;
    await setStored({ [counterKey(uid, time)]: String(minutes) });
    mirrorForGuardian(uid, { date: dayKey(time), minutes_used: minutes }).catch(() => undefined);
    return minutes;
  });

/** Minutes that the minor has used on another device count on this one too. */
export const countOtherDevices = (uid: string, runtime?: ParentalRuntime, time = now()): Promise<void> =>
  inTurn(async () => {
    const mirrored = resolveRuntimeMinutesUsed(runtime, time);
    if (mirrored > (await getScreenTimeMinutesUsed(uid, time)))
      await setStored({ [counterKey(uid, time)]: String(mirrored) });
  });

/** The caller decides whether the rules apply to this person at all. */
export async function evaluateScreenTimeAccess(
  uid: string,
  stored?: ParentalSettings,
  time = now(),
): Promise<ScreenTimeAccess> {
  const settings = settingsOfToday(stored, time);
  const limitMinutes = resolveEffectiveLimitMinutes(settings, time);
  if (settings.screen_time_enabled === false) return { blocked: false, minutesUsed: 0, limitMinutes };
  if (!isScreenTimeActiveDay(settings.active_days, time))
    return { blocked: true, minutesUsed: 0, limitMinutes, reason: 'off_day' };
  const minutesUsed = await getScreenTimeMinutesUsed(uid, time);
  return minutesUsed >= limitMinutes
    ? { blocked: true, minutesUsed, limitMinutes, reason: 'limit_reached' }
    : { blocked: false, minutesUsed, limitMinutes };
}
