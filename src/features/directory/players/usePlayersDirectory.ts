import { useCallback, useMemo } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { UserRole } from '@/core/roles';
import { loadedValue } from '@/core/useLatest';
import { type RowPage, usePages } from '@/core/usePages';
import { type PlayersDirectoryQuery, playersDirectoryService } from '@/services/directory/playersDirectoryService';

type Options = Omit<PlayersDirectoryQuery, 'cursor' | 'pageSize'>;

interface Listed {
  user: PublicUser;
  page: number;
}

async function readPage(options: PlayersDirectoryQuery, page = 0): Promise<RowPage<Listed>> {
  const { users, cursor, hasMore } = await playersDirectoryService.fetchPage(options);
  return {
    rows: users.map(user => ({ user, page })),
    next: hasMore ? () => readPage({ ...options, cursor }, page + 1) : undefined,
  };
}

const readFirst = (
  role?: UserRole,
  search?: string,
  city?: string,
  playerBadge?: string,
  radiusKm?: number,
  latitude?: number,
  longitude?: number,
) => {
  const viewerLocation = latitude !== undefined && longitude !== undefined ? { latitude, longitude } : undefined;
  return readPage({ role, search, city, playerBadge, radiusKm, viewerLocation });
};

/** The directory, page by page. Other options start from the first page. */
export function usePlayersDirectory({ role, search, city, playerBadge, radiusKm, viewerLocation }: Options = {}) {
  const { latitude, longitude } = viewerLocation ?? {};
  const source = usePages<Parameters<typeof readFirst>, Listed>(
    readFirst,
    role,
    search,
    city,
    playerBadge,
    radiusKm,
    latitude,
    longitude,
  );
  const read = loadedValue(source);
  // Somebody found by name turns up again on the page of their time.
  const listed = useMemo(() => read && new Map([...read].reverse().map(each => [each.user.uid, each])), [read]);
  const users = useMemo(() => listed && [...listed.values()].map(({ user }) => user).reverse(), [listed]);
  return {
    source,
    users,
    /** With which page somebody came: a list that is sorted keeps the pages apart, so that no row moves. */
    pageOf: useCallback((uid: string) => listed?.get(uid)?.page ?? 0, [listed]),
  };
}
