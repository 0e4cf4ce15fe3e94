/*
 * Drives the recording of live match actions: choosing a player, reading the minute, adding and
 * removing actions, and finally carrying the totals over to the players' profiles. Each command
 * first refuses if the report is read-only, then checks its own conditions, and only then calls
 * the service. The hook keeps just the chosen player and the typed minute; the actions themselves
 * stay on the event it is given.
 */
import { useState } from 'react';
import { showDone } from '@/core/passingNotice';
import type { LiveAction, LiveActionKind } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { useAppTheme } from '@/core/session/useProductLine';
import { useCommand } from '@/core/useCommand';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { confirm, showMessage } from '@/platform/dialog';
import type { Confirmation } from '@/platform/dialog.shared';
import { LIVE_ACTION_LABELS } from '@/services/events/eventLabels';
import { getPresentInviteeUids } from '@/services/events/eventRules';
import { teamEventsService } from '@/services/events/teamEventsService';
import { mayStart } from './earlyStart';
import { viewerOf } from './eventViewer';
import { livePlayersOf, readMinute } from './liveStatsRules';
import { usePlayerNames } from './usePlayerNames';

const WORDS = {
  men: {
    player: 'Joueur',
    choose: 'Sélectionnez un joueur.',
    question: 'Les buts et passes seront ajoutés aux profils joueurs (+1 match). Continuer ?',
    applied: 'Profils joueurs mis à jour.',
  },
  women: {
    player: 'Joueuse',
    choose: 'Sélectionnez une joueuse.',
    question: 'Les buts et passes seront ajoutés aux profils joueuses (+1 match). Continuer ?',
    applied: 'Profils joueuses mis à jour.',
  },
};

/**
 * The list follows the answers, but only the coach changes the selection: new answers and recorded
 * actions don't.
 */
function usePlayerChoice(event: TeamEvent | undefined) {
  const present = event ? getPresentInviteeUids(event) : [];
  const { names, error, retry } = usePlayerNames(present);
  // Tests for the key and not the name, because an account that is gone can be present in the map
  // with an undefined name. With nobody present this is true at once, so the first player of the
  // line-up can be chosen.
  const isComplete = present.every(uid => names.has(uid));
  const players = event ? livePlayersOf(event, names) : [];
  const [chosenUid, choose] = useState<string>();
  // Sets state during render, which React allows under a condition that ends: once a uid is chosen
  // this can't run again. Waiting for all the names matters, or the first name to arrive would win
  // over the first player of the list.
  if (chosenUid === undefined && isComplete && players[0]) choose(players[0].uid);
  // If the chosen player leaves the list, this becomes undefined while the uid stays, so nobody
  // else is selected silently and addAction asks for a choice.
  const chosen = players.find(({ uid }) => uid === chosenUid);
  return { players, chosen, choose, isLoading: !isComplete && !error, error, retry };
}

export interface LiveStatsOptions {
  /** What the minute's field shows until somebody types another. */
  currentMinute?: string;
  /** What is asked and said when the season's totals take the match, in place of this hook's own texts. */
  totals?: { question: Confirmation; done: [title: string, message: string] };
}

function removalOf({ type, player_name, minute }: LiveAction, event: TeamEvent): Confirmation {
  // Lines that don't apply end up false or undefined here and are filtered out of the message.
  const follows = [
    type === 'goal' && 'Le score baisse d’un but.',
    event.stats_applied_at && 'Les totaux de la saison, déjà mis à jour, ne changent pas.',
  ];
  return {
    title: 'Retirer cette action ?',
    message: [`${LIVE_ACTION_LABELS[type]} · ${player_name} · ${minute}'.`, ...follows].filter(Boolean).join(' '),
    confirm: 'Retirer',
    destructive: true,
  };
}

const sayLocked = () => void showMessage('Rapport verrouillé', 'Ce rapport validé est en lecture seule.');

export function useLiveStats(event: TeamEvent | undefined, { currentMinute = '', totals }: LiveStatsOptions = {}) {
  const { profile, isAdmin } = useAuth();
  const words = WORDS[useAppTheme().isWoman ? 'women' : 'men'];
  const choice = usePlayerChoice(event);
  // Undefined means that nothing was typed, which differs from a field that was emptied.
  const [typedMinute, setMinute] = useState<string>();
  // With ?? an emptied field stays empty instead of jumping back to currentMinute; readMinute then
  // takes it as 0.
  const minute = typedMinute ?? currentMinute;
  // Added time is dropped: "90+3" gives 90, so such actions share a minute and are sorted by when
  // they were recorded.
  const parsedMinute = readMinute(minute);
  const errors = useFieldErrors({
    minute: parsedMinute === undefined ? 'Indiquez la minute en chiffres (ex. 67).' : undefined,
  });
  const { run, isBusy } = useCommand();
  // True only for a finalized report and a viewer who isn't staff, so staff can still correct a
  // validated one.
  const isReadOnly = event !== undefined && viewerOf(event, profile, isAdmin).isReportReadOnly;

  const addAction = (type: LiveActionKind) =>
    run('Ajout impossible.', async () => {
      if (isReadOnly) return sayLocked();
      if (!event || !choice.chosen) return void showMessage(words.player, words.choose);
      // The test for undefined also narrows the type, so that the action below gets a number.
      if (!errors.check() || parsedMinute === undefined || !profile) return;
      // Asked after the other checks, so the user isn't questioned about an action that would be
      // refused anyway. A negative answer leaves the typed minute in place.
      if (!(await mayStart(event))) return;
      const { uid: player_uid, name: player_name } = choice.chosen;
      const action = { type, player_uid, player_name, minute: parsedMinute };
      // Must succeed before the field is reset. If "67" was sent and the field still says "67", it
      // follows currentMinute again; if it says "70" by now, that stays.
      await teamEventsService.addLiveAction(event.id, action, { user: profile, isAdmin });
      // The minute of the next action may have been typed meanwhile.
      setMinute(typed => (typed === minute ? undefined : typed));
    });

  const removeAction = (action: LiveAction) =>
    run('Retrait impossible.', async () => {
      if (isReadOnly) return sayLocked();
      // Nothing is removed until the user has confirmed, with the consequences for the score and
      // the season's totals spelled out.
      if (!event || !profile || !(await confirm(removalOf(action, event)))) return;
      await teamEventsService.removeLiveAction(event.id, action, { user: profile, isAdmin });
    });

  const applyStats = () =>
    run('Échec', async () => {
      if (isReadOnly) return sayLocked();
      // The totals are taken from a validated report only; a missing event ends here too.
      if (!event?.match_report_finalized_at)
        return void showMessage('Rapport non validé', 'Validez le rapport de match avant application des stats.');
      const question = { title: 'Mettre à jour les stats saison', message: words.question, confirm: 'Appliquer' };
      // The caller's question replaces the default one entirely, title and button included.
      if (!profile || !(await confirm(totals?.question ?? question))) return;
      await teamEventsService.applyLiveStatsToPlayers(event.id, { user: profile, isAdmin });
      // Shown only after the service has finished, since a failure leaves the command before this
      // line.
      const [title, message] = totals?.done ?? ['Stats appliquées', words.applied];
      showDone(title, message);
    });

  return {
    playerLabel: words.player,
    choice,
    minute,
    setMinute,
    errors,
    addAction,
    removeAction,
    applyStats,
    isBusy,
    isReadOnly,
  };
}
