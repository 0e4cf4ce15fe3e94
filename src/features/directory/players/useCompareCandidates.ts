import type { PublicUser } from '@/core/accounts/publicUser';
import { readPeople } from '@/core/accounts/usersService';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useFavorites } from '@/services/favorites/useFavorites';

const MAX_CANDIDATES = 8;

/** The first players among these people. They are read in batches, since there may be hundreds of others. */
async function readPlayers(uidList: string): Promise<PublicUser[]> {
  const uids = uidList.split(' ').filter(Boolean);
  const players: PublicUser[] = [];
  for (let start = 0; start < uids.length && players.length < MAX_CANDIDATES; start += MAX_CANDIDATES) {
    const people = await readPeople(uids.slice(start, start + MAX_CANDIDATES));
    players.push(...people.filter(({ role }) => role === 'player'));
  }
  return players.slice(0, MAX_CANDIDATES);
}

/** The viewer's favourite players, read again when they bookmark another. */
export function useCompareCandidates(viewerUid: string) {
  const favorites = useFavorites(viewerUid);
  const source = useLatest(readPlayers, [...favorites.ids].join(' '));
  const error = favorites.error ?? loadError(source);
  const isKnown = !favorites.loading && !favorites.error;
  return {
    /** Undefined until they are known. */
    players: isKnown ? loadedValue(source) : undefined,
    error,
    retry: () => Promise.all([favorites.refresh(), source.reload()]),
  };
}
