/** Who belongs to which club, as it is stored. */
import { limit, type QueryConstraint, where } from 'firebase/firestore';
import { isRefusal } from '../backend/failures';
import { RecordSet } from '../backend/recordSet';
import { type Membership, type MembershipStatus, membershipFromFirestore } from '../records/membership';

const MAX_OF_PLAYER = 30;

export const membershipRecords = new RecordSet('memberships', membershipFromFirestore);

export async function readMembershipsBy(
  field: 'player_uid' | 'club_id',
  id: string,
  status?: MembershipStatus,
  max?: number,
) {
  if (!id) return [];
  const filters: QueryConstraint[] = [where(field, '==', id), ...(status ? [where('status', '==', status)] : [])];
  return membershipRecords.find(...filters, ...(max ? [limit(max)] : []));
}

/** Rejects if the read fails, which must not look like a player without a club. */
export const readPlayerMemberships = (playerUid: string): Promise<Membership[]> =>
  readMembershipsBy('player_uid', playerUid, undefined, MAX_OF_PLAYER);

/** More than any team has, and what a club without teams shows of its players. */
const MAX_OF_SQUAD = 60;

/**
 * Those who play in a team, and for the club's own staff also those who ask to. Without a team, the club's first ones.
 * Rejects if the read fails.
 */
export async function readSquadMemberships(clubId: string, teamId: string | undefined, withRequests: boolean) {
  const ofSquad = [where('club_id', '==', clubId), ...(teamId ? [where('team_id', '==', teamId)] : [])];
  const find = (status: MembershipStatus) =>
    membershipRecords.find(...ofSquad, where('status', '==', status), limit(MAX_OF_SQUAD));
  const requests = withRequests
    ? find('pending').catch(failure => (isRefusal(failure) ? [] : Promise.reject(failure)))
    : [];
  return (await Promise.all([find('active'), requests])).flat();
}

/**
 * All of them: a limit would cut off members, or requests that wait. The club's members and checked staff may ask for
 * the active ones; other statuses are for the club's staff. Rejects if the read fails.
 */
export const readClubMemberships = (clubId: string, status?: MembershipStatus): Promise<Membership[]> =>
  readMembershipsBy('club_id', clubId, status);
