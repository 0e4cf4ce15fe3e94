/*
 * Checks two builders from tables: a guardian's patch laid over stored settings, and the alerts
 * for a number of minutes used. The patch rows compare just the entries they name, while the alert
 * rows compare the full list, order included.
 */
import { contact } from '@tests/families';
import type { ParentalSettings } from '@/core/records/user';
import { buildGuardianScreenTimeSettings, buildParentalAlerts, type GuardianPatch } from './guardianSettings';

/**
 * The stored 600 lies above the 480 that a patch can set. The empty patch leaves it alone, which
 * shows that the bounds of 15 and 480 apply to a patched limit and not to a stored one.
 */
const stored = { daily_limit_minutes: 600, active_days: ['Sam'], contacts_filter_enabled: false };

test.each<[GuardianPatch, ParentalSettings]>([
  [{}, { daily_limit_minutes: 600, contacts_filter_enabled: false, screen_time_enabled: true, is_minor: true }],
  [{ daily_limit_minutes: 5 }, { daily_limit_minutes: 15 }],
  [{ daily_limit_minutes: 600 }, { daily_limit_minutes: 480 }],
  [{ active_days: [] }, { active_days: ['Sam'] }],
  [
    { screen_time_enabled: false, contacts_filter_enabled: true, messaging_restricted: false },
    { screen_time_enabled: false, contacts_filter_enabled: true, messaging_restricted: false },
  ],
  [
    { privacy: { parent_can_read_messages: false } },
    { privacy: { share_live_carpool: true, parent_can_read_messages: false, parent_can_access_medical: false } },
  ],
])('the patch %j gives %j', (patch, expected) => {
  expect(buildGuardianScreenTimeSettings(stored, patch)).toMatchObject(expected);
});

const [SOON, REACHED] = ['Temps d’écran bientôt épuisé', 'Limite de temps d’écran atteinte'];
const bonusOn = (day: string) => ({ screen_time_bonus_minutes: 15, screen_time_bonus_day: day });

// Rows without a limit use the default of 90 minutes, so the warning starts at 81. In the last row
// `a` and `c` are waiting, since `b` is approved and `d` blocked.
test.each<[number, ParentalSettings, string[]]>([
  [80, {}, []],
  [81, {}, [SOON]],
  [90, {}, [REACHED]],
  [10, { daily_limit_minutes: 10 }, [REACHED]],
  [90, { screen_time_enabled: false }, []],
  [90, bonusOn('2026-03-05'), []],
  [90, bonusOn('2026-03-04'), [REACHED]],
  [
    85,
    {
      unlock_request: { requested_at: '', minutes: 15, status: 'pending' },
      approved_contacts: [
        contact({ uid: 'a' }, false),
        contact({ uid: 'b' }),
        contact({ uid: 'c' }, false),
        { ...contact({ uid: 'd' }, false), blocked: true },
      ],
    },
    ['Demande de +15 min en attente', SOON, '2 contacts en attente d’approbation'],
  ],
])('%i minutes under %j warn of %j', (minutesUsedToday, over, alerts) => {
  // Half an hour past midnight, a bonus dated the day before no longer counts, while one dated the
  // 5th lifts the limit to 105.
  const settings = { screen_time_enabled: true, ...over };
  expect(buildParentalAlerts({ settings, minutesUsedToday }, new Date('2026-03-05T00:30'))).toEqual(alerts);
});
