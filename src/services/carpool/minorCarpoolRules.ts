/** Whether a minor may ask for a seat in a standalone ride, and what they are told before. */
import { approvalPosition } from '@/core/accounts/approvedContacts';
import { isMinorUser } from '@/core/accounts/minors';
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { User } from '@/core/records/user';

type Person = Pick<User, 'role' | 'profile' | 'parental_settings'>;

export const guardianOf = ({ parental_settings: settings }: Person): string | undefined =>
  settings?.guardian_email?.trim().toLowerCase() || undefined;

/** Somebody of the own club, or a contact whom the guardian has approved. A child is shown no stranger's ride. */
export const isRideForMinor = (
  minor: Person,
  { club_id, driver_uid }: Pick<StandaloneRide, 'club_id' | 'driver_uid'>,
) => (club_id !== undefined && club_id === minor.profile.club_id) || approvalPosition(minor, driver_uid) !== undefined;

export const NO_GUARDIAN =
  'Votre tuteur n’est pas enregistré. Demandez à un parent de valider votre compte avant de réserver un trajet.';

/** A guardian's name alone lets nobody be informed. */
export const canMinorBookCarpool = (user?: Person): boolean =>
  !user || !isMinorUser(user) || guardianOf(user) !== undefined;

export function minorCarpoolBookingWarning(user?: Person): string | null {
  if (!user || !isMinorUser(user)) return null;
  if (!guardianOf(user)) return NO_GUARDIAN;
  return user.parental_settings?.supervision_enabled === true
    ? 'Votre tuteur sera informé de cette réservation (compte mineur supervisé).'
    : null;
}
