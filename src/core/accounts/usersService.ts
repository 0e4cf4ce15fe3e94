/** Reads accounts: the whole record for the session and the account services, the card for every other screen. */
import { documentId, limit, orderBy, where } from 'firebase/firestore';
import { isDocumentId } from '../backend/documentId';
import { isRefusal } from '../backend/failures';
import { orEmpty } from '../backend/recordSet';
import { getErrorCode } from '../errors';
import type { Membership } from '../records/membership';
import type { User } from '../records/user';
import type { UserCard } from '../records/userCard';
import type { UserRole } from '../roles';
import { DAY_MS, now } from '../time';
import { accounts, cards } from './accountRecords';
import { withDetails } from './cards/readDetails';
import type { ContactViewer } from './contactPrivacy';
import { readClubMemberships } from './membershipRecords';
import type { PublicUser } from './publicUser';
import { filterRealUsers } from './syntheticUsers';

/** The access rules refuse a longer list. */
export const USER_LIST_SIZE = 50;
const SHORT_LIST_SIZE = 5;
/** As many as one query may name. */
const MOST_NAMED = 30;
/** Fewer are as quickly read singly. */
const FEWEST_NAMED = 4;

/** Refused unless the caller is the owner, a guardian or an operator, or checked staff asking for a player. */
const getById = async (uid: string): Promise<User | null> => (await accounts.get(uid)) ?? null;

/**
 * Contacts, and what a minor's card leaves out, cost two or three more reads, so only a screen that shows them passes
 * `viewerUid`. What the viewer sees is decided by their stored role, bookmarks and follows, not by what is passed here.
 */
async function getPublicById(targetUid: string, { viewerUid }: ContactViewer = {}): Promise<PublicUser | null> {
  const card = await cards.get(targetUid);
  if (!card) return null;
  return viewerUid ? withDetails(card, viewerUid) : card;
}

async function readNewest(role: UserRole, max: number): Promise<UserCard[]> {
  const active = [where('role', '==', role), where('is_active', '==', true), limit(max)];
  const users = await cards.find(...active, orderBy('created_at', 'desc')).catch(failure => {
    if (getErrorCode(failure) === 'failed-precondition')
      console.warn(`[usersService] Index Firestore manquant pour ${role}, requête simplifiée`);
    return cards.find(...active);
  });
  return users.sort((a, b) => b.created_at.getTime() - a.created_at.getTime());
}

function matchesSearch({ display_name, city, profile }: PublicUser, search: string): boolean {
  const wanted = search.trim().toLowerCase();
  const texts = [display_name, profile.position, profile.job_title, profile.medical_specialty, city, profile.level];
  return texts.some(text => text?.toLowerCase().includes(wanted));
}

/** The newest people of a role. Rejects if the read fails. */
export const readByRole = async (role: UserRole, max = USER_LIST_SIZE): Promise<PublicUser[]> =>
  filterRealUsers(await readNewest(role, max));

/** Never fails: screens put several of these lists together, and one that can't be read adds nothing. */
async function listByRole(role: UserRole, search = ''): Promise<PublicUser[]> {
  try {
    return (await readByRole(role)).filter(user => matchesSearch(user, search));
  } catch (failure) {
    console.error(`[usersService] listByRole(${role}):`, failure);
    return [];
  }
}

const listPlayers = (search = '') => listByRole('player', search);

async function listPopularStaff(role: UserRole): Promise<PublicUser[]> {
  const ratingOf = ({ profile }: PublicUser) => profile.rating ?? 0;
  return (await listByRole(role)).sort((a, b) => ratingOf(b) - ratingOf(a)).slice(0, SHORT_LIST_SIZE);
}

/** The active ones among these. The access rules may refuse a list that names an account that is gone. */
const readNamed = (uids: readonly string[]): Promise<UserCard[]> =>
  cards
    .find(where(documentId(), 'in', uids), where('is_active', '==', true), limit(USER_LIST_SIZE))
    .catch(failure => (isRefusal(failure) ? [] : Promise.reject(failure)));

/**
 * Each of these people once, in this order, without those whose account is gone. There may be hundreds, so many are
 * listed at once, and only those that no list holds, such as deactivated accounts, are read singly. Rejects if a read
 * fails.
 */
export async function readPeople(
  uids: readonly string[],
  known: ReadonlyMap<string, PublicUser> = new Map(),
): Promise<PublicUser[]> {
  const wanted = [...new Set(uids)];
  const unknown = wanted.filter(uid => isDocumentId(uid) && !known.has(uid)).sort();
  const lists: Promise<UserCard[]>[] = [];
  for (let start = 0; unknown.length - start >= FEWEST_NAMED; start += MOST_NAMED)
    lists.push(readNamed(unknown.slice(start, start + MOST_NAMED)));
  const listed = new Map<string, PublicUser>((await Promise.all(lists)).flat().map(card => [card.uid, card]));
  const people = await Promise.all(wanted.map(uid => known.get(uid) ?? listed.get(uid) ?? getPublicById(uid)));
  return people.filter(person => person !== null);
}

/** The people of these memberships. Rejects if a read fails. */
export const readMembers = (
  memberships: readonly Membership[],
  known?: ReadonlyMap<string, PublicUser>,
): Promise<PublicUser[]> =>
  readPeople(
    memberships.map(({ player_uid }) => player_uid),
    known,
  );

/** Never fails, like `listByRole`. */
async function listInClubAs(clubId: string, role: UserRole): Promise<PublicUser[]> {
  const inClub = [where('profile.club_id', '==', clubId), where('role', '==', role), where('is_active', '==', true)];
  return filterRealUsers(await orEmpty(cards.find(...inClub, limit(USER_LIST_SIZE)), '[usersService] listInClubAs'));
}

/**
 * The players whom the club has accepted. Falls back to the people whose profile names the club
 * when it has accepted nobody, or when the caller may not read its memberships.
 */
async function listMembersByClubId(clubId: string): Promise<PublicUser[]> {
  if (!clubId) return [];
  try {
    const memberships = await orEmpty(readClubMemberships(clubId, 'active'), '[usersService] memberships');
    if (memberships.length > 0) return await readMembers(memberships);
  } catch (failure) {
    console.warn('[usersService] listMembersByClubId fallback club_id:', failure);
  }
  const roles = ['player', 'coach', 'agent'] as const;
  return (await Promise.all(roles.map(role => listInClubAs(clubId, role)))).flat();
}

/**
 * For commands: rejects on a failed read, which must not look like an empty club. A club that has
 * accepted nobody yet falls back to the people whose profile names it.
 */
export const readClubMembers = (
  clubId: string,
  active: readonly Membership[],
  known?: ReadonlyMap<string, PublicUser>,
): Promise<PublicUser[]> => (active.length > 0 ? readMembers(active, known) : listMembersByClubId(clubId));

export const usersService = {
  getById,
  getPublicById,
  listByRole,
  listPlayers,
  listPhysios: (search = '') => listByRole('physio', search),
  listStaff: listByRole,
  listPopularStaff,
  listRecentPlayers: async () => (await listPlayers()).slice(0, SHORT_LIST_SIZE),
  listMembersByClubId,
  isNewProfile: ({ created_at }: Pick<User, 'created_at'>, days = 7): boolean =>
    now().getTime() - created_at.getTime() < days * DAY_MS,
};
