/*
 * Gathers what a minor's own supervision page shows and the commands that change it. The stored
 * settings are completed with defaults, then joined with a summary, the minutes used, an
 * invitation code and a journal, which load separately. Changes go through one shared
 * `useCommand`, so `isBusy` and `isRowBusy` speak for all three of them. Changes that take
 * something away from the minor, a stricter limit or a withdrawn contact, ask for confirmation
 * before anything is sent.
 */
import { hasGuardian } from '@/core/accounts/guardianLimits';
import { DEFAULT_PARENTAL_SETTINGS } from '@/core/accounts/minors';
import type { ParentalSettings, User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { confirm } from '@/platform/dialog';
import { parentalActivityJournalService } from '@/services/guardians/activityJournal';
import { minorCommands } from '@/services/guardians/minorCommands';
import { parentalActivityService } from '@/services/guardians/parentalActivityService';
import { parentalGuardianService } from '@/services/guardians/parentalGuardianService';
import {
  beginGently,
  getScreenTimeMinutesUsed,
  resolveDailyLimitMinutes,
  resolveRuntimeMinutesUsed,
  shouldEnforceScreenTime,
} from '@/services/screenTime';
import { formatBeginning, formatLimit } from '../limitRules';
import { type MinorContact, mergeContacts } from './contactList';

/**
 * The four fields that the defaults fill in, so that the code below can read them without checking
 * for undefined.
 */
type OwnSettings = ParentalSettings &
  Required<Pick<ParentalSettings, 'screen_time_enabled' | 'active_days' | 'approved_contacts' | 'privacy'>>;

/** The settings as they apply: an empty list of days means the working week. */
function ownSettings(stored: ParentalSettings = {}): OwnSettings {
  const settings = { ...DEFAULT_PARENTAL_SETTINGS, ...stored };
  // Only the days fall back here: a stored `[]` survives the spread above, since it is a value,
  // and would otherwise leave no active day.
  const { active_days } = settings.active_days.length > 0 ? settings : DEFAULT_PARENTAL_SETTINGS;
  return { ...settings, active_days };
}

type TimeChoice = Pick<ParentalSettings, 'daily_limit_minutes' | 'active_days'>;

/**
 * Expects the settings as they would be after the change, not as they are. The part about the
 * beginning drops out of the sentence when `formatBeginning` gives nothing.
 */
function questionAbout(settings: OwnSettings) {
  const beginning = formatBeginning(settings);
  const helper = hasGuardian(settings) ? 'seul votre tuteur pourra le rouvrir' : 'personne ne pourra le rouvrir';
  return {
    title: 'Limiter votre temps d’écran ?',
    message: `Korvel s’ouvrira ${formatLimit(resolveDailyLimitMinutes(settings))} par jour${beginning ? `, à partir de ${beginning}` : ''}. Jours : ${settings.active_days.join(', ')}. Le reste du temps il sera fermé, et ${helper}.`,
    confirm: 'Limiter',
  };
}

const withdrawalOf = (name: string, isGuarded: boolean) => ({
  title: `Retirer ${name} ?`,
  message: isGuarded
    ? 'Vous ne pourrez plus vous écrire. Seul votre tuteur pourra l’approuver de nouveau.'
    : 'Vous ne pourrez plus vous écrire, jusqu’à ce que vous l’approuviez de nouveau.',
  confirm: 'Retirer',
  destructive: true,
});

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
  // The id of the newest entry is there only as a reason to read again; the loader itself takes
  // the whole stored journal. An empty journal gives undefined.
  const journal = useLatest(
    (childUid, _newestId) => parentalActivityJournalService.list(childUid, stored?.activity_journal),
    uid,
    stored?.activity_journal?.[0]?.id,
  );

  // The higher count wins: 35 mirrored and 42 loaded give 42. As long as nothing is loaded, the 0
  // leaves the mirrored 35.
  const minutesUsed = Math.max(mirrored, loadedValue(counted) ?? 0);
  const { run, isBusy, isRowBusy } = useCommand();
  const change = (patch: ParentalSettings) =>
    run('Modification impossible.', () => minorCommands.updateOwnSettings(uid, patch));
  /** False when it isn't saved. What closes the application, now or on other days, is worth a question. */
  async function limitTime(choice: TimeChoice = {}): Promise<boolean> {
    // `screen_time_enabled` comes after the choice, so calling this without a choice simply
    // switches the limit on.
    const patch = beginGently(stored ?? {}, { ...choice, screen_time_enabled: true }, minutesUsed);
    const isStricter = patch.earlier_limits !== undefined || !shouldEnforceScreenTime(stored);
    let isSaved = false;
    await run('Modification impossible.', async () => {
      // The question describes the stored settings with the patch laid over them, so the minor
      // reads the outcome. A refusal returns before the update and leaves `isSaved` false.
      if (isStricter && !(await confirm(questionAbout(ownSettings({ ...stored, ...patch }))))) return;
      await minorCommands.updateOwnSettings(uid, patch);
      isSaved = true;
    });
    return isSaved;
  }
  // `isListed` is worked out by `mergeContacts` and isn't part of the stored contact, so it is
  // taken off before saving. The uid as row lets `isRowBusy` tell the contacts apart.
  const setContact = ({ isListed: _, ...contact }: MinorContact, approved: boolean) =>
    run({ row: contact.uid, fallback: 'Modification impossible.' }, async () => {
      // Only going from approved to not approved asks first. Approving somebody, or turning down a
      // person who was never approved, is saved at once.
      const isWithdrawn = contact.approved && !approved;
      if (!isWithdrawn || (await confirm(withdrawalOf(contact.name, hasGuardian(settings)))))
        await minorCommands.setOwnContact(uid, { ...contact, approved });
    });

  // Until the summary is there, `contacts` holds the stored ones alone; conversation partners join
  // them once it has loaded.
  return {
    settings,
    minutesUsed,
    summary: loadedValue(summary),
    error: loadError(summary),
    refresh: summary.reload,
    contacts: mergeContacts(loadedValue(summary)?.contacts ?? [], settings.approved_contacts),
    code,
    journal: loadedValue(journal) ?? [],
    change,
    limitTime,
    setContact,
    isBusy,
    isRowBusy,
  };
}

export type OwnSupervision = ReturnType<typeof useOwnSupervision>;
