import { keptText, optionalDate, type Stored, toText } from './read';

/** Somebody who came with another person's code. Only the server writes `referrals`. */
export interface ReferralInvitee {
  id: string;
  invitee_uid: string;
  invitee_display_name: string | null;
  invitee_role: string | null;
  created_at?: Date;
}

export const referralInviteeFromFirestore = (id: string, data: Stored): ReferralInvitee => ({
  id,
  invitee_uid: toText(data.invitee_uid),
  invitee_display_name: keptText(data.invitee_display_name) ?? null,
  invitee_role: keptText(data.invitee_role) ?? null,
  created_at: optionalDate(data.created_at),
});
