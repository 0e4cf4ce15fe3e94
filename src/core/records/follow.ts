/** A document of `follows`: a club, player or tournament that a supporter follows. */
import { anyOf, optionalDate, optionalText, type Stored, toDate, toText } from './read';

export type FollowTargetType = 'club' | 'player' | 'tournament';

export interface Follow {
  id: string;
  follower_uid: string;
  target_type: FollowTargetType;
  target_id: string;
  /** As it read when the follow began. */
  target_label?: string;
  created_at: Date;
  updated_at?: Date;
}

export const followFromFirestore = (id: string, data: Stored): Follow => ({
  id,
  follower_uid: toText(data.follower_uid),
  target_type: anyOf<FollowTargetType>(data.target_type) ?? 'club',
  target_id: toText(data.target_id),
  target_label: optionalText(data.target_label),
  created_at: toDate(data.created_at),
  updated_at: optionalDate(data.updated_at),
});
