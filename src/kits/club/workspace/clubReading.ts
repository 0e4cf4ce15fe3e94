/** Finds the account's club and reads its records, in one read that concurrent screens share. */

import { readClubMemberships } from '@/core/accounts/membershipRecords';
import { profileService } from '@/core/accounts/profileService';
import type { PublicUser } from '@/core/accounts/publicUser';
import { readPeople } from '@/core/accounts/usersService';
import { unlessRefused } from '@/core/backend/failures';
import { bestEffort } from '@/core/bestEffort';
import { clubsService } from '@/core/clubs/clubsService';
import { readTeams } from '@/core/clubs/teamsService';
import { createReadings, type Reading } from '@/core/readings';
import type { Club } from '@/core/records/club';
import type { Membership } from '@/core/records/membership';
import { isClubRole, type UserRole } from '@/core/roles';
import { now } from '@/core/time';
import { countMembers, readStaffAmongMembers } from '@/services/clubs/clubRoster';
import { teamStaffService } from '@/services/clubs/teamStaffService';
import { eventLists } from '@/services/events/eventLists';
import { type ClubRecords, NO_CLUB } from './clubOverview';

const MAX_EVENTS = 40;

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

/** All of them, or invitations would hide the requests. Only staff may read these; for other members the list is empty. */
const readWaiting = async (clubId: string): Promise<Membership[]> =>
  (await unlessRefused(readClubMemberships(clubId, 'pending'))) ?? [];

/** Each pane reads the club again, but the staff's cards needn't come with it each time. */
const CARDS_KEPT_MS = 60_000;

function keptCards({ people, peopleReadAt }: ClubRecords): ReadonlyMap<string, PublicUser> | undefined {
  const age = Math.abs(now().getTime() - peopleReadAt.getTime());
  return age < CARDS_KEPT_MS ? new Map(people.map(person => [person.uid, person])) : undefined;
}

/** A club may have hundreds of members, so they are counted here, and read where they are listed. */
async function readClubPeople(clubId: string, before: ClubRecords) {
  const kept = keptCards(before);
  const [teams, waiting, staff, among] = await Promise.all([
    readTeams(clubId),
    readWaiting(clubId),
    teamStaffService.listForClub(clubId),
    readStaffAmongMembers(clubId),
  ]);
  const known = new Map([...(kept ?? []), ...among.people.map(person => [person.uid, person] as const)]);
  const uids = [...among.people, ...staff].map(({ uid }) => uid);
  const [counts, people] = await Promise.all([
    countMembers(clubId, among.memberships),
    readPeople([...uids, ...teams.flatMap(team => team.coach_uids)], known),
  ]);
  return {
    teams,
    waiting,
    staff,
    staffMemberships: among.memberships,
    counts,
    people,
    peopleReadAt: kept ? before.peopleReadAt : now(),
  };
}

const haveSameItems = <Item>(a: readonly Item[], b: readonly Item[]): boolean =>
  a.length === b.length && a.every((item, index) => item === b[index]);

/** Every pane reads the club when it opens. When nothing has changed, the screens that show it needn't render again. */
function isSameClub(before: ClubRecords, after: ClubRecords): boolean {
  const recordsOf = ({ people: _, peopleReadAt: __, ...records }: ClubRecords) => JSON.stringify(records);
  return haveSameItems(before.people, after.people) && recordsOf(before) === recordsOf(after);
}

/** All or nothing: a list that couldn't be read would pass for a club without teams, or without requests. */
async function readClub(account: Account, before = NO_CLUB): Promise<ClubRecords> {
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
  const [club, events, people] = await Promise.all([
    clubsService.getById(clubId),
    eventLists.listAroundToday(clubId, MAX_EVENTS),
    readClubPeople(clubId, before),
  ]);
  const read: ClubRecords = { clubId, club, events, ...people };
  return isSameClub(before, read) ? before : read;
}

const readings = createReadings<ClubRecords>();

export const clubReadingOf = (account: Account): Reading<ClubRecords> =>
  readings([account.profileClubId, account.role, account.uid], before => readClub(account, before));
