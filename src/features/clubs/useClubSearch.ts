import { useState } from 'react';
import { clubsService } from '@/core/clubs/clubsService';
import { useDebounced } from '@/core/useDebounced';
import { useLatest } from '@/core/useLatest';

/** Clubs by name or city, while somebody types. */
export function useClubSearch() {
  const [query, setQuery] = useState('');
  return { query, setQuery, clubs: useLatest(clubsService.searchByName, useDebounced(query)) };
}
