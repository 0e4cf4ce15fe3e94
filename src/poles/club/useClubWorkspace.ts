import { clubsService } from '@/core/clubs/clubsService';
import type { Club } from '@/core/records/club';
import { isClubRole, type UserRole } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useLatest } from '@/core/useLatest';

export interface ClubWorkspace {
  clubId?: string;
  club?: Club;
  loading: boolean;
  /** The club could not be read, which says nothing on whether there is one, or whose it is. */
  failed: boolean;
  refresh: () => Promise<void>;
}

/** The club that the profile names, or else the one that a club account owns. */
async function findClub(clubId?: string, role?: UserRole, uid?: string): Promise<Club | undefined> {
  if (clubId) return clubsService.getById(clubId);
  return uid && isClubRole(role) ? clubsService.getByOwner(uid) : undefined;
}

export function useClubWorkspace(): ClubWorkspace {
  const user = useSessionProfile();
  const namedClubId = user?.profile.club_id?.trim() || undefined;
  const found = useLatest(findClub, namedClubId, user?.role, user?.uid);
  const club = found.status === 'ready' ? found.value : undefined;
  return {
    clubId: namedClubId ?? club?.id,
    club,
    loading: found.status === 'loading',
    failed: found.status === 'failed',
    refresh: found.reload,
  };
}
