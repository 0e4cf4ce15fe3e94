/*
 * Runs the form that proposes a friendly. It holds the values, fills in the club's name and town
 * once the club has been read, and sends the match on submit. A change of side or opponent goes
 * through setEncounter, so that the place can follow the host; other fields go through change.
 * Submitting passes sign-in, role and field checks in that order, then a confirmation if nobody is
 * invited, before the match is created.
 */
import { useEffect, useState } from 'react';
import { clubsService } from '@/core/clubs/clubsService';
import { teamsService } from '@/core/clubs/teamsService';
import { parseFrenchDate } from '@/core/parse';
import { showDone } from '@/core/passingNotice';
import type { Club } from '@/core/records/club';
import type { User } from '@/core/records/user';
import { canProposeFriendlyMatch } from '@/core/roles';
import { useCommand } from '@/core/useCommand';
import { useLatest } from '@/core/useLatest';
import { useOnce } from '@/core/useOnce';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { confirm, showMessage } from '@/platform/dialog';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { friendlyMatchesService } from '@/services/friendlies/friendlyMatchesService';
import { draftOf, firstProposal, type Proposal, problemsOf, withEncounter } from './proposal';
import { useClubSearch } from './useClubSearch';

const OPEN_OFFER = {
  title: 'Club adverse',
  message: 'Sans club sélectionné, la proposition sera publiée en ouvert sur le tableau amicaux. Continuer ?',
  confirm: 'Publier ouvert',
};

const announce = (invited: Club | undefined) =>
  invited
    ? showDone('Invitation envoyée', `Le club ${invited.name} a reçu votre invitation.`)
    : showDone('Proposition publiée', 'Votre proposition est visible dans les matchs amicaux.');

export function useProposalForm(onCreated: () => void) {
  const { profile, promptLogin } = useRequireAuth();
  const clubId = profile && clubIdOf(profile);
  // The profile's display name serves as the club's name until the club itself has been read.
  const [proposal, setProposal] = useState(() => firstProposal(profile?.display_name));
  // Builds on the latest state rather than the rendered one, so two changes in the same event both
  // hold.
  const change = (fields: Partial<Proposal>) => setProposal(before => ({ ...before, ...fields }));
  const errors = useFieldErrors(problemsOf(proposal));
  const search = useClubSearch({ ownClubId: clubId, category: proposal.category, from: profile?.location });

  const teamsRead = useLatest(teamsService.listByClubId, clubId ?? '');
  // Empty while the teams are loading or when the read has failed, so a form without teams stays
  // usable.
  const teams = teamsRead.status === 'ready' ? teamsRead.value : [];
  const clubRead = useLatest(clubsService.getById, clubId ?? '');
  const club = clubRead.status === 'ready' ? clubRead.value : undefined;
  // Runs when another club value arrives, not on each render, so that later edits to the name and
  // place aren't overwritten.
  useEffect(() => {
    if (!club) return;
    // The town is filled in only for a match that isn't away. Away, or for a club without a town,
    // the place stays as it was.
    setProposal(before => ({
      ...before,
      clubName: club.name,
      place: (before.venueSide !== 'away' && club.city) || before.place,
    }));
  }, [club]);

  const { run, isBusy: isSending } = useCommand();
  // Takes the user and the date as arguments because handleSubmit has already established that
  // both exist.
  const submitProposal = (user: User, date: Date) =>
    run('Impossible d’envoyer l’invitation.', async () => {
      await friendlyMatchesService.create(draftOf(proposal, date, user));
      // Comes after the awaited creation, so a failed one neither announces success nor calls
      // onCreated.
      announce(proposal.invited);
      onCreated();
    });

  // Guarded separately, so that a second tap doesn't queue a second confirmation dialog.
  const [handleSubmit] = useOnce(async () => {
    if (!profile) return promptLogin('Connectez-vous pour proposer un match.');
    if (!canProposeFriendlyMatch(profile.role))
      return void showMessage(
        'Permission',
        'Seuls les clubs et coachs autorisés peuvent proposer un match à un autre club.',
      );
    // The field check stands before the test of the date, so that an invalid date doesn't skip it.
    // The test also tells the compiler that a date exists from here on.
    const date = parseFrenchDate(proposal.date);
    if (!errors.check() || !date) return;
    // An invited club needs no question. Without one, a refusal ends the submit and leaves the
    // form as it was.
    if (proposal.invited || (await confirm(OPEN_OFFER))) await submitProposal(profile, date);
  });

  // An id that isn't among the loaded teams changes nothing. A team without a category keeps the
  // one already in the form.
  function chooseTeam(teamId: string) {
    const team = teams.find(({ id }) => id === teamId);
    if (team) change({ teamId, teamLabel: team.name, category: team.category || proposal.category });
  }

  return {
    isGuest: !profile,
    proposal,
    change,
    errors,
    teams,
    areTeamsLoading: teamsRead.status === 'loading',
    chooseTeam,
    search,
    // Before the club has been read its town is undefined, and withEncounter then takes the user's
    // own town as unknown.
    setEncounter: (changes: Parameters<typeof withEncounter>[1]) =>
      setProposal(before => withEncounter(before, changes, club?.city)),
    handleSubmit,
    isSending,
  };
}

export type ProposalForm = ReturnType<typeof useProposalForm>;
