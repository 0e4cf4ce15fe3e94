/*
 * Joins an event's nominees with the vote tally and with player names looked up for those who have
 * none. Casting a vote writes it and then reloads the tally, from which the vote counts, the
 * voter's own choice and the leader are derived again on render. Loading covers both the tally and
 * the missing names.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { usePlayerNames } from '@/features/events/usePlayerNames';
import { korvelHaptics } from '@/motion/haptics';
import { motmVotesService } from '@/services/competitions/motmVotesService';
import { leaderAmong, type Nominee, nomineesOf } from '@/services/competitions/playerOfTheMatch';

export interface Candidate {
  uid: string;
  name: string;
  votes: number;
  isMyVote: boolean;
}

/** One user's side of an event's vote. The tally is read on mount and after each of their votes. */
export function useMvpVote(event: TeamEvent, voterUid: string, nominees = nomineesOf(event)) {
  // The event holds only the id of an invitee, so the name comes from the card.
  const unnamed = nominees.flatMap(({ uid, name }) => (name ? [] : [uid]));
  // An empty name counts as missing too, because the test above is for truthiness.
  const { names, error: namesError, retry: retryNames } = usePlayerNames(unnamed);
  // A failed lookup ends the wait, so candidates then appear under their uid instead of loading
  // forever.
  const awaitsNames = !namesError && unnamed.some(uid => !names.has(uid));

  const tally = useLatest(motmVotesService.readTally, event.id, voterUid);
  // Until a tally is loaded there are no standings and no own vote, hence the zero counts.
  const { standings = [], myVote } = loadedValue(tally) ?? {};

  const { run, isBusy: isSending } = useCommand();
  const vote = ({ uid, name }: Candidate) =>
    run({ title: 'Vote MVP', fallback: 'Impossible d’enregistrer votre vote.' }, async () => {
      korvelHaptics.confirm();
      await motmVotesService.vote({
        team_event_id: event.id,
        voter_uid: voterUid,
        nominee_uid: uid,
        nominee_name: name,
      });
      // Reloading after the awaited write lets the new vote count; if the write throws, this step
      // is skipped.
      await tally.reload();
    });

  const nameOf = ({ uid, name }: Nominee) => name || names.get(uid) || uid;
  // The leader is sought among all nominees, so the voter can lead even though the candidates
  // below leave them out.
  const leader = leaderAmong(nominees, standings);
  const candidates = nominees
    .filter(({ uid }) => uid !== voterUid)
    .map(
      ({ uid, name }): Candidate => ({
        uid,
        name: nameOf({ uid, name }),
        votes: standings.find(standing => standing.uid === uid)?.votes ?? 0,
        isMyVote: uid === myVote,
      }),
    );
  return {
    candidates,
    leader: leader && !awaitsNames ? { ...leader, name: nameOf(leader) } : undefined,
    isLoading: tally.status === 'loading' || awaitsNames,
    /** While false, every candidate's `votes` is 0. */
    areVotesKnown: tally.status === 'ready',
    error: loadError(tally) ?? namesError,
    // Reloads both sources, whichever of them failed.
    retry: () => void Promise.all([tally.reload(), retryNames()]),
    isSending,
    vote,
  };
}
