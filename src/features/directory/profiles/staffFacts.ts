import type { PublicUser } from '@/core/accounts/publicUser';

export const isVerifiedStaff = ({ is_verified, verification_status }: PublicUser): boolean =>
  is_verified && verification_status === 'VERIFIED';

/** The listed diplomas, or the one that was given at sign-up. */
export function diplomasOf(staff: PublicUser) {
  const { diplomas_list = [], diploma } = staff.profile;
  if (diplomas_list.length > 0 || !diploma) return diplomas_list;
  return [{ id: 'diploma', name: diploma, institution: 'Renseigné', verified: isVerifiedStaff(staff) }];
}
