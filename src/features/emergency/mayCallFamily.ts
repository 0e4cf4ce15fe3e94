import type { User } from '@/core/records/user';
import type { UserCard } from '@/core/records/userCard';
import { isCheckedStaff } from '@/core/roles';

/** The checked staff of a child's club, as the access rules of `emergency_contacts` have it. */
export const mayCallFamily = (viewer?: User, player?: UserCard | null): boolean =>
  player?.is_minor === true &&
  isCheckedStaff(viewer) &&
  Boolean(player.profile.club_id) &&
  viewer?.profile.club_id === player.profile.club_id;
