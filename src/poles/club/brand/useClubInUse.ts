import type { User } from '@/core/records/user';
import { canEditClubBranding } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useClubTheme } from '@/kits/club/look/useClubTheme';

export interface ClubInUse {
  user: User | undefined;
  clubId: string | undefined;
  /** Only the club's own accounts change its logo and colours. */
  canEdit: boolean;
}

/** The club whose brand the account sees; before the theme has read it, the one that the profile names. */
export function useClubInUse(): ClubInUse {
  const { club } = useClubTheme();
  const user = useSessionProfile();
  const clubId = club?.id || user?.profile.club_id || undefined;
  return { user, clubId, canEdit: canEditClubBranding(user?.role, user?.profile.club_id, clubId) };
}
