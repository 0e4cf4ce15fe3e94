/** The events and the people of the user's club, each read apart: a statistic that changes reads no member again. */
import { readClubMemberships, readSquadMemberships } from '@/core/accounts/membershipRecords';
import type { PublicUser } from '@/core/accounts/publicUser';
import { readClubMembers, readPeople } from '@/core/accounts/usersService';
import type { Membership } from '@/core/records/membership';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { TeamStaffMember } from '@/core/records/teamStaff';
import { useLatest } from '@/core/useLatest';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { aggregateCarpoolBalance, type CarpoolDriverBalance } from '@/services/carpool/eventCarpoolRules';
import { teamStaffService } from '@/services/clubs/teamStaffService';
import { eventLists } from '@/services/events/eventLists';

export interface ClubEvents {
  /** The user's own and the club's, from yesterday on. */
  events: TeamEvent[];
  drivers: CarpoolDriverBalance[];
}

async function readEvents(uid: string, clubId?: string, teamId?: string): Promise<ClubEvents> {
  const [events, season] = await Promise.all([
    eventLists.listForUser(uid, clubId),
    eventLists.listSeasonSoFar(uid, clubId, teamId),
  ]);
  return { events, drivers: aggregateCarpoolBalance(season) };
}

export interface ClubPeople {
  members: PublicUser[];
  /** Requests and invitations that wait for an answer. */
  pending: Membership[];
  /** Those who are behind them, by user id. */
  applicants: ReadonlyMap<string, PublicUser>;
  staff: TeamStaffMember[];
}

const NOBODY: ClubPeople = { members: [], pending: [], applicants: new Map(), staff: [] };

async function readClub(clubId: string | undefined, organizes: boolean, teamId?: string): Promise<ClubPeople> {
  if (!clubId) return NOBODY;
  const [members, pending, staff] = await Promise.all([
    readSquadMemberships(clubId, teamId, false).then(active => readClubMembers(clubId, active)),
    organizes ? readClubMemberships(clubId, 'pending') : [],
    teamStaffService.listForClub(clubId),
  ]);
  const applicants = await readPeople(pending.map(({ player_uid }) => player_uid));
  return { members, pending, staff, applicants: new Map(applicants.map(person => [person.uid, person])) };
}

/** A coach works with the active team. */
export const useClubEvents = (uid: string, clubId?: string) =>
  useLatest(readEvents, uid, clubId, useCoachTheme().teamId);
export const useClubPeople = (clubId: string | undefined, organizes: boolean) =>
  useLatest(readClub, clubId, organizes, useCoachTheme().teamId);
