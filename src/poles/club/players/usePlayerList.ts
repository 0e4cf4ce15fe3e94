import { useDeferredValue, useMemo, useState } from 'react';
import { isInvitation, membershipsOfPlayers } from '@/core/clubs/affiliation';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import {
  type ClubPlayersFilter,
  filterClubPlayersList,
  listPendingMembershipPlayers,
  type PendingMembershipEntry,
  resolveClubPlayersBaseList,
  resolveClubPlayersSubtitle,
} from './playersList';

/** The players' pane: its search, its filter, and what they leave of the club's people. */
export function usePlayerList({ players, members, memberships, teams, people }: ClubWorkspace) {
  const [query, setQuery] = useState('');
  const [filter, setFilter] = useState<ClubPlayersFilter>('all');
  const wanted = useDeferredValue(query);

  const base = useMemo(
    () => resolveClubPlayersBaseList({ players, members, memberships }),
    [players, members, memberships],
  );
  const { requests, invitations } = useMemo(() => {
    const waiting = listPendingMembershipPlayers({ memberships, playersByUid: people });
    const isInvited = ({ membership }: PendingMembershipEntry) => isInvitation(membership);
    return { requests: waiting.filter(one => !isInvited(one)), invitations: waiting.filter(isInvited) };
  }, [memberships, people]);
  const rows = useMemo(
    () => filterClubPlayersList({ players: base, memberships, teams, query: wanted, filter }),
    [base, memberships, teams, wanted, filter],
  );
  const showsWaiting = requests.length + invitations.length > 0 && filter !== 'active';
  const roster = useMemo(() => {
    if (filter === 'pending') return [];
    return showsWaiting ? rows.filter(({ membership }) => membership?.status !== 'pending') : rows;
  }, [rows, filter, showsWaiting]);

  const subtitle = resolveClubPlayersSubtitle({
    visibleCount: rows.length,
    pendingCount: requests.length,
    activeCount: membershipsOfPlayers(memberships, members).filter(({ status }) => status === 'active').length,
  });
  return { query, setQuery, filter, setFilter, requests, invitations, showsWaiting, roster, subtitle };
}
