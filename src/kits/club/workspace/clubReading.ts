/** Finds the account's club and reads its records, in one read that concurrent screens share. */
import { profileService } from '@/core/accounts/profileService';
import { readClubMembers, readPeople } from '@/core/accounts/usersService';
import { isRefusal } from '@/core/backend/failures';
import { bestEffort } from '@/core/bestEffort';
import { clubsService } from '@/core/clubs/clubsService';
import { readClubMemberships } from '@/core/clubs/membershipsService';
import { readTeams } from '@/core/clubs/teamsService';
import { createReadings, type Reading } from '@/core/readings';
import type { Club } from '@/core/records/club';
import { isClubRole, type UserRole } from '@/core/roles';
import { teamStaffService } from '@/services/clubs/teamStaffService';
import { eventLists } from '@/services/events/eventLists';
import { type ClubRecords, NO_CLUB } from './clubOverview';

const MAX_EVENTS = 80;

interface Account {
  profileClubId?: string;
  role?: UserRole;
  uid?: string;
}

interface FoundClub {
  clubId: string | undefined;
  /** The account owns the club, and its profile doesn't say so yet. */
  shouldBackfill: boolean;
  /** The lookup of an owned club failed, so it is unknown whether there is one. */
  error?: unknown;
}

/** Never fails. */
export async function resolveClubWorkspaceClubId({
  profileClubId,
  role,
  uid,
  getByOwner,
}: Account & { getByOwner: (uid: string) => Promise<Club | undefined> }): Promise<FoundClub> {
  const named = profileClubId?.trim() || undefined;
  if (named || !uid || !isClubRole(role)) return { clubId: named, shouldBackfill: false };
  try {
    const clubId = (await getByOwner(uid))?.id || undefined;
    return { clubId, shouldBackfill: clubId !== undefined };
  } catch (error) {
    return { clubId: undefined, shouldBackfill: false, error };
  }
}

/** The list includes requests to join, which only staff may read; for other members the list is empty. */
const membershipsOf = (clubId: string) =>
  readClubMemberships(clubId).catch(failure => (isRefusal(failure) ? [] : Promise.reject(failure)));

/** A club may have hundreds of members, and the totals count them all. */
async function readClubPeople(clubId: string) {
  const [teams, memberships, staff] = await Promise.all([
    readTeams(clubId),
    membershipsOf(clubId),
    teamStaffService.listForClub(clubId),
  ]);
  const waiting = memberships.filter(({ status }) => status === 'pending').map(({ player_uid }) => player_uid);
  const coaches = [...teams.flatMap(team => team.coach_uids), ...staff.map(({ uid }) => uid)];
  const active = memberships.filter(({ status }) => status === 'active');
  const members = await readClubMembers(clubId, active);
  const known = new Set(members.map(({ uid }) => uid));
  const others = await readPeople([...waiting, ...coaches].filter(uid => !known.has(uid)));
  return { teams, memberships, staff, members, others };
}

/** All or nothing: a list that couldn't be read would pass for a club without teams, or without requests. */
async function readClub(account: Account): Promise<ClubRecords> {
  const { uid } = account;
  const { clubId, shouldBackfill, error } = await resolveClubWorkspaceClubId({
    ...account,
    getByOwner: clubsService.getByOwner,
  });
  if (error) throw error;
  if (!clubId) return NO_CLUB;
  if (shouldBackfill && uid)
    void bestEffort('[clubWorkspace] club_id', () =>
      profileService.updateProfile(uid, { profile: { club_id: clubId } }),
    );
  const [club, events, todayEvents, people] = await Promise.all([
    clubsService.getById(clubId),
    eventLists.listForClub(clubId, MAX_EVENTS),
    eventLists.listForClubOnDay(clubId),
    readClubPeople(clubId),
  ]);
  return { clubId, club, events, todayEvents, ...people };
}

const readings = createReadings<ClubRecords>();

export const clubReadingOf = (account: Account): Reading<ClubRecords> =>
  readings([account.profileClubId, account.role, account.uid], () => readClub(account));
