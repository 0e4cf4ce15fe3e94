import type { PublicUser } from '@/core/accounts/publicUser';
import { readPeople } from '@/core/accounts/usersService';
import { useLatest } from '@/core/useLatest';
import { favoritesService } from '@/services/favorites/favoritesService';

const MAX_CANDIDATES = 8;

/** The first players among the favourites. They are read in batches, since there may be hundreds of others. */
async function readCandidates(viewerUid: string): Promise<PublicUser[]> {
  const uids = await favoritesService.listIds(viewerUid);
  const players: PublicUser[] = [];
  for (let start = 0; start < uids.length && players.length < MAX_CANDIDATES; start += MAX_CANDIDATES)
    players.push(
      ...(await readPeople(uids.slice(start, start + MAX_CANDIDATES))).filter(({ role }) => role === 'player'),
    );
  return players.slice(0, MAX_CANDIDATES);
}

export const useCompareCandidates = (viewerUid: string) => useLatest(readCandidates, viewerUid);
