import { getErrorMessage } from '@/core/errors';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useLatest } from '@/core/useLatest';
import { useOnce } from '@/core/useOnce';
import { usePlayerNames } from '@/features/events/usePlayerNames';
import { korvelHaptics } from '@/motion/haptics';
import { showMessage } from '@/platform/dialog';
import { motmVotesService } from '@/services/competitions/motmVotesService';
import { nomineesOf } from './centreRules';

export interface Candidate {
  uid: string;
  name: string;
  votes: number;
  isMyVote: boolean;
}

/** One person's part in the vote of an event. The figures are read on arrival and after each own vote. */
export function useMvpVote(event: TeamEvent, voterUid: string) {
  const nominees = nomineesOf(event).filter(({ uid }) => uid !== voterUid);
  // Nobody knows a team-mate by the id, and the name in a vote is what everybody then reads of the leader.
  const unnamed = nominees.flatMap(({ uid, name }) => (name ? [] : [uid]));
  const { names, error: namesError, retry: retryNames } = usePlayerNames(unnamed);
  const awaitsNames = !namesError && unnamed.some(uid => !names.has(uid));

  const tally = useLatest(motmVotesService.readTally, event.id, voterUid);
  const { standings = [], myVote } = tally.status === 'ready' ? tally.value : {};

  const [vote, isSending] = useOnce(async ({ uid, name }: Candidate) => {
    korvelHaptics.confirm();
    try {
      await motmVotesService.vote({
        team_event_id: event.id,
        voter_uid: voterUid,
        nominee_uid: uid,
        nominee_name: name,
      });
      await tally.reload();
    } catch (failure) {
      void showMessage('Vote MVP', getErrorMessage(failure, 'Impossible d’enregistrer votre vote.'));
    }
  });

  const candidates = nominees.map(
    ({ uid, name }): Candidate => ({
      uid,
      name: name || names.get(uid) || uid,
      votes: standings.find(standing => standing.uid === uid)?.votes ?? 0,
      isMyVote: uid === myVote,
    }),
  );
  return {
    candidates,
    leader: standings[0],
    isLoading: tally.status === 'loading' || awaitsNames,
    /** Without them, every candidate's `votes` is 0. */
    areVotesKnown: tally.status === 'ready',
    error: (tally.status === 'loading' ? undefined : tally.error) ?? namesError,
    retry: () => void Promise.all([tally.reload(), retryNames()]),
    isSending,
    vote,
  };
}
