import type { PublicUser } from '@/core/accounts/publicUser';
import { readPeople } from '@/core/accounts/usersService';
import { createReadings } from '@/core/readings';
import { useReading } from '@/core/useReading';
import { useFavorites } from '@/services/favorites/useFavorites';

const readings = createReadings<PublicUser[]>();

/** Read again whenever somebody is bookmarked or removed, also on a profile that is open over the list. */
export function useFavoritePeople(ownerUid: string | undefined) {
  const { ids, loading, error, refresh, toggle } = useFavorites(ownerUid);
  const uids = [...ids];
  const areKnown = uids.length > 0 || !(loading || error);
  const people = useReading(areKnown ? readings([ownerUid], () => readPeople(uids)) : undefined, uids.join(' '));
  return {
    /** Undefined until they are known. */
    people: people.value,
    source: {
      loading: people.value === undefined && !error && !people.error,
      error: error ?? people.error,
      refresh: () => Promise.all([refresh(), people.refresh()]),
    },
    toggle,
  };
}
