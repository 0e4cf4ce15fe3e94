import { useMemo } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { UserRole } from '@/core/roles';
import { loadedValue } from '@/core/useLatest';
import { type RowPage, usePages } from '@/core/usePages';
import { type PlayersDirectoryQuery, playersDirectoryService } from '@/services/directory/playersDirectoryService';

type Options = Omit<PlayersDirectoryQuery, 'cursor' | 'pageSize'>;

async function readPage(options: PlayersDirectoryQuery): Promise<RowPage<PublicUser>> {
  const { users, cursor, hasMore } = await playersDirectoryService.fetchPage(options);
  return { rows: users, next: hasMore ? () => readPage({ ...options, cursor }) : undefined };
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
  const source = usePages<Parameters<typeof readFirst>, PublicUser>(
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
  const users = useMemo(
    () => read && [...new Map([...read].reverse().map(user => [user.uid, user])).values()].reverse(),
    [read],
  );
  return { source, users };
}
