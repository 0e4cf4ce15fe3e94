/** How a guardian's decisions change a minor's settings, and the guardian's alerts. */
import { DEFAULT_PARENTAL_SETTINGS } from '@/core/accounts/minors';
import type { ParentalSettings } from '@/core/records/user';
import { now } from '@/core/time';
import { formatCount } from '@/i18n/format';
import {
  getScreenTimeDayKey,
  resolveDailyLimitMinutes,
  resolveTodaysBonusMinutes,
  settingsOfToday,
  shouldEnforceScreenTime,
} from '../screenTime';

/** The entries that a patch replaces whole. */
const REPLACED = [
  'approved_contacts',
  'screen_time_bonus_minutes',
  'screen_time_bonus_day',
  'unlock_request',
  'guardian_email_secondary',
  'messaging_restricted',
] as const satisfies (keyof ParentalSettings)[];

/**
 * What a guardian may change. `is_minor` and the main `guardian_email` are not among the entries,
 * and the builder copies by name, so anything else on the object is dropped.
 */
export type GuardianPatch = Pick<
  ParentalSettings,
  | (typeof REPLACED)[number]
  | 'screen_time_enabled'
  | 'daily_limit_minutes'
  | 'active_days'
  | 'contacts_filter_enabled'
  | 'privacy'
>;

/** The extra minutes that a minor requests and a guardian grants. */
export const UNLOCK_MINUTES = 15;
const WARNING_PERCENT = 90;

/**
 * The order of the spreads matters: stored values beat the defaults, and `is_minor` comes last so
 * that a stored false can't undo it. The merge is shallow, so a stored `privacy` replaces the
 * default one whole.
 */
export const effectiveSettings = (stored?: ParentalSettings): ParentalSettings => ({
  ...DEFAULT_PARENTAL_SETTINGS,
  ...stored,
  is_minor: true,
});

/**
 * Gives the complete settings after a patch, with supervision switched on. What the patch leaves
 * out keeps its stored or default value. A numeric limit is brought within bounds (5 becomes 15),
 * an empty `active_days` counts as no choice, and `privacy` is merged choice by choice, so
 * changing one leaves the others.
 */
export function buildGuardianScreenTimeSettings(
  current: ParentalSettings | undefined,
  patch: GuardianPatch,
): ParentalSettings {
  const base = effectiveSettings(current);
  // Tests for undefined and not for falsy, so false, 0, an empty string or an empty list still
  // replaces the stored value. Undefined entries must go, because spreading them would wipe what
  // `base` holds.
  const replaced = REPLACED.filter(name => patch[name] !== undefined).map(name => [name, patch[name]]);
  return {
    ...base,
    ...Object.fromEntries(replaced),
    supervision_enabled: true,
    contacts_filter_enabled: patch.contacts_filter_enabled ?? base.contacts_filter_enabled ?? true,
    screen_time_enabled: patch.screen_time_enabled ?? base.screen_time_enabled ?? true,
    daily_limit_minutes:
      typeof patch.daily_limit_minutes === 'number' ? resolveDailyLimitMinutes(patch) : base.daily_limit_minutes,
    active_days: patch.active_days?.length ? patch.active_days : base.active_days,
    privacy: patch.privacy ? { ...base.privacy, ...patch.privacy } : base.privacy,
  };
}

/** A second grant on the same day adds to the first. */
export const withBonus = (settings: ParentalSettings, minutes: number, time = now()): ParentalSettings => ({
  ...settings,
  screen_time_bonus_minutes: resolveTodaysBonusMinutes(settings, time) + minutes,
  screen_time_bonus_day: getScreenTimeDayKey(time),
});

/**
 * Answers the child's request. `status` and `grant` are independent: without `grant` no minutes
 * are added, even for an approval. The request keeps its other entries, and none is created where
 * there was none.
 */
export const buildClearUnlockRequest = (
  settings: ParentalSettings,
  status: 'approved' | 'denied',
  grant: boolean,
  time = now(),
): ParentalSettings => ({
  ...(grant ? withBonus(settings, UNLOCK_MINUTES, time) : settings),
  ...(settings.unlock_request && { unlock_request: { ...settings.unlock_request, status } }),
});

/** The contacts on which the guardian has still to decide. */
export const waitingContacts = (settings: ParentalSettings): NonNullable<ParentalSettings['approved_contacts']> =>
  Array.isArray(settings.approved_contacts)
    ? settings.approved_contacts.filter(({ approved, blocked }) => approved !== true && blocked !== true)
    : [];

/**
 * Gives one line at most. The reached limit is tested first, since those minutes would pass the
 * warning test as well.
 */
function screenTimeAlert(stored: ParentalSettings, minutesUsed: number, time: Date): string | undefined {
  const settings = settingsOfToday(stored, time);
  if (!shouldEnforceScreenTime(settings)) return undefined;
  const daily = settings.daily_limit_minutes ?? DEFAULT_PARENTAL_SETTINGS.daily_limit_minutes;
  // Today's bonus moves both thresholds. With 90 minutes and a bonus of 15 the limit is 105, and
  // the warning comes at 95 minutes instead of 81.
  const limit = daily + resolveTodaysBonusMinutes(settings, time);
  if (minutesUsed >= limit) return 'Limite de temps d’écran atteinte';
  // Multiplying both sides keeps whole minutes in whole numbers, so the boundary is exact: 81 of
  // 90 gives 8100 against 8100 and warns, 80 gives 8000 and doesn't.
  return minutesUsed * 100 >= limit * WARNING_PERCENT ? 'Temps d’écran bientôt épuisé' : undefined;
}

/** The lines on a child's card. */
export function buildParentalAlerts(
  { settings, minutesUsedToday }: { settings: ParentalSettings; minutesUsedToday: number },
  time = now(),
): string[] {
  const request = settings.unlock_request;
  const waiting = waitingContacts(settings).length;
  // The places are fixed: the request, then screen time, then contacts. A line that doesn't apply
  // is undefined here and filtered out below.
  return [
    request?.status === 'pending' ? `Demande de +${request.minutes ?? UNLOCK_MINUTES} min en attente` : undefined,
    screenTimeAlert(settings, minutesUsedToday, time),
    waiting > 0 ? `${formatCount(waiting, 'contact')} en attente d’approbation` : undefined,
  ].filter(line => line !== undefined);
}
