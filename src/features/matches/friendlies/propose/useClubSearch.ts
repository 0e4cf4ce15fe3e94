/*
 * Keeps the typed name and distance of a club search, together with the outcome of its last run. A
 * run starts only through searchClubs or a retry, not while typing: it checks the distance, reads
 * clubs, and lets chooseOpponents narrow them.
 */
import { useState } from 'react';
import { clubsService } from '@/core/clubs/clubsService';
import type { Club } from '@/core/records/club';
import { useOnce } from '@/core/useOnce';
import { useRetryWhenOnline } from '@/core/useRetryWhenOnline';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { chooseOpponents, type OpponentWishes, readMaxKm } from './opponents';

const CLUBS_READ_WITHOUT_TEXT = 80;

export function useClubSearch(wishes: Omit<OpponentWishes, 'maxDistance'>) {
  const [text, setText] = useState('');
  const [maxDistance, setMaxDistance] = useState('30');
  const maxKm = readMaxKm(maxDistance);
  const errors = useFieldErrors({
    maxDistance: maxKm === undefined ? 'Indiquez une distance en kilomètres (ex. 30).' : undefined,
  });
  const [found, setFound] = useState<{ results?: Club[]; error?: unknown }>({});

  // An invalid distance stops the run before anything is read, and the earlier results stay.
  const [searchClubs, isSearching] = useOnce(async () => {
    if (!errors.check()) return;
    const wanted = text.trim();
    try {
      const clubs = await (wanted ? clubsService.searchByName(wanted) : clubsService.list(CLUBS_READ_WITHOUT_TEXT));
      // Replaces the whole state, which also clears an earlier error and so ends the retrying.
      setFound({ results: chooseOpponents(clubs, { ...wishes, maxDistance }) });
    } catch (error) {
      // The earlier results stay beside the error, which in turn arms the retry below.
      setFound(before => ({ ...before, error }));
    }
  });
  useRetryWhenOnline(found.error !== undefined, searchClubs);

  return { text, setText, maxDistance, setMaxDistance, errors, ...found, searchClubs, isSearching };
}

export type ClubSearch = ReturnType<typeof useClubSearch>;
