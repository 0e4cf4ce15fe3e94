/** A club's players: counted, and read page by page. A club may have hundreds, and each document that is read costs. */
import {
  and,
  collection,
  documentId,
  limit,
  orderBy,
  type QueryFieldFilterConstraint,
  query,
  startAfter,
  where,
} from 'firebase/firestore';
import { cards } from '@/core/accounts/accountRecords';
import { findPeopleByName } from '@/core/accounts/findPeopleByName';
import { membershipRecords } from '@/core/accounts/membershipRecords';
import type { PublicUser } from '@/core/accounts/publicUser';
import { readPeople, USER_LIST_SIZE } from '@/core/accounts/usersService';
import { requireDb } from '@/core/backend/documents';
import { findForAll } from '@/core/backend/findForAll';
import { countFound } from '@/core/backend/queries';
import { currentMembership, playersAmong } from '@/core/clubs/affiliation';
import { type Membership, UNASSIGNED_TEAM_ID } from '@/core/records/membership';
import type { Team } from '@/core/records/team';
import { ROLE_LABELS } from '@/core/roles';
import type { RowPage } from '@/core/usePages';

export interface RosterPlayer {
  player: PublicUser;
  membership?: Membership;
}

const FIRST_PAGE = 20;
/** Fewer, so that a page arrives in the midst of a scroll without a long frame. */
const FURTHER_PAGE = 10;
const MOST_FOUND = 20;
const OTHER_ROLES = Object.keys(ROLE_LABELS).filter(role => role !== 'player');

const ofClub = (clubId: string) => where('club_id', '==', clubId);
const isAccepted = where('status', '==', 'active');

const playing = (clubId: string) => [
  where('profile.club_id', '==', clubId),
  where('role', '==', 'player'),
  where('is_active', '==', true),
];

/** The members of these teams. */
export const acceptedIn = (clubId: string, teamIds: readonly string[]) => [
  ofClub(clubId),
  isAccepted,
  where('team_id', 'in', teamIds),
];

export const countAccepted = (clubId: string, ...filters: QueryFieldFilterConstraint[]): Promise<number> =>
  countFound(query(collection(requireDb(), 'memberships'), and(ofClub(clubId), isAccepted, ...filters)));

/** The members who don't play, such as a coach who asked to join, and the places that they hold in its teams. */
export async function readStaffAmongMembers(clubId: string) {
  const people: PublicUser[] = await cards.find(
    where('profile.club_id', '==', clubId),
    where('role', 'in', OTHER_ROLES),
    where('is_active', '==', true),
    limit(USER_LIST_SIZE),
  );
  const memberships = await findForAll(
    people.map(({ uid }) => uid),
    some => membershipRecords.find(ofClub(clubId), isAccepted, where('player_uid', 'in', some)),
  );
  return { people, memberships };
}

/** How many of the club's players have proven who they are. */
export const countVerifiedPlayers = (clubId: string): Promise<number> =>
  countFound(
    query(collection(requireDb(), 'user_cards'), ...playing(clubId), where('verification_status', '==', 'VERIFIED')),
  );

/** An operator can place people in a club that has accepted nobody itself. */
const readPlacedPlayers = (clubId: string): Promise<PublicUser[]> =>
  cards.find(...playing(clubId), limit(USER_LIST_SIZE));

/** How many belong to the club, and how many of them play. `staff` are the memberships of those who don't. */
export async function countMembers(clubId: string, staff: readonly Membership[]) {
  const members = await countAccepted(clubId);
  if (members > 0) return { members, players: members - staff.length };
  const placed = (await readPlacedPlayers(clubId)).length;
  return { members: placed, players: placed };
}

/** How many play in each team, by its id. `staff` are the memberships of those who don't play. */
export async function countPlayersOfTeams(
  clubId: string,
  teams: readonly Team[],
  staff: readonly Membership[],
): Promise<ReadonlyMap<string, number>> {
  const countIn = async (...ids: string[]) =>
    (await countAccepted(clubId, where('team_id', 'in', ids))) -
    staff.filter(({ team_id }) => ids.includes(team_id)).length;
  const counts = await Promise.all(
    teams.map(async ({ id, is_default }): Promise<[string, number]> => {
      const placed = await countIn(id);
      // Those without a team are in the general squad.
      return [id, placed || !is_default ? placed : await countIn('', UNASSIGNED_TEAM_ID)];
    }),
  );
  return new Map(counts);
}

async function withCards(memberships: readonly Membership[]): Promise<RosterPlayer[]> {
  const people = playersAmong(await readPeople(memberships.map(({ player_uid }) => player_uid)));
  return people.map(player => ({
    player,
    membership: memberships.find(({ player_uid }) => player_uid === player.uid),
  }));
}

interface Wanted {
  /** One team's, or the whole club's. */
  teamId?: string;
  size?: number;
  /** The last membership of the page before. */
  after?: string;
}

/** The accepted players, always in the same order. */
export async function readPlayers(
  clubId: string,
  { teamId, size, after }: Wanted = {},
): Promise<RowPage<RosterPlayer>> {
  const most = size ?? (after ? FURTHER_PAGE : FIRST_PAGE);
  const memberships = await membershipRecords.find(
    ofClub(clubId),
    isAccepted,
    ...(teamId ? [where('team_id', '==', teamId)] : []),
    orderBy(documentId()),
    ...(after ? [startAfter(after)] : []),
    limit(most),
  );
  if (memberships.length === 0 && !teamId && !after)
    return { rows: (await readPlacedPlayers(clubId)).map(player => ({ player })) };
  const rows = await withCards(memberships);
  const last = memberships.at(-1);
  if (!last || memberships.length < most) return { rows };
  return { rows, next: () => readPlayers(clubId, { teamId, size, after: last.id }) };
}

/** By the beginnings of their names. */
export async function findPlayers(clubId: string, name: string): Promise<RowPage<RosterPlayer>> {
  const people = await findPeopleByName(name, { role: 'player', clubId, max: MOST_FOUND });
  const memberships = await findForAll(
    people.map(({ uid }) => uid),
    some => membershipRecords.find(ofClub(clubId), where('player_uid', 'in', some)),
  );
  const rows = people.map(player => ({
    player,
    membership: currentMembership(memberships.filter(({ player_uid }) => player_uid === player.uid)),
  }));
  return { rows };
}

/** What this person has with the club. */
export const readMembershipIn = async (clubId: string, uid: string): Promise<Membership | undefined> =>
  currentMembership(await membershipRecords.find(ofClub(clubId), where('player_uid', '==', uid)));
