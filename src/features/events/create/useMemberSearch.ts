import { useState } from 'react';
import { foldText } from '@/core/text';
import { useDebounced } from '@/core/useDebounced';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { findCandidates } from './readRoster';
import type { ConvocationState } from './useConvocation';

/** The listed members, or while a name is typed those who have it, from the whole club. */
export function useMemberSearch({ clubId, members }: Pick<ConvocationState, 'clubId' | 'members'>) {
  const [query, setQuery] = useState('');
  const name = useDebounced(query.trim());
  const search = useLatest(findCandidates, clubId, name);
  const isSearching = name !== '' && search.status === 'loading';

  function findRows() {
    if (!name) return members;
    if (isSearching) return [];
    // The search finds only players. Its results come first, so that no row moves when one of them is picked.
    const listed = members.filter(({ display_name }) => foldText(display_name).includes(foldText(name)));
    const found = [...(loadedValue(search) ?? []), ...listed];
    return [...new Map(found.map(person => [person.uid, person])).values()];
  }

  const rows = findRows();
  const error = loadError(search);
  return {
    query,
    setQuery,
    rows,
    isSearching,
    error,
    retry: search.reload,
    findsNobody: name !== '' && !isSearching && !error && rows.length === 0,
  };
}
