/** Reads accounts: the whole record for the session and the account services, a public view for every other screen. */
import { limit, orderBy, where } from 'firebase/firestore';
import { RecordSet } from '../backend/recordSet';
import { membershipsService } from '../clubs/membershipsService';
import { getErrorCode } from '../errors';
import type { Membership } from '../records/membership';
import { type User, userFromFirestore } from '../records/user';
import type { UserRole } from '../roles';
import { DAY_MS, now } from '../time';
import { type ContactViewer, resolveContactViewerRelation } from './contactPrivacy';
import { type PublicUser, sanitizePublicUser } from './publicUser';
import { filterRealUsers } from './syntheticUsers';

/** The access rules refuse a longer list. */
export const USER_LIST_SIZE = 50;
const SHORT_LIST_SIZE = 5;

export const accounts = new RecordSet('users', userFromFirestore);

const getById = async (uid: string): Promise<User | null> => (await accounts.get(uid)) ?? null;

async function getPublicById(targetUid: string, viewer?: ContactViewer): Promise<PublicUser | null> {
  const user = await getById(targetUid);
  return user && sanitizePublicUser(user, { viewerRelation: resolveContactViewerRelation({ ...viewer, targetUid }) });
}

async function readNewest(role: UserRole): Promise<User[]> {
  const active = [where('role', '==', role), where('is_active', '==', true), limit(USER_LIST_SIZE)];
  const users = await accounts.find(...active, orderBy('created_at', 'desc')).catch(failure => {
    if (getErrorCode(failure) === 'failed-precondition')
      console.warn(`[usersService] Index Firestore manquant pour ${role}, requête simplifiée`);
    return accounts.find(...active);
  });
  return users.sort((a, b) => b.created_at.getTime() - a.created_at.getTime());
}

function matchesSearch({ display_name, city, profile }: PublicUser, search: string): boolean {
  const wanted = search.trim().toLowerCase();
  const texts = [display_name, profile.position, profile.job_title, profile.medical_specialty, city, profile.level];
  return texts.some(text => text?.toLowerCase().includes(wanted));
}

/** Never fails: screens put several of these lists together, and one that can't be read adds nothing. */
async function listByRole(role: UserRole, search = ''): Promise<PublicUser[]> {
  try {
    return filterRealUsers(await readNewest(role))
      .map(user => sanitizePublicUser(user))
      .filter(user => matchesSearch(user, search));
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

/** Each player of these memberships once, without those whose account is gone. A failed read fails. */
export async function readMembers(memberships: readonly Membership[]): Promise<PublicUser[]> {
  const uids = [...new Set(memberships.map(({ player_uid }) => player_uid))];
  return (await Promise.all(uids.map(uid => getPublicById(uid)))).filter(member => member !== null);
}

/** The players whom the club has accepted; for a club without any, the people who name it in their profile. */
async function listMembersByClubId(clubId: string): Promise<PublicUser[]> {
  if (!clubId) return [];
  try {
    const memberships = await membershipsService.listByClub(clubId, 'active');
    if (memberships.length > 0) return await readMembers(memberships);
  } catch (failure) {
    console.warn('[usersService] listMembersByClubId fallback club_id:', failure);
  }
  const people = [...(await listPlayers()), ...(await listByRole('coach')), ...(await listByRole('agent'))];
  return people.filter(({ profile }) => profile.club_id === clubId);
}

/**
 * For commands, which must not take a failed read of these memberships' players for an empty club. A club that has
 * accepted nobody yet still has those who name it in their profile.
 */
export const readClubMembers = (clubId: string, active: readonly Membership[]): Promise<PublicUser[]> =>
  active.length > 0 ? readMembers(active) : listMembersByClubId(clubId);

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
