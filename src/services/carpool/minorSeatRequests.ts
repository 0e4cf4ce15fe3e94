import { approvalPosition } from '@/core/accounts/approvedContacts';
import { isMinorUser } from '@/core/accounts/minors';
import { readStanding } from '@/core/accounts/standing';
import { usersService } from '@/core/accounts/usersService';
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import { deliver } from '../notices/deliver';
import { guardianOf, NO_GUARDIAN } from './minorCarpoolRules';

/**
 * A child rides with somebody of their own club, or with a contact whom the guardian has approved. Returns the
 * guardian's address for a minor, and undefined for an adult.
 */
export async function assertMayRequestSeat(uid: string, driverUid: string): Promise<string | undefined> {
  const user = await usersService.getById(uid);
  if (!user || !isMinorUser(user)) return undefined;
  const guardian = guardianOf(user);
  if (!guardian) throw new Error(NO_GUARDIAN);
  const { club_id } = user.profile;
  const isClubMate = Boolean(club_id) && (await readStanding(driverUid)).clubId === club_id;
  if (!isClubMate && approvalPosition(user, driverUid) === undefined)
    throw new Error('Ce conducteur n’est ni de votre club, ni un contact approuvé par votre tuteur.');
  return guardian;
}

/** It repeats the ride as it is stored, which the access rules check. */
export const tellGuardianOfRequest = (guardian_email: string, child_uid: string, ride: StandaloneRide) =>
  deliver('guardian_notifications', {
    guardian_email,
    child_uid,
    event_id: ride.id,
    event_title: ride.title,
    event_city: ride.city || null,
    event_starts_at: ride.departs_at,
    type: 'carpool_request',
    source: 'carpool_offers',
    read_at: null,
  });
