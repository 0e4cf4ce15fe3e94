import { limit, where } from 'firebase/firestore';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { teamsService } from '@/core/clubs/teamsService';
import type { TeamEvent } from '@/core/records/teamEvent';

/** The access rules refuse a longer list of cards. */
const MOST_STAFF = 50;

const accountIds = new RecordSet('user_cards', uid => uid);

/**
 * The coaches and the office of a club, for notices; nobody when they can't be read. They are found by their cards,
 * since the club's list of members is that of its players.
 */
export const clubStaffUids = (clubId: string): Promise<string[]> =>
  orEmpty(
    accountIds.find(
      where('profile.club_id', '==', clubId),
      where('role', 'in', ['coach', 'club']),
      where('is_active', '==', true),
      limit(MOST_STAFF),
    ),
    '[notices] club staff',
  );

const teamCoachUids = async (teamId: string): Promise<string[]> =>
  (await teamsService.getById(teamId))?.coach_uids ?? [];

/** Who follows the players of an event: its organizer with the team's coaches or, without a team, the club's staff. */
export async function eventStaffUids({
  organizer_uid,
  team_id,
  club_id,
}: Pick<TeamEvent, 'organizer_uid' | 'team_id' | 'club_id'>): Promise<string[]> {
  if (team_id) return [organizer_uid, ...(await orEmpty(teamCoachUids(team_id), '[notices] team coaches'))];
  return [organizer_uid, ...(club_id ? await clubStaffUids(club_id) : [])];
}
