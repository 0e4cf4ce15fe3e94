import { approvalPosition } from '@/core/accounts/approvedContacts';
import { isMinorUser } from '@/core/accounts/minors';
import { readStanding } from '@/core/accounts/standing';
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { User } from '@/core/records/user';
import { deliver } from '../notices/deliver';
import { guardianOf, NO_GUARDIAN } from './minorCarpoolRules';

/**
 * A child rides with somebody of their own club, or with a contact whom the guardian has approved. To an event of that
 * club, everybody whom it has convoked may drive: often that is a team-mate's parent. Returns the guardian's address for
 * a minor, and undefined for an adult.
 */
export async function assertMayRideWith(
  rider: User,
  driverUid: string,
  convokingClubId?: string,
): Promise<string | undefined> {
  if (!isMinorUser(rider)) return undefined;
  const guardian = guardianOf(rider);
  if (!guardian) throw new Error(NO_GUARDIAN);
  const { club_id } = rider.profile;
  const isAmongOwn =
    Boolean(club_id) && (club_id === convokingClubId || club_id === (await readStanding(driverUid)).clubId);
  if (!isAmongOwn && approvalPosition(rider, driverUid) === undefined)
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
