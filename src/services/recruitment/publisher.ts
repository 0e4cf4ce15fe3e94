import { clubsService } from '@/core/clubs/clubsService';
import type { User } from '@/core/records/user';

/** In whose name somebody publishes: their club's, or their own without one. */
export async function readPublisher({
  uid,
  display_name,
  profile,
}: User): Promise<{ club_id: string; club_name: string }> {
  const club = profile.club_id ? await clubsService.getById(profile.club_id).catch(() => undefined) : undefined;
  return { club_id: profile.club_id || uid, club_name: club?.name || display_name };
}
