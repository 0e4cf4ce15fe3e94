/** A document of `motm_votes`: somebody's choice of the best player of a team event. */
import { type Stored, toDate, toText } from './read';

export interface MotmVote {
  /** `{team_event_id}_{voter_uid}`, so a second vote replaces the first. */
  id: string;
  team_event_id: string;
  voter_uid: string;
  nominee_uid: string;
  nominee_name: string;
  created_at: Date;
}

export const motmVoteFromFirestore = (id: string, data: Stored): MotmVote => ({
  id,
  team_event_id: toText(data.team_event_id),
  voter_uid: toText(data.voter_uid),
  nominee_uid: toText(data.nominee_uid),
  nominee_name: toText(data.nominee_name),
  created_at: toDate(data.created_at),
});
