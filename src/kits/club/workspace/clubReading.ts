/** Finds the account's club and reads its records, in one read that concurrent screens share. */

import { readClubMemberships } from '@/core/accounts/membershipRecords';
import { profileService } from '@/core/accounts/profileService';
import type { PublicUser } from '@/core/accounts/publicUser';
import { readClubMembers, readPeople } from '@/core/accounts/usersService';
import { isRefusal } from '@/core/backend/failures';
import { bestEffort } from '@/core/bestEffort';
import { clubsService } from '@/core/clubs/clubsService';
import { readTeams } from '@/core/clubs/teamsService';
import { createReadings, type Reading } from '@/core/readings';
import type { Club } from '@/core/records/club';
import type { Membership, MembershipStatus } from '@/core/records/membership';
import { isClubRole, type UserRole } from '@/core/roles';
import { now } from '@/core/time';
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

/** Each pane reads the club again, but hundreds of cards needn't come with it each time. */
const CARDS_KEPT_MS = 60_000;

function keptCards({ members, others, peopleReadAt }: ClubRecords): ReadonlyMap<string, PublicUser> | undefined {
  const age = Math.abs(now().getTime() - peopleReadAt.getTime());
  return age < CARDS_KEPT_MS ? new Map([...members, ...others].map(person => [person.uid, person])) : undefined;
}

const uidOf = ({ player_uid }: Membership): string => player_uid;

/** A club may have hundreds of members, and the totals count them all. */
async function readClubPeople(clubId: string, before: ClubRecords) {
  const kept = keptCards(before);
  const peopleReadAt = kept ? before.peopleReadAt : now();
  const [teams, memberships, staff] = await Promise.all([
    readTeams(clubId),
    membershipsOf(clubId),
    teamStaffService.listForClub(clubId),
  ]);
  const ofStatus = (wanted: MembershipStatus) => memberships.filter(({ status }) => status === wanted);
  const active = ofStatus('active');
  const members = await (kept && active.length > 0
    ? readPeople(active.map(uidOf), kept)
    : readClubMembers(clubId, active));
  const known = new Set(members.map(({ uid }) => uid));
  const coaches = [...teams.flatMap(team => team.coach_uids), ...staff.map(({ uid }) => uid)];
  const others = await readPeople(
    [...ofStatus('pending').map(uidOf), ...coaches].filter(uid => !known.has(uid)),
    kept,
  );
  return { teams, memberships, staff, members, others, peopleReadAt };
}

const haveSameItems = <Item>(a: readonly Item[], b: readonly Item[]): boolean =>
  a.length === b.length && a.every((item, index) => item === b[index]);

/** Every pane reads the club when it opens. When nothing has changed, the screens that show it needn't render again. */
function isSameClub(before: ClubRecords, after: ClubRecords): boolean {
  const recordsOf = ({ club, teams, memberships, staff, events }: ClubRecords) =>
    JSON.stringify([club, teams, memberships, staff, events]);
  return (
    haveSameItems(before.members, after.members) &&
    haveSameItems(before.others, after.others) &&
    recordsOf(before) === recordsOf(after)
  );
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
