/** What several of the coach's screens read of their team, each read once for all that show it. */
import { readPlayerMemberships, readSquadMemberships } from '@/core/accounts/membershipRecords';
import type { PublicUser } from '@/core/accounts/publicUser';
import { readClubMembers, readMembers } from '@/core/accounts/usersService';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { membershipsOfPlayers } from '@/core/clubs/affiliation';
import { createReadings, type Reading } from '@/core/readings';
import { type Membership, UNASSIGNED_TEAM_ID } from '@/core/records/membership';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { WellnessByUid } from '@/core/records/wellness';
import { dayKey } from '@/core/time';
import { eventLists } from '@/services/events/eventLists';
import { readLatestForClub } from '@/services/health/wellnessCheckinsService';

export interface SquadRecords {
  /** Players who were accepted, and all requests. */
  memberships: Membership[];
  members: PublicUser[];
}

type Viewer = 'player' | 'staff';

/** The team in which the signed-in player plays. */
async function readOwnTeam(clubId: string): Promise<string | undefined> {
  const own = await readPlayerMemberships(signedInAccount()?.uid ?? '');
  const ofClub = own.find(({ club_id, status }) => club_id === clubId && status === 'active');
  return ofClub?.team_id === UNASSIGNED_TEAM_ID ? undefined : ofClub?.team_id;
}

async function readSquad(clubId: string, activeTeam: string | undefined, viewer: Viewer): Promise<SquadRecords> {
  const teamId = activeTeam ?? (viewer === 'player' ? await readOwnTeam(clubId) : undefined);
  const memberships = await readSquadMemberships(clubId, teamId, viewer === 'staff');
  const active = memberships.filter(({ status }) => status === 'active');
  const members = await (teamId ? readMembers(active) : readClubMembers(clubId, active));
  return { memberships: membershipsOfPlayers(memberships, members), members };
}

const squads = createReadings<SquadRecords>();
const seasons = createReadings<TeamEvent[]>();
const checkins = createReadings<WellnessByUid>();

/** Of one team; of a club without teams, its first players. */
export const squadReading = (clubId: string, teamId?: string, viewer: Viewer = 'staff'): Reading<SquadRecords> =>
  squads([clubId, teamId, viewer], () => readSquad(clubId, teamId, viewer));

/** What has begun since the season did, the latest first: the portal's own events start yesterday. */
export const seasonSoFarReading = (uid: string, clubId?: string, teamId?: string): Reading<TeamEvent[]> =>
  seasons([uid, clubId, teamId], () => eventLists.listSeasonSoFar(uid, clubId, teamId));

/** Today's check-ins. */
export const wellnessReading = (clubId: string): Reading<WellnessByUid> =>
  checkins([clubId, dayKey()], () => readLatestForClub(clubId));
