import { limit, where } from 'firebase/firestore';
import { cards } from '@/core/accounts/accountRecords';
import { orEmpty } from '@/core/backend/recordSet';
import { teamsService } from '@/core/clubs/teamsService';
import type { Club } from '@/core/records/club';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { UserCard } from '@/core/records/userCard';
import { isCheckedStaff, isOrganizerCapable, type UserRole } from '@/core/roles';
import { matchesFootballCategory } from '@/core/spaces/footballCategories';

/** The access rules refuse a longer list of cards. */
const MOST_STAFF = 50;

/** By their cards, since the club's list of members is that of its players. Rejects if the read fails. */
export const staffCards = (clubId: string, ...roles: UserRole[]): Promise<UserCard[]> =>
  cards.find(
    where('profile.club_id', '==', clubId),
    where('role', 'in', roles),
    where('is_active', '==', true),
    limit(MOST_STAFF),
  );

const staffUids = async (clubId: string, ...roles: UserRole[]): Promise<string[]> =>
  (await orEmpty(staffCards(clubId, ...roles), '[notices] club staff')).map(({ uid }) => uid);

/** The coaches and the office of a club, for notices; nobody when they can't be read. */
export const clubStaffUids = (clubId: string): Promise<string[]> => staffUids(clubId, 'coach', 'club');
export const clubOfficeUids = (clubId: string): Promise<string[]> => staffUids(clubId, 'club');

export const teamCoachUids = async (teamId: string): Promise<string[]> =>
  (await teamsService.getById(teamId))?.coach_uids ?? [];

/** The coaches of an event's team. A friendly, and an event of several teams, name the category instead. */
export async function playingCoachUids({
  team_id,
  club_id,
  categories,
}: Pick<TeamEvent, 'team_id' | 'club_id' | 'categories'>): Promise<string[]> {
  if (team_id) return orEmpty(teamCoachUids(team_id), '[notices] team coaches');
  if (!club_id || categories.length === 0) return [];
  const teams = await teamsService.listByClubId(club_id);
  return teams.filter(team => matchesFootballCategory(team.category, categories)).flatMap(team => team.coach_uids);
}

type Staffed = Pick<TeamEvent, 'organizer_uid' | 'team_id' | 'club_id'>;

/** Who follows the players of an event: its organizer with the team's coaches or, without a team, the club's staff. */
export async function eventStaffUids({ organizer_uid, team_id, club_id }: Staffed): Promise<string[]> {
  if (team_id) return [organizer_uid, ...(await orEmpty(teamCoachUids(team_id), '[notices] team coaches'))];
  return [organizer_uid, ...(club_id ? await clubStaffUids(club_id) : [])];
}

/**
 * Who hears that somebody asks to join: the office and the owner. The coaches, of whom a big club has fifty, hear of it
 * only where nobody else can accept this person: only checked staff take in a child.
 */
export async function approverUids({ id, owner_uid }: Club, { is_minor, role }: UserCard): Promise<string[]> {
  const mayAccept = (person: UserCard) => !is_minor || isCheckedStaff(person);
  const [office, owner] = await Promise.all([staffCards(id, 'club'), cards.get(owner_uid)]);
  const runsClubHere = owner?.is_active && owner.profile.club_id === id && isOrganizerCapable(owner.role);
  const management = runsClubHere ? [...office, owner] : office;
  const found = management.filter(mayAccept);
  // Coaches can't take in the account of an office.
  if (found.length === 0 && role !== 'club') found.push(...(await staffCards(id, 'coach')).filter(mayAccept));
  return (found.length > 0 ? found : management).map(({ uid }) => uid);
}
