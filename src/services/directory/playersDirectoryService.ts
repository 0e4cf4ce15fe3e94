/**
 * The directory of players, and of coaches and agents, newest first. The backend finds names among all cards, and has no index for other texts and
 * for distances: these are compared on the device, in the page that was read.
 */
import { documentId, limit, orderBy, startAfter, where } from 'firebase/firestore';
import { findPeopleByName } from '@/core/accounts/findPeopleByName';
import type { PublicUser } from '@/core/accounts/publicUser';
import { filterRealUsers } from '@/core/accounts/syntheticUsers';
import { RecordSet } from '@/core/backend/recordSet';
import { distanceBetween, type GeoPoint, knownPosition } from '@/core/geo';
import { userCardFromFirestore } from '@/core/records/userCard';
import type { UserRole } from '@/core/roles';
import { playerLevelMatchesFilter, resolvePlayerLevel } from '@/core/scoring/playerLevel';
import { foldText } from '@/core/text';

export interface PlayersDirectoryQuery {
  /** "player" by default. */
  role?: UserRole;
  search?: string;
  city?: string;
  /** Only filters together with `viewerLocation`. */
  radiusKm?: number;
  viewerLocation?: GeoPoint;
  /** An id of `RECRUITER_PLAYER_LEVEL_FILTERS`. */
  playerBadge?: string;
  /** Of the page before. */
  cursor?: DirectoryCursor;
  /** How many cards are read; at most 50. */
  pageSize?: number;
}

/** Where a page ended: the last card's time, as the backend stores it, and its id. */
export type DirectoryCursor = readonly [created_at: unknown, uid: string];

export interface PlayersDirectoryPage {
  users: PublicUser[];
  /** Undefined on an empty page. */
  cursor?: DirectoryCursor;
  /** Also when the filters have left nobody of this page. */
  hasMore: boolean;
}

const PAGE_SIZE = 25;

const cards = new RecordSet('user_cards', (uid, data) => ({
  user: userCardFromFirestore(uid, data),
  cursor: [data.created_at, uid] as const,
}));

const holds = (text: string | undefined, folded: string) => foldText(text ?? '').includes(folded);

function filterOf({ city = '', radiusKm, viewerLocation, playerBadge }: PlayersDirectoryQuery) {
  const wantedCity = foldText(city);
  return (user: PublicUser): boolean => {
    if (!holds(user.city, wantedCity)) return false;
    if (playerBadge && !playerLevelMatchesFilter(resolvePlayerLevel(user), playerBadge)) return false;
    if (!radiusKm || !viewerLocation) return true;
    const distance = distanceBetween(viewerLocation, knownPosition(user.location));
    return distance !== null && distance <= radiusKm;
  };
}

const isDescribedBy =
  (search: string) =>
  ({ display_name, city, profile }: PublicUser): boolean =>
    [display_name, profile.position, profile.job_title, city, profile.level].some(text => holds(text, search));

/** Rejects when the page can't be read. */
async function fetchPage(query: PlayersDirectoryQuery = {}): Promise<PlayersDirectoryPage> {
  const { role = 'player', search = '', cursor, pageSize = PAGE_SIZE } = query;
  const sought = foldText(search);
  const keep = filterOf(query);
  const [named, read] = await Promise.all([
    sought && !cursor ? findPeopleByName(search, { role, max: pageSize, keep }) : [],
    cards.find(
      where('role', '==', role),
      where('is_active', '==', true),
      orderBy('created_at', 'desc'),
      orderBy(documentId(), 'desc'),
      ...(cursor ? [startAfter(...cursor)] : []),
      limit(pageSize),
    ),
  ]);
  const described = filterRealUsers(read.map(({ user }) => user)).filter(
    user => keep(user) && isDescribedBy(sought)(user),
  );
  const known = new Set(named.map(({ uid }) => uid));
  return {
    users: [...named, ...described.filter(({ uid }) => !known.has(uid))],
    cursor: read.at(-1)?.cursor,
    hasMore: read.length >= pageSize,
  };
}

export const playersDirectoryService = { pageSize: PAGE_SIZE, fetchPage };
