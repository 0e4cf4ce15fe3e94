/** A club's people. Teams are read whole or not at all: a list that is cut or failed would leave children unconvoked. */
import { membershipRecords, readClubMemberships } from '@/core/accounts/membershipRecords';
import type { PublicUser } from '@/core/accounts/publicUser';
import { readClubMembers, readMembers } from '@/core/accounts/usersService';
import { findForAll } from '@/core/backend/findForAll';
import { membershipsOfPlayers } from '@/core/clubs/affiliation';
import { clubsService } from '@/core/clubs/clubsService';
import { readTeams } from '@/core/clubs/teamsService';
import type { Membership } from '@/core/records/membership';
import type { Team } from '@/core/records/team';
import {
  acceptedIn,
  countAccepted,
  countPlayersOfTeams,
  findPlayers,
  readStaffAmongMembers,
} from '@/services/clubs/clubRoster';
import { type ConvocationChoice, inviteesOf, type Roster, teamIdsOf } from './convocationChoice';

export interface TeamEntry {
  team: Team;
  players: number;
}

export const NOBODY: Roster = { memberships: [], members: [] };

/** Its teams, each with the number of its players. */
export async function readTeamEntries(clubId: string | undefined): Promise<TeamEntry[]> {
  if (!clubId) return [];
  const [teams, staff] = await Promise.all([readTeams(clubId), readStaffAmongMembers(clubId)]);
  // Who is in no team isn't convoked with the general squad either.
  const exact = teams.map(team => ({ ...team, is_default: false }));
  const sizes = await countPlayersOfTeams(clubId, exact, staff.memberships);
  return teams.map(team => ({ team, players: sizes.get(team.id) ?? 0 }));
}

const toRoster = (memberships: Membership[], members: PublicUser[]): Roster => ({
  memberships: membershipsOfPlayers(memberships, members),
  members,
});

/** The people of these teams: a club may have hundreds of others. */
export async function readSquads(clubId: string | undefined, ...teamIds: string[]): Promise<Roster> {
  if (!clubId) return NOBODY;
  const memberships = await findForAll(teamIds, some => membershipRecords.find(...acceptedIn(clubId, some)));
  return toRoster(memberships, await readMembers(memberships));
}

/** More are neither looked through nor cheap to read. */
const MOST_LISTED = 40;

/** To pick single people: everybody, or in a larger club the people of these teams and the staff. */
export async function readCandidates(clubId: string | undefined, ...teamIds: string[]): Promise<Roster> {
  if (!clubId) return NOBODY;
  const [accepted, squads, staff] = await Promise.all([
    countAccepted(clubId),
    readSquads(clubId, ...teamIds),
    readStaffAmongMembers(clubId),
  ]);
  const staffUids = staff.memberships.map(({ player_uid }) => player_uid);
  const near = [...squads.members, ...staff.people.filter(({ uid }) => staffUids.includes(uid))];
  const known = new Map(near.map(person => [person.uid, person]));
  if (accepted > MOST_LISTED) return { ...squads, members: [...known.values()], isPartial: true };
  const memberships = await readClubMemberships(clubId, 'active');
  return toRoster(memberships, await readClubMembers(clubId, memberships, known));
}

/** The club's accepted players with this name. */
export async function findCandidates(clubId: string | undefined, name: string): Promise<PublicUser[]> {
  if (!clubId || !name) return [];
  const { rows } = await findPlayers(clubId, name);
  return rows.filter(({ membership }) => membership?.status === 'active').map(({ player }) => player);
}

export interface Convocation {
  clubName?: string;
  teamIds: readonly string[];
  inviteeUids: string[];
}

/** The choice as it stands now: a player may have joined while the form was open. */
export async function readConvocation(clubId: string | undefined, choice: ConvocationChoice): Promise<Convocation> {
  if (!clubId) return { teamIds: [], inviteeUids: [] };
  const [club, teams] = await Promise.all([clubsService.getById(clubId), readTeams(clubId)]);
  const teamIds = teamIdsOf(choice, teams);
  return {
    clubName: club?.name,
    teamIds,
    inviteeUids: inviteesOf(choice, teamIds, await readSquads(clubId, ...teamIds)),
  };
}
