import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { isCheckedStaff, roleAmong } from '@/core/roles';

const endorses = roleAmong('player', 'coach', 'club');

/** A child's skills are endorsed by their own club and by checked staff. */
export function canEndorse(viewer: User | undefined, player: PublicUser): boolean {
  if (!viewer || viewer.uid === player.uid || !endorses(viewer.role)) return false;
  const clubId = viewer.profile.club_id;
  return !player.is_minor || isCheckedStaff(viewer) || (Boolean(clubId) && clubId === player.profile.club_id);
}
