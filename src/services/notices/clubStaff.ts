import { limit, where } from 'firebase/firestore';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import type { UserRole } from '@/core/roles';

/** The access rules refuse a longer list of cards. */
const MOST_STAFF = 50;

const accountIds = new RecordSet('user_cards', uid => uid);

const staffOf = (clubId: string, ...roles: UserRole[]): Promise<string[]> =>
  orEmpty(
    accountIds.find(
      where('profile.club_id', '==', clubId),
      where('role', 'in', roles),
      where('is_active', '==', true),
      limit(MOST_STAFF),
    ),
    '[notices] club staff',
  );

/**
 * The coaches and the office of a club, for notices; nobody when they can't be read. They are found by their cards,
 * since the club's list of members is that of its players.
 */
export const clubStaffUids = (clubId: string): Promise<string[]> => staffOf(clubId, 'coach', 'club');

export const clubOfficeUids = (clubId: string): Promise<string[]> => staffOf(clubId, 'club');
