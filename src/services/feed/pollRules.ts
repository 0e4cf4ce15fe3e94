/** The votes of a poll: one for each person, which they may move to another option. */
import { round } from '@/core/numbers';
import type { FeedPost } from '@/core/records/feedPost';

type Poll = Pick<FeedPost, 'poll_options' | 'poll_votes'>;

const votersByOption = ({ poll_options = [], poll_votes = {} }: Poll): string[][] =>
  poll_options.map((_, option) => poll_votes[option] ?? []);

/** The poll's votes once this person has chosen the option. */
export const withVote = (poll: Poll, voterUid: string, chosen: number): Record<string, string[]> =>
  Object.fromEntries(
    votersByOption(poll).map((voters, option) => {
      const others = voters.filter(uid => uid !== voterUid);
      return [option, option === chosen ? [...others, voterUid] : others];
    }),
  );

export interface PollResult {
  text: string;
  votes: number;
  /** Each is rounded by itself, so they may not add up to 100. */
  percent: number;
  /** The viewer's choice. */
  isOwn: boolean;
}

export function pollResults(poll: Poll, viewerUid: string): PollResult[] {
  const voters = votersByOption(poll);
  const total = voters.flat().length;
  const own = voters.findIndex(uids => uids.includes(viewerUid));
  return (poll.poll_options ?? []).map((text, option) => {
    const votes = voters[option]?.length ?? 0;
    return { text, votes, percent: total > 0 ? round((100 * votes) / total) : 0, isOwn: option === own };
  });
}
