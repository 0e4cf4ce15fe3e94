/*
 * Feeds the club's friendly matches and the proposal form to a view. One live source is split into
 * received and sent, and the actions on a match come either from this hook (accept, decline) or
 * from useNextSteps. Sending checks the form, looks for the opponent among the known clubs,
 * creates the match and then moves to the sent tab. Both answering and sending end in the same
 * reload.
 */
import { useState } from 'react';
import { clubsService } from '@/core/clubs/clubsService';
import { showDone } from '@/core/passingNotice';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadedValue } from '@/core/useLatest';
import { useLive } from '@/core/useLive';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { friendlyStatusLabel } from '@/features/matches/friendlies/friendlyLabels';
import { useMatchActions } from '@/features/matches/friendlies/useMatchActions';
import { useNextSteps } from '@/features/matches/friendlies/useNextSteps';
import { confirm, showMessage } from '@/platform/dialog';
import { friendlyMatchesService } from '@/services/friendlies/friendlyMatchesService';
import { awaitedFirst } from '@/services/friendlies/friendlyRules';
import type { FriendlyAction } from './ClubFriendlyCard';
import { clubsNamed, draftOf, FIRST_PROPOSAL, type MatchProposal, problemsOf, sentText } from './matchProposal';

interface Props {
  clubId: string;
  clubName: string;
  profile: User;
}

export type FriendliesTab = 'received' | 'sent' | 'create';

/** The club's friendly matches with others, and the form that proposes one. */
export function useClubFriendlies({ clubId, clubName, profile }: Props) {
  const source = useLive(friendlyMatchesService.followForClub, clubId);
  // Until the source has loaded, the list is empty, and so are the received and sent tabs.
  const matches = awaitedFirst(loadedValue(source) ?? [], clubId);
  const [tab, setTab] = useState<FriendliesTab>('received');
  const [proposal, setProposal] = useState(FIRST_PROPOSAL);
  // Merges into the latest state, so two changes made before a render both survive.
  const change = (fields: Partial<MatchProposal>) => setProposal(before => ({ ...before, ...fields }));
  const errors = useFieldErrors(problemsOf(proposal));
  const actions = useMatchActions(profile);
  // source.reload is handed to useNextSteps, and the reload that comes back is the one used in the
  // rest of the hook.
  const { nextSteps, reload } = useNextSteps(profile, clubId, actions, source.reload);
  const { run, isBusy: isSending } = useCommand();

  // A first acceptance asks for confirmation. Accepting a counter-proposal goes straight through,
  // and a dismissed dialog leaves the match untouched.
  async function accept(match: FriendlyMatch): Promise<void> {
    const question = `Confirmer le match contre ${match.requester_club_name} ?`;
    const isAnswer = match.status === 'COUNTERED';
    if (isAnswer || (await confirm({ title: 'Accepter', message: question, confirm: 'Accepter' })))
      await actions.acceptMatch(match, reload);
  }

  // While the club may accept, it gets only the two answers. In any other state the choice is left
  // to nextSteps.
  function actionsOf(match: FriendlyMatch): FriendlyAction[] {
    if (!actions.canAccept(match, clubId)) return nextSteps(match);
    const label = match.status === 'COUNTERED' ? 'Accepter la contre-proposition' : 'Accepter';
    return [
      { label, primary: true, run: () => accept(match) },
      { label: 'Refuser', run: () => actions.declineMatch(match, reload) },
    ];
  }

  const send = () =>
    run('Échec.', async () => {
      // Comes before the search and the creation, so an incomplete form costs no request.
      if (!errors.check()) return;
      const name = proposal.opponent.trim();
      // With no opponent typed the search is skipped, and the match goes on the open board.
      const named = name ? clubsNamed(name, await clubsService.searchByName(name), clubId) : [];
      // Only a single match of the name is invited directly. With 0 or 2 clubs found, invited is
      // undefined and draftOf sets the mode to 'open'.
      const invited = named.length === 1 ? named[0] : undefined;
      const draft = draftOf(proposal, { uid: profile.uid, clubId, clubName }, invited);
      if (!draft) return;
      await friendlyMatchesService.create(draft);
      // Without one club of this name, the match is only on the board.
      void (invited || !name ? showDone : showMessage)('Invitation envoyée', sentText(name, named));
      // Runs only once the creation has succeeded, so a failure keeps the form as typed. City,
      // date, time and category stay for a further proposal.
      change({ opponent: '', message: '' });
      setTab('sent');
      reload();
    });

  // A proposal on the open board has no opponent_club_id, so the club that made it finds it under
  // sent.
  return {
    source,
    tab,
    setTab,
    received: matches.filter(match => match.opponent_club_id === clubId),
    sent: matches.filter(match => match.requester_club_id === clubId),
    statusOf: (match: FriendlyMatch) => friendlyStatusLabel(match, clubId),
    actionsOf,
    isBusy: actions.busy,
    proposal,
    change,
    errors,
    send,
    isSending,
  };
}

export type ClubFriendlies = ReturnType<typeof useClubFriendlies>;
