/*
 * Shows whether the phone's calendar is kept in step, when it last was, and a button to do it now.
 * `useCalendarSync` joins the stored settings with the switch as turned on this screen, and gives
 * the rows ready-made values and two commands. Turning the switch only stores the choice; copying
 * appointments happens on the button. After a successful copy the settings are read again, which
 * renews the line with the last time.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { showDone } from '@/core/passingNotice';
import type { User } from '@/core/records/user';
import { useAppTheme } from '@/core/session/useProductLine';
import { now } from '@/core/time';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { SwitchRow } from '@/design/SwitchRow';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import {
  getLastCalendarSyncAt,
  isCalendarSyncEnabled,
  setCalendarSyncEnabled,
} from '@/features/events/calendar/calendarSyncSettings';
import { requestAndSyncDeviceCalendar } from '@/features/events/calendar/syncDeviceCalendar';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { Translate } from '@/i18n/translate';
import { PressableSpring } from '@/motion/PressableSpring';
import { hasCalendar } from '@/platform/calendar';
import { showMessage } from '@/platform/dialog';
import { buildDeviceCalendarDrafts } from '@/services/brain/calendarEntities';
import { useKorvelBrain } from '@/services/brain/useKorvelBrain';

/** The first two minutes count as one moment. */
export function describeLastSync(t: Translate, lastSyncAt: number | undefined, time = now()): string {
  // Compared with undefined and not by truthiness, so a time of 0 would still count as a sync.
  if (lastSyncAt === undefined) return t('preferences.neverSynced');
  const seconds = Math.floor((time.getTime() - lastSyncAt) / 1000);
  // 119 seconds are still "just now", and 120 give 2 minutes, so the text never says 1 minute. A
  // time slightly ahead of the clock gives a negative number and lands here too.
  if (seconds < 120) return t('preferences.syncedJustNow');
  // Rounded down, like the steps below: 3599 seconds give 59 minutes, and 3600 pass on to 1 hour.
  if (seconds < 3600) return t('preferences.syncedMinutes', { n: Math.floor(seconds / 60) });
  if (seconds < 86_400) return t('preferences.syncedHours', { n: Math.floor(seconds / 3600) });
  // 86,399 seconds are 23 hours and 86,400 are 1 day. Days have no upper limit.
  return t('preferences.syncedDays', { n: Math.floor(seconds / 86_400) });
}

/**
 * Kept outside the hook, so `useLatest` gets the same function on each render. The two reads do
 * not depend on each other and run together.
 */
async function readSettings(uid: string) {
  const [isOn, lastSyncAt] = await Promise.all([isCalendarSyncEnabled(uid), getLastCalendarSyncAt(uid)]);
  return { isOn, lastSyncAt };
}

function useCalendarSync(profile: User) {
  const { t } = useTranslation();
  const { productLine } = useAppTheme();
  // Other people's appointments have no place in this phone's calendar.
  const { ownCalendar } = useKorvelBrain(profile, productLine);
  const settings = useLatest(readSettings, profile.uid);
  const stored = loadedValue(settings);
  // Undefined until the switch is touched here; false is a real choice and must not be mistaken
  // for it.
  const [turned, setTurned] = useState<boolean>();
  const { run, isBusy } = useCommand();
  // The choice made here wins over the stored one, so reloading the settings cannot flip the
  // switch back. `??` is needed: with `||`, a false would fall through to the next value. Before
  // the first read the switch stands on, but is disabled.
  const isOn = turned ?? stored?.isOn ?? true;

  // Counted from the same appointments that `sync` hands over; the result of the sync is a word
  // and carries no number.
  const copied = buildDeviceCalendarDrafts(ownCalendar).length;
  // The keys are the possible results of the sync, so a result can be looked up directly. `as
  // const` keeps each entry a pair of title and body.
  const messages = {
    denied: [t('preferences.syncPermission'), t('preferences.syncPermissionBody')],
    empty: [t('preferences.syncEmpty'), t('preferences.syncEmptyBody')],
    error: ['Erreur', t('preferences.syncError')],
    synced: [t('preferences.syncOk'), t('preferences.syncOkBody', { n: copied })],
  } as const;

  return {
    isOn,
    isReading: stored === undefined,
    isSyncing: isBusy,
    lastSync: describeLastSync(t, stored?.lastSyncAt),
    turn(on: boolean) {
      // Set before the write, so the switch answers at once.
      setTurned(on);
      // Nobody awaits this promise, so a rejection has to be caught here; it is logged without a
      // dialog.
      void setCalendarSyncEnabled(profile.uid, on).catch(failure =>
        console.warn('[profile] calendar switch:', failure),
      );
    },
    sync: () =>
      run(t('preferences.syncError'), async () => {
        // With the switch off, it explains why and stops before the device calendar is asked for.
        // `void` leaves the dialog unawaited, so the button does not stay busy while it is open.
        if (!isOn) return void showMessage(t('preferences.syncDisabled'), t('preferences.syncDisabledBody'));
        const result = await requestAndSyncDeviceCalendar(profile, ownCalendar);
        // Only a successful sync has a new time to read. Awaiting it brings the line up to date
        // before success is announced.
        if (result === 'synced') await settings.reload();
        const [title, body] = messages[result];
        // Success passes by as a notice; a refusal, an empty calendar or an error is told in a
        // dialog.
        if (result === 'synced') showDone(title, body);
        else void showMessage(title, body);
      }),
  };
}

/** The switch of the phone's calendar. A browser has none. */
export const CalendarSyncCard = ({ profile }: { profile: User }) =>
  hasCalendar() ? (
    <KorvelSurface variant="module" style={styles.card}>
      <CalendarRows profile={profile} />
    </KorvelSurface>
  ) : null;

/**
 * A component of its own, so that without a calendar `useCalendarSync` never runs and no settings
 * are read.
 */
function CalendarRows({ profile }: { profile: User }) {
  const { t } = useTranslation();
  const { border } = useThemeColors();
  const accent = useAccentInk();
  // Called once and shared by both rows, so the button sees the switch as it was just turned, even
  // before the choice is stored.
  const calendar = useCalendarSync(profile);
  return (
    <>
      <View style={styles.line}>
        <SwitchRow
          label={t('preferences.calendarSync')}
          hint={t('preferences.calendarSyncHint')}
          value={calendar.isOn}
          disabled={calendar.isReading}
          onChange={calendar.turn}
        />
      </View>
      <View style={[styles.line, styles.sync, { borderColor: border }]}>
        <KorvelText variant="caption" style={styles.fill}>
          {calendar.lastSync}
        </KorvelText>
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={t('preferences.syncNow')}
          aria-busy={calendar.isSyncing}
          disabled={calendar.isSyncing || calendar.isReading}
          haptic
          scaleTo={0.97}
          onPress={calendar.sync}
          style={styles.syncButton}
        >
          {calendar.isSyncing ? (
            <ActivityIndicator aria-hidden size="small" color={accent} />
          ) : (
            <KorvelText variant="caption" accent style={styles.heavy}>
              {t('preferences.syncNow')}
            </KorvelText>
          )}
        </PressableSpring>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.lg, paddingHorizontal: spacing.lg },
  fill: { flex: 1 },
  line: { paddingVertical: spacing.sm },
  sync: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, borderTopWidth: StyleSheet.hairlineWidth },
  // The spinner must not narrow the button.
  syncButton: { alignItems: 'center', justifyContent: 'center', minWidth: 108, minHeight: TOUCH_TARGET },
  heavy: { fontWeight: '800' },
});
