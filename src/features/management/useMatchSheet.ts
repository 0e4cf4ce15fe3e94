/*
 * Gives the match sheet its commands: growing a player's figures, finalizing or unlocking the
 * report, and sharing it as text. Figure changes pass through one queue kept in a ref, so they are
 * stored one after the other, and each is followed by a reload. Finalizing and unlocking share one
 * command row, whose busy state goes back to the screen. The read-only state is worked out from
 * the match and checked before a figure changes.
 */
import { useRef } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { usersService } from '@/core/accounts/usersService';
import { showDone } from '@/core/passingNotice';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { useThemedScreen } from '@/design/useThemedScreen';
import { formatDate } from '@/i18n/format';
import { showMessage } from '@/platform/dialog';
import { share } from '@/platform/share';
import { teamEventsService } from '@/services/events/teamEventsService';
import { grownLine, QUICK_STEP, type SheetStep } from './managementRules';

const MOST_SHARED = 4;

/**
 * The text holds a title line, a line with city and date, a blank line, then the player lines. A
 * player with 2 goals and neither assists nor rating gives "2b/0p, note N/A". An event without the
 * stats field falls back to an empty object and gets the single sentence instead.
 */
function reportOf({ title, city, starts_at, player_match_stats = {} }: TeamEvent): string {
  const lines = Object.values(player_match_stats)
    .slice(0, MOST_SHARED)
    .map(line => `${line.player_name}: ${line.goals ?? 0}b/${line.assists ?? 0}p, note ${line.rating ?? 'N/A'}`);
  return [
    `Rapport d'après-match. ${title}`,
    `${city} · ${formatDate(starts_at, 'numeric')}`,
    '',
    ...(lines.length > 0 ? lines : ['Aucune stat individuelle.']),
  ].join('\n');
}

interface Sheet {
  match: TeamEvent | undefined;
  isStaff: boolean;
  reload: () => Promise<unknown>;
}

/** The commands on the sheet of the current match. */
export function useMatchSheet({ match, isStaff, reload }: Sheet) {
  const { profile, isAdmin } = useAuth();
  const { isWoman } = useThemedScreen();
  const { run, isRowBusy } = useCommand();
  // A ref, because a tap must see the queue as the previous tap left it, even before the next
  // render.
  const taps = useRef({ count: 0, last: Promise.resolve() });
  // Staff can still edit a finalized report; without a match this is false.
  const isReadOnly = Boolean(match?.match_report_finalized_at) && !isStaff;
  const actor = profile && { user: profile, isAdmin };

  /** Each tap counts: one that comes while another is being stored waits for it. */
  function tap(work: () => Promise<void>): Promise<void> {
    // A failed predecessor is swallowed here, so one failure does not stop the taps behind it. The
    // failure of this tap stays in turn and reaches run.
    const turn = taps.current.last.catch(() => undefined).then(work);
    // Set before anything is awaited, so a second tap in the same moment queues behind this one.
    taps.current.last = turn;
    // The counter gives each tap its own row, "tap 0", then "tap 1", so two taps never share one.
    return run({ row: `tap ${taps.current.count++}`, fallback: 'Enregistrement impossible.' }, () => turn);
  }
  async function grow(event: TeamEvent, uid: string, name: string, step: SheetStep['grow']): Promise<void> {
    if (!actor) return;
    await teamEventsService.updatePlayerMatchStat(event.id, uid, grownLine(name, step), actor);
    // Not awaited, so the next tap in the queue does not wait for the match to be read again.
    void reload();
  }

  async function updateSelectedStat(player: PublicUser | undefined, { grow: step }: SheetStep): Promise<void> {
    if (isReadOnly) return showMessage('Rapport verrouillé', 'Le rapport validé est en lecture seule.');
    if (match && player) await tap(() => grow(match, player.uid, player.display_name, step));
  }

  async function addQuickPlayerStat(): Promise<void> {
    if (isReadOnly) return showMessage('Rapport verrouillé', 'Le rapport validé est en lecture seule.');
    if (!match)
      return showMessage(
        'Aucun match',
        `Créez un entraînement ou un match amical avec des ${isWoman ? 'joueuses' : 'joueurs'}.`,
      );
    // The quick figure goes to the first invitee; an empty list leaves this undefined.
    const [first] = match.invitee_uids;
    if (!first)
      return showMessage('Aucun convoqué', `Ajoutez des ${isWoman ? 'joueuses convoquées' : 'joueurs convoqués'}.`);
    // The name is looked up inside the queued work, so a slow lookup cannot let a later tap
    // overtake this one.
    return tap(async () => {
      const player = await usersService.getPublicById(first);
      if (player) await grow(match, first, player.display_name, QUICK_STEP);
    });
  }

  const setFinalized = (finalized: boolean, title: string, message: string) =>
    run({ row: 'report', fallback: 'Action impossible.' }, async () => {
      if (!match || !actor) return;
      await teamEventsService.setMatchReportFinalized(match.id, finalized, actor);
      // Awaited, unlike after a tap: the notice appears once the reload is through, and not at all
      // if storing or reloading throws.
      await reload();
      showDone(title, message);
    });

  const finalizeReport = () =>
    setFinalized(true, 'Rapport validé', 'Le rapport d’après-match est figé et partageable.');

  const unlockReport = async (): Promise<void> =>
    isStaff
      ? setFinalized(false, 'Rapport déverrouillé', 'Le rapport est à nouveau modifiable.')
      : showMessage('Accès refusé', 'Seul le staff peut déverrouiller un rapport validé.');

  const shareMatchReport = async (): Promise<void> => {
    if (match) await run({ row: 'share', fallback: 'Partage impossible.' }, () => share({ message: reportOf(match) }));
  };

  return {
    isWoman,
    isReadOnly,
    isReportBusy: isRowBusy('report'),
    updateSelectedStat,
    addQuickPlayerStat,
    finalizeReport,
    unlockReport,
    shareMatchReport,
  };
}
