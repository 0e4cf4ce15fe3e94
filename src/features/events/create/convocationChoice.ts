/** Whom the form of a new event convokes. */
import type { PublicUser } from '@/core/accounts/publicUser';
import type { Membership } from '@/core/records/membership';
import type { Team } from '@/core/records/team';
import { resolveConvocationInviteeUids } from '../inviteeRules';

export type ConvocationMode = 'teams' | 'manual';

export interface Roster {
  /** The active ones of players. Staff are convoked by hand. */
  memberships: Membership[];
  members: PublicUser[];
  /** The club has others, whom a search finds. */
  isPartial?: boolean;
}

export interface ConvocationChoice {
  organizerUid: string;
  mode: ConvocationMode;
  /** Undefined until the organizer has touched a team. */
  chosenTeamIds: readonly string[] | undefined;
  activeTeamId: string | undefined;
  /** Undefined until the organizer has touched a person: the list then starts from the whole of the chosen teams. */
  manualUids: readonly string[] | undefined;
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

export function inviteesOf(
  { mode, manualUids, categories, organizerUid }: ConvocationChoice,
  teamIds: readonly string[],
  { memberships, members }: Roster,
): string[] {
  if (mode === 'manual' && manualUids) return manualUids.filter(uid => uid !== organizerUid);
  const narrowing = mode === 'manual' ? [] : categories;
  return resolveConvocationInviteeUids(members, memberships, teamIds, narrowing, organizerUid);
}
