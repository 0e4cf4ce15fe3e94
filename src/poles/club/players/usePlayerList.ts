/*
 * Gathers all that the players' pane shows. The typed text is trimmed and debounced before it
 * selects between search and paged roster, while the people behind waiting memberships are read
 * separately to give them names and roles. Filter and loaded data are then combined into rows,
 * counts, subtitle and loading state. Everything is derived on each render from the two states and
 * the loaded values, so there is no copy to keep in step.
 */
import { useMemo, useState } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { readPeople } from '@/core/accounts/usersService';
import { isInvitation } from '@/core/clubs/affiliation';
import { useDebounced } from '@/core/useDebounced';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { type RowPage, usePages } from '@/core/usePages';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { findPlayers, type RosterPlayer, readPlayers } from '@/services/clubs/clubRoster';
import {
  type ClubPlayersFilter,
  listPendingMembershipPlayers,
  type PendingMembershipEntry,
  resolveClubPlayersSubtitle,
} from './playersList';

async function readRoster(clubId: string | undefined, name: string): Promise<RowPage<RosterPlayer>> {
  // Without a club there is nothing to ask for, and an empty page without `more` ends the paging.
  if (!clubId) return { rows: [] };
  return name ? findPlayers(clubId, name) : readPlayers(clubId);
}

/** The form of a request doesn't say whether a player or a coach asks. */
const readAskers = async (...uids: string[]): Promise<ReadonlyMap<string, PublicUser>> =>
  new Map((await readPeople(uids)).map(person => [person.uid, person]));

/**
 * Shared constants keep the same identity on each render; a new Map here would make the memo below
 * run again every time while the people load.
 */
const NOBODY: ReadonlyMap<string, PublicUser> = new Map();
const NONE: readonly RosterPlayer[] = [];

/** The players' pane: its search, its filter, the requests that wait, and the club's players page by page. */
export function usePlayerList({ clubId, waiting, counts, refresh: refreshClub }: ClubWorkspace) {
  const [query, setQuery] = useState('');
  const [filter, setFilter] = useState<ClubPlayersFilter>('all');
  // The field shows `query` as typed, while reading follows this value, so a trailing space alone
  // changes nothing.
  const wanted = useDebounced(query.trim());
  const pages = usePages(readRoster, clubId, wanted);
  const askers = useLatest(readAskers, ...waiting.map(({ player_uid }) => player_uid));

  // Until the people are read, or if that fails, the entries are named from the requests
  // themselves.
  const known = loadedValue(askers) ?? NOBODY;
  const { requests, invitations } = useMemo(() => {
    const entries = listPendingMembershipPlayers({ memberships: waiting, playersByUid: known });
    const isInvited = ({ membership }: PendingMembershipEntry) => isInvitation(membership);
    return { requests: entries.filter(one => !isInvited(one)), invitations: entries.filter(isInvited) };
  }, [waiting, known]);

  // Only hides the rows: the pages are still read, so going back to another filter finds them
  // there.
  const hidesRoster = filter === 'pending';
  const roster = hidesRoster ? NONE : (loadedValue(pages) ?? NONE);
  // A search finds few enough to be read whole.
  const playerCount = wanted ? roster.length : counts.players;
  // Under 'pending' the visible count is 0, so two requests give "0 profil · 2 adhésions en
  // attente", and neither loading nor further pages of the hidden roster are reported. An error of
  // the club's pages goes before one from reading the people.
  return {
    query,
    setQuery,
    filter,
    setFilter,
    requests,
    invitations,
    showsWaiting: waiting.length > 0 && filter !== 'active',
    roster,
    playerCount,
    isSearch: wanted !== '',
    subtitle: resolveClubPlayersSubtitle({
      visibleCount: hidesRoster ? 0 : playerCount,
      pendingCount: requests.length,
      activeCount: counts.players,
    }),
    loading: !hidesRoster && pages.status === 'loading',
    error: loadError(pages) ?? loadError(askers),
    more: !hidesRoster && pages.status === 'ready' ? pages.more : undefined,
    // An approval can change the waiting list, the counts and the roster at once, so all three are
    // read together; the promise settles only when all are done or one fails.
    refresh: () => Promise.all([refreshClub(), pages.reload(), askers.reload()]),
  };
}
