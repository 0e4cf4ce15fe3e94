/** A club's people, read whole or not at all: a list that is cut or failed would leave children unconvoked. */
import { readClubMemberships } from '@/core/accounts/membershipRecords';
import { readClubMembers, readMembers } from '@/core/accounts/usersService';
import { membershipsOfPlayers } from '@/core/clubs/affiliation';
import { clubsService } from '@/core/clubs/clubsService';
import { readTeams } from '@/core/clubs/teamsService';
import { type ConvocationChoice, inviteesOf, type Roster, teamIdsOf } from './convocationChoice';

export const NO_ROSTER: Roster = { teams: [], memberships: [], members: [] };

const readSquads = (clubId: string) => Promise.all([readTeams(clubId), readClubMemberships(clubId, 'active')]);

export async function readRoster(clubId: string | undefined): Promise<Roster> {
  if (!clubId) return NO_ROSTER;
  const [teams, memberships] = await readSquads(clubId);
  const members = await readClubMembers(clubId, memberships);
  return { teams, memberships: membershipsOfPlayers(memberships, members), members };
}

export interface Convocation {
  clubName?: string;
  teamIds: readonly string[];
  inviteeUids: string[];
}

/** The choice as it stands now: a player may have joined while the form was open. */
export async function readConvocation(clubId: string | undefined, choice: ConvocationChoice): Promise<Convocation> {
  if (!clubId) return { teamIds: [], inviteeUids: [] };
  const [club, [teams, memberships]] = await Promise.all([clubsService.getById(clubId), readSquads(clubId)]);
  const teamIds = teamIdsOf(choice, teams);
  const members = await readMembers(memberships.filter(({ team_id }) => teamIds.includes(team_id)));
  const roster = { teams, memberships: membershipsOfPlayers(memberships, members), members };
  return { clubName: club?.name, teamIds, inviteeUids: inviteesOf(choice, roster) };
}
