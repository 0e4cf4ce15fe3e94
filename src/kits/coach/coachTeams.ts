/**
 * Selects a coach's teams, and filters the club's data to the active one. Without a team, nothing
 * is filtered.
 */
import type { Membership } from '@/core/records/membership';
import { isGeneralSquad, shownTeams, type Team } from '@/core/records/team';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { isCoachTrainingEvent } from '@/services/events/eventRules';

export const listCoachTeams = (teams: readonly Team[], uid: string): Team[] =>
  teams.filter(team => team.coach_uids.includes(uid));

/**
 * A coach who was taken off a team finds no other children in its place. Only while a club has no teams of its own do all
 * its coaches look after the general squad.
 */
export function pickCoachTeam(teams: readonly Team[], uid: string): Team | undefined {
  const [first, ...others] = shownTeams(teams);
  return listCoachTeams(teams, uid)[0] ?? (first && isGeneralSquad(first) && others.length === 0 ? first : undefined);
}

export const teamPlayerUids = (memberships: readonly Membership[], teamId?: string): string[] =>
  teamId
    ? memberships.filter(({ status, team_id }) => status === 'active' && team_id === teamId).map(one => one.player_uid)
    : [];

export function filterMembersForTeam<Member extends Pick<User, 'uid'>>(
  members: Member[],
  memberships: readonly Membership[],
  teamId?: string,
): Member[] {
  if (!teamId) return members;
  const players = new Set(teamPlayerUids(memberships, teamId));
  return members.filter(member => players.has(member.uid));
}

/**
 * An event that names no team belongs to the team when at least half of its invitees play in it.
 */
export function eventBelongsToTeam(
  event: Pick<TeamEvent, 'team_id' | 'invitee_uids'>,
  teamId: string | undefined,
  playerUids: readonly string[],
): boolean {
  if (!teamId) return true;
  if (event.team_id) return event.team_id === teamId;
  const ofTeam = event.invitee_uids.filter(uid => playerUids.includes(uid)).length;
  return ofTeam > 0 && ofTeam >= event.invitee_uids.length / 2;
}

export const filterTrainingsForTeam = (
  events: readonly TeamEvent[],
  teamId: string | undefined,
  playerUids: readonly string[],
): TeamEvent[] => events.filter(event => isCoachTrainingEvent(event) && eventBelongsToTeam(event, teamId, playerUids));

export const filterPendingForTeam = (memberships: readonly Membership[], teamId?: string): Membership[] =>
  memberships.filter(({ status, team_id }) => status === 'pending' && (!teamId || team_id === teamId));
