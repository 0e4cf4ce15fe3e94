/** A document of `memberships`: a person's relation to a club. */
import { anyOf, optionalDate, type Stored, textOnly, toDate, toText } from './read';

/** "left" and "rejected" are closed: the person may ask again, with a new record. */
export type MembershipStatus = 'pending' | 'active' | 'rejected' | 'left';

/** The placeholder team id until the player is placed. */
export const UNASSIGNED_TEAM_ID = 'unassigned';

export interface Membership {
  id: string;
  club_id: string;
  team_id: string;
  player_uid: string;
  player_name: string;
  status: MembershipStatus;
  requested_at: Date;
  validated_at?: Date;
  validated_by_uid?: string;
  /** Tells an answer that is sent again, because the first response was lost, from another one. */
  answer_id?: string;
  /** Only an invitation has it. */
  invited_by_uid?: string;
  license_number?: string;
  created_at: Date;
  updated_at: Date;
}

export const membershipFromFirestore = (id: string, data: Stored): Membership => ({
  id,
  club_id: toText(data.club_id),
  team_id: toText(data.team_id),
  player_uid: toText(data.player_uid),
  player_name: toText(data.player_name),
  status: anyOf<MembershipStatus>(data.status) ?? 'pending',
  requested_at: toDate(data.requested_at),
  validated_at: optionalDate(data.validated_at),
  validated_by_uid: textOnly(data.validated_by_uid),
  answer_id: textOnly(data.answer_id),
  invited_by_uid: textOnly(data.invited_by_uid),
  license_number: textOnly(data.license_number),
  created_at: toDate(data.created_at),
  updated_at: toDate(data.updated_at),
});
