/*
 * Holds everything typed and chosen for a tournament day and leads it through two steps.
 * `generate` turns the texts into a plan held in memory, and `launchLive` stores that plan and
 * hands the created tournament to `onLaunched`. The plan is a snapshot: editing texts or format
 * afterwards doesn't alter it until `generate` is accepted again.
 */
import { useState } from 'react';
import type { ClubTournament, ClubTournamentFormat } from '@/core/records/clubTournament';
import { useCommand } from '@/core/useCommand';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { confirm, showMessage } from '@/platform/dialog';
import { type ClubTournamentPlan, generateClubTournamentPlan } from '@/services/tournaments/clubTournamentPlan';
import {
  clubTournamentsService,
  MAX_TOURNAMENT_TEAMS,
  TOO_MANY_TEAMS,
} from '@/services/tournaments/clubTournamentsService';
import { firstTexts, planInputOf, problemsOf, type TournamentFieldName } from './tournamentForm';

interface Organizer {
  clubId: string;
  userId: string;
  onLaunched: (tournament: ClubTournament) => void;
}

export function useTournamentWizard({ clubId, userId, onLaunched }: Organizer) {
  // The function itself is passed, not its result, so React calls it for the first render and not
  // on later ones.
  const [texts, setTexts] = useState(firstTexts);
  const [format, setFormat] = useState<ClubTournamentFormat>('pools_then_knockout');
  const [plan, applyPlan] = useState<ClubTournamentPlan>();
  const { run, isBusy } = useCommand();

  const errors = useFieldErrors(problemsOf(texts));

  async function generate(): Promise<void> {
    if (!errors.check()) return;
    const input = planInputOf(texts, format);
    // Checked on the input and not on the typed number, because a long list of names can raise
    // `teamCount` above it.
    if (input.teamCount > MAX_TOURNAMENT_TEAMS) return showMessage('Trop d’équipes', TOO_MANY_TEAMS);
    const proposal = generateClubTournamentPlan(input);
    const message = [...proposal.warnings, '', 'Rien ne change sans votre accord.'].join('\n');
    // Without warnings the proposal is applied at once and no dialog opens. Declining keeps the
    // plan from an earlier run, if there is one.
    const isAccepted =
      proposal.warnings.length === 0 ||
      (await confirm({ title: 'Proposition à confirmer', message, confirm: 'Confirmer quand même' }));
    if (isAccepted) applyPlan(proposal);
  }

  const launchLive = () =>
    run('Impossible de démarrer le live', async () => {
      // The preview that offers the launch is rendered only with a plan, so this mainly narrows
      // the type for the call below.
      if (!plan) return;
      onLaunched(
        await clubTournamentsService.createFromPlan({ club_id: clubId, created_by: userId, plan, makePublic: true }),
      );
    });

  const setText = (name: TournamentFieldName, text: string) => setTexts(before => ({ ...before, [name]: text }));
  return { texts, setText, errors, format, setFormat, plan, generate, launchLive, isBusy };
}
