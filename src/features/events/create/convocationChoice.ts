/** Whom the form of a new event convokes. */
import type { PublicUser } from '@/core/accounts/publicUser';
import type { Membership } from '@/core/records/membership';
import type { Team } from '@/core/records/team';
import { resolveConvocationInviteeUids } from '../inviteeRules';

export type ConvocationMode = 'teams' | 'manual';

export interface Roster {
  teams: Team[];
  /** The active ones of players. Staff are convoked by hand. */
  memberships: Membership[];
  members: PublicUser[];
}

export interface ConvocationChoice {
  organizerUid: string;
  mode: ConvocationMode;
  /** Undefined until the organizer has touched a team. */
  chosenTeamIds: readonly string[] | undefined;
  activeTeamId: string | undefined;
  manualUids: readonly string[];
  /** Those that narrow the teams. */
  categories: readonly string[];
}

/** Until the organizer chooses: their active team, or the club's only one. */
export function teamIdsOf(
  { chosenTeamIds, activeTeamId }: ConvocationChoice,
  teams: readonly Team[],
): readonly string[] {
  if (chosenTeamIds) return chosenTeamIds;
  return teams.filter(({ id }) => id === activeTeamId || teams.length === 1).map(({ id }) => id);
}

export function inviteesOf(choice: ConvocationChoice, { teams, memberships, members }: Roster): string[] {
  const { mode, manualUids, categories, organizerUid } = choice;
  if (mode === 'manual') return manualUids.filter(uid => uid !== organizerUid);
  return resolveConvocationInviteeUids(members, memberships, teamIdsOf(choice, teams), categories, organizerUid);
}
