import { useSessionProfile } from '@/core/session/useSessionProfile';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { canAccessPresidentPole } from './presidentAccess';

/** Nobody is refused before the club is known, nor shut out while it is read again. */
export function usePresidentAccess(
  { clubId, club, isRead }: ClubWorkspace,
  adminPreviewBypass: boolean,
): 'allowed' | 'refused' | 'unknown' {
  const user = useSessionProfile();
  if (adminPreviewBypass) return 'allowed';
  if (!isRead) return 'unknown';
  const asker = { role: user?.role, uid: user?.uid, clubId, clubOwnerUid: club?.owner_uid };
  return canAccessPresidentPole(asker) ? 'allowed' : 'refused';
}
