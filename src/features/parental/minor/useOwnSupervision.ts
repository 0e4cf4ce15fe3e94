import { DEFAULT_PARENTAL_SETTINGS } from '@/core/accounts/minors';
import type { ParentalSettings, User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { parentalActivityJournalService } from '@/services/guardians/activityJournal';
import { minorCommands } from '@/services/guardians/minorCommands';
import { parentalActivityService } from '@/services/guardians/parentalActivityService';
import { parentalGuardianService } from '@/services/guardians/parentalGuardianService';
import { getScreenTimeMinutesUsed, resolveRuntimeMinutesUsed } from '@/services/screenTime';
import { type MinorContact, mergeContacts } from './contactList';

type OwnSettings = ParentalSettings &
  Required<Pick<ParentalSettings, 'screen_time_enabled' | 'active_days' | 'approved_contacts' | 'privacy'>>;

/** The settings as they apply: an empty list of days means the working week. */
function ownSettings(stored: ParentalSettings = {}): OwnSettings {
  const settings = { ...DEFAULT_PARENTAL_SETTINGS, ...stored };
  const { active_days } = settings.active_days.length > 0 ? settings : DEFAULT_PARENTAL_SETTINGS;
  return { ...settings, active_days };
}

const loadSummary = (uid: string) => parentalActivityService.getSummary(uid);

// The minutes only say when to read again: a minor's record changes every minute.
const loadMinutes = (uid: string, _mirrored: number) => getScreenTimeMinutesUsed(uid);

/** What a minor sees of the supervision of their own account, and may change of it. */
export function useOwnSupervision(user: User) {
  const { uid, parental_settings: stored, parental_runtime: runtime } = user;
  const settings = ownSettings(stored);
  const mirrored = resolveRuntimeMinutesUsed(runtime);

  const summary = useLatest(loadSummary, uid);
  const counted = useLatest(loadMinutes, uid, mirrored);
  const code = useLatest(
    // The code ends when a guardian removes the other one.
    (childUid, _coGuardian) => parentalGuardianService.ensureInviteCode(childUid, { ...stored, is_minor: true }),
    uid,
    stored?.guardian_email_secondary,
  );
  const journal = useLatest(
    (childUid, _newestId) => parentalActivityJournalService.list(childUid, stored?.activity_journal),
    uid,
    stored?.activity_journal?.[0]?.id,
  );

  const { run, isBusy, isRowBusy } = useCommand();
  const change = (patch: ParentalSettings) =>
    run('Modification impossible.', () => minorCommands.updateOwnSettings(uid, patch));
  const setContact = ({ isListed: _, ...contact }: MinorContact, approved: boolean) =>
    run({ row: contact.uid, fallback: 'Modification impossible.' }, () =>
      minorCommands.setOwnContact(uid, { ...contact, approved }),
    );

  return {
    settings,
    minutesUsed: Math.max(mirrored, loadedValue(counted) ?? 0),
    summary: loadedValue(summary),
    error: loadError(summary),
    refresh: summary.reload,
    contacts: mergeContacts(loadedValue(summary)?.contacts ?? [], settings.approved_contacts),
    code,
    journal: loadedValue(journal) ?? [],
    change,
    setContact,
    isBusy,
    isRowBusy,
  };
}

export type OwnSupervision = ReturnType<typeof useOwnSupervision>;
