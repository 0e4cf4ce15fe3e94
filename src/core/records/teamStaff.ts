/** A document of `team_staff`: an entry in a club's list of staff. It describes people and grants no right. */
import { dateOrOldest, oneOf, type Stored, toText } from './read';

export const TEAM_STAFF_ROLES = ['assistant', 'analyst', 'physio', 'coach'] as const;
export type TeamStaffRole = (typeof TEAM_STAFF_ROLES)[number];

export const TEAM_STAFF_ROLE_LABELS: Record<TeamStaffRole, string> = {
  coach: 'Coach',
  assistant: 'Adjoint',
  analyst: 'Analyste',
  physio: 'Staff santé',
};

export interface TeamStaffMember {
  id: string;
  club_id: string;
  /** Missing for somebody who works for the whole club. */
  team_id?: string;
  /** As it was typed: there may be no such account. */
  uid: string;
  display_name: string;
  staff_role: TeamStaffRole;
  created_at: Date;
  updated_at: Date;
}

export const teamStaffMemberFromFirestore = (id: string, data: Stored): TeamStaffMember => ({
  id,
  club_id: toText(data.club_id),
  team_id: toText(data.team_id) || undefined,
  uid: toText(data.uid),
  display_name: toText(data.display_name),
  staff_role: oneOf(data.staff_role, TEAM_STAFF_ROLES) ?? 'assistant',
  created_at: dateOrOldest(data.created_at),
  updated_at: dateOrOldest(data.updated_at),
});
