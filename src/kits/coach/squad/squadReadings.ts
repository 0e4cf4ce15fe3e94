/** What several of the coach's screens read of the club, each read once for all that show it. */
import { readClubMemberships } from '@/core/accounts/membershipRecords';
import type { PublicUser } from '@/core/accounts/publicUser';
import { readClubMembers } from '@/core/accounts/usersService';
import { isRefusal } from '@/core/backend/failures';
import { membershipsOfPlayers } from '@/core/clubs/affiliation';
import { createReadings, type Reading } from '@/core/readings';
import type { CoachEvaluation } from '@/core/records/coachEvaluation';
import type { Membership } from '@/core/records/membership';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { WellnessByUid } from '@/core/records/wellness';
import { dayKey } from '@/core/time';
import { coachEvaluationsService } from '@/services/evaluations/coachEvaluationsService';
import { eventLists } from '@/services/events/eventLists';
import { readLatestForClub } from '@/services/health/wellnessCheckinsService';

export interface SquadRecords {
  /** Players who were accepted, and all requests. */
  memberships: Membership[];
  members: PublicUser[];
}

type Viewer = 'player' | 'staff';

/** Requests to join are for the club's own staff. Others read the accepted players only. */
const readMemberships = (clubId: string) =>
  readClubMemberships(clubId).catch(failure =>
    isRefusal(failure) ? readClubMemberships(clubId, 'active') : Promise.reject(failure),
  );

async function readSquad(clubId: string, viewer: Viewer): Promise<SquadRecords> {
  const memberships = await (viewer === 'player' ? readClubMemberships(clubId, 'active') : readMemberships(clubId));
  const active = memberships.filter(({ status }) => status === 'active');
  const members = await readClubMembers(clubId, active);
  return { memberships: membershipsOfPlayers(memberships, members), members };
}

const squads = createReadings<SquadRecords>();
const seasons = createReadings<TeamEvent[]>();
const evaluations = createReadings<CoachEvaluation[]>();
const checkins = createReadings<WellnessByUid>();

export const squadReading = (clubId: string, viewer: Viewer = 'staff'): Reading<SquadRecords> =>
  squads([clubId, viewer], () => readSquad(clubId, viewer));

/** What has begun since the season did, the latest first: the portal's own events start yesterday. */
export const seasonSoFarReading = (uid: string, clubId?: string): Reading<TeamEvent[]> =>
  seasons([uid, clubId], () => eventLists.listSeasonSoFar(uid, clubId));

/** The newest first. */
export const evaluationsReading = (clubId: string): Reading<CoachEvaluation[]> =>
  evaluations([clubId], () => coachEvaluationsService.listForClub(clubId));

/** Today's check-ins. */
export const wellnessReading = (clubId: string): Reading<WellnessByUid> =>
  checkins([clubId, dayKey()], () => readLatestForClub(clubId));
