/** Which clubs the pane lists, and their export. */
import { DAY_MS, now } from '@/core/time';
import { toCsv } from '../../data/csv';
import type { AdminClub } from '../../service/adminRecords';

const NEW_FOR_MS = 7 * DAY_MS;

/**
 * The ids are read back as the `ClubFilter` type, so a new entry here extends that type too.
 * `keeps` is the whole test of a filter.
 */
export const CLUB_FILTERS = [
  { id: 'all', label: 'Tous', keeps: () => true },
  { id: 'verified', label: 'Validés', keeps: (club: AdminClub) => club.verified },
  { id: 'unverified', label: 'À valider', keeps: (club: AdminClub) => !club.verified },
  { id: 'suspended', label: 'Suspendus', keeps: (club: AdminClub) => club.suspended },
  {
    id: 'new',
    label: 'Nouveaux',
    // The limit itself counts: a club created exactly `NEW_FOR_MS` ago is kept, one a millisecond
    // older is not.
    keeps: ({ created_at }: AdminClub) => created_at.getTime() >= now().getTime() - NEW_FOR_MS,
  },
] as const;
export type ClubFilter = (typeof CLUB_FILTERS)[number]['id'];

export function filterClubs(clubs: readonly AdminClub[], query: string, filter: ClubFilter): AdminClub[] {
  // An empty query passes the text test for all clubs, since any string includes ''.
  const wanted = query.trim().toLowerCase();
  const keeps = CLUB_FILTERS.find(({ id }) => id === filter)?.keeps;
  // A club must pass both tests. One without tags is searched by name, city and owner alone.
  return clubs.filter(
    club =>
      keeps?.(club) &&
      [club.name, club.city, club.owner_uid, ...(club.admin_tags ?? [])].some(text =>
        text.toLowerCase().includes(wanted),
      ),
  );
}

/**
 * The cells must keep the order of the headings.
 */
export const clubsCsv = (clubs: readonly AdminClub[]): string =>
  toCsv(
    ['id', 'name', 'city', 'verified', 'suspended', 'archived', 'owner_uid', 'tags'],
    clubs.map(club => [
      club.id,
      club.name,
      club.city,
      club.verified,
      club.suspended,
      club.archived,
      club.owner_uid,
      club.admin_tags?.join('|'),
    ]),
  );
