/*
 * Gathers what a scorer needs: the resolved live state, the live stats, the opponent field and the
 * commands that write them. Displayed values come from the event, and local text overrides the
 * stored opponent only while there is some. Each command goes through `run`, and its busy flag is
 * merged with that of the stats, so one running action blocks the others' buttons.
 */
import { useState } from 'react';
import type { MatchLiveState, MatchLiveStatus } from '@/core/records/eventMatch';
import { storedOpponentOf } from '@/core/records/matchFacts';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { mayStart } from '@/features/events/earlyStart';
import { readMinute } from '@/features/events/liveStatsRules';
import { useLiveStats } from '@/features/events/useLiveStats';
import { korvelHaptics } from '@/motion/haptics';
import { estimateLiveMinute, isInMatchWindow, resolveLiveState } from '@/services/events/eventRules';
import { teamEventsService } from '@/services/events/teamEventsService';

const SEASON_TOTALS = {
  question: {
    title: 'Stats saison',
    message: 'Appliquer buts et passes aux profils joueurs ?',
    confirm: 'Appliquer',
  },
  done: ['OK', 'Stats saison mises à jour.'] as [string, string],
};

/**
 * The commands of whoever scores a match. The screen follows the event, so nothing is reloaded, and what is being typed
 * stays when somebody else scores.
 */
export function useLiveScoring(event: TeamEvent) {
  const { profile, isAdmin } = useAuth();
  const state = resolveLiveState(event);
  // A stored minute wins, even 0. The estimate is used only inside the match window; outside it
  // the minute stays undefined.
  const minuteNow = state.minute ?? (isInMatchWindow(event) ? estimateLiveMinute(event) : undefined);
  const stats = useLiveStats(event, { currentMinute: minuteNow?.toString(), totals: SEASON_TOTALS });
  const storedOpponent = storedOpponentOf(event) ?? '';
  const [typedOpponent, setOpponent] = useState<string>();
  const opponent = typedOpponent ?? storedOpponent;
  const { run, isBusy } = useCommand();

  // Without a profile nothing is written. The patch holds only the fields to change, so a new
  // status doesn't resend the score.
  const store = (patch: Partial<MatchLiveState>) =>
    profile && teamEventsService.updateMatchLiveState(event.id, patch, { user: profile, isAdmin });

  const bumpScore = (side: 'home' | 'away', by: 1 | -1) =>
    run('Score non enregistré. Réessayez.', async () => {
      // The check comes before the write, so a refusal changes nothing. The service receives a
      // step of 1 or -1, not a total computed from this screen's score. The haptic comes last, so
      // a failed write gives none.
      if (!profile || !(await mayStart(event))) return;
      await teamEventsService.changeScore(event.id, side, by, { user: profile, isAdmin });
      if (by > 0) korvelHaptics.matchGoal();
    });

  const setStatus = (status: MatchLiveStatus) =>
    run('Statut non enregistré. Réessayez.', async () => {
      // Going back to 'scheduled' doesn't start the match, so it skips the early-start check.
      if (status === 'scheduled' || (await mayStart(event))) await store({ status });
    });

  const saveMeta = () =>
    run('Enregistrement impossible.', async () => {
      const minute = readMinute(stats.minute);
      // An invalid or unreadable minute stops the save for both fields, the opponent's name
      // included.
      if (!stats.errors.check() || minute === undefined) return;
      await store({ minute, opponent_name: opponent.trim() });
      // Clears the local text only if it is still what was saved. If 'Nice' was saved and the
      // field says 'Nice B' by now, 'Nice B' stays. The minute below follows the same rule.
      setOpponent(typed => (typed === opponent ? undefined : typed));
      stats.setMinute(typed => (typed === stats.minute ? undefined : typed));
    });

  return { state, stats, opponent, setOpponent, bumpScore, setStatus, saveMeta, isBusy: isBusy || stats.isBusy };
}
