/** Clubs as operators browse and find them. */
import { and, documentId, type QueryFilterConstraint, where } from 'firebase/firestore';
import { findForAll } from '@/core/backend/findForAll';
import { RecordSet } from '@/core/backend/recordSet';
import { clubsService } from '@/core/clubs/clubsService';
import { DAY_MS, now } from '@/core/time';
import type { RowPage } from '@/core/usePages';
import { clubAdminNotes } from '../records/adminNotes';
import { isSearch } from './accountLists';
import { type AdminClub, adminClubFromFirestore } from './adminRecords';
import { readPage } from './pages';

const PAGE_SIZE = 30;
const MOST_FOUND = 60;
const NEW_FOR_MS = 7 * DAY_MS;

export const CLUB_FILTERS = [
  { id: 'all', label: 'Tous' },
  { id: 'verified', label: 'Validés' },
  { id: 'unverified', label: 'À valider' },
  { id: 'suspended', label: 'Suspendus' },
  { id: 'new', label: 'Nouveaux' },
] as const;
export type ClubFilter = (typeof CLUB_FILTERS)[number]['id'];

/**
 * A function, because the limit moves with the clock: a constant would grow stale in a console
 * left open.
 */
const startOfNew = () => new Date(now().getTime() - NEW_FOR_MS);

/**
 * Each filter has two forms that must agree: `where` narrows the list in the backend, `keeps`
 * tests clubs already found by a search. Change one and the other has to follow. `all` needs no
 * condition.
 */
const FILTERS: Record<ClubFilter, { where?: () => QueryFilterConstraint; keeps: (club: AdminClub) => boolean }> = {
  all: { keeps: () => true },
  verified: { where: () => where('verified', '==', true), keeps: club => club.verified },
  unverified: { where: () => where('verified', '==', false), keeps: club => !club.verified },
  suspended: { where: () => where('suspended', '==', true), keeps: club => club.suspended },
  new: { where: () => where('created_at', '>=', startOfNew()), keeps: club => club.created_at >= startOfNew() },
};

const clubs = new RecordSet('clubs', adminClubFromFirestore);

/** By part of a name or city, without accents, and by the owner's id or an operators' tag. */
export async function findClubs(text: string, max = MOST_FOUND): Promise<AdminClub[]> {
  const typed = text.trim();
  if (!isSearch(typed)) return [];
  const [named, owned, tagged] = await Promise.all([
    clubsService.searchByName(typed),
    clubs.find(where('owner_uid', '==', typed)),
    clubAdminNotes.findTagged(typed),
  ]);
  // From the other searches only ids are used, and the clubs are then read with
  // `adminClubFromFirestore`, which gives the operators' marks. Clubs by owner stand first and
  // tagged ones last, so the tagged are the first to be cut at `max`.
  const ids = [...owned, ...named].map(({ id }) => id);
  const found = await findForAll([...ids, ...tagged].slice(0, max), some =>
    clubs.find(where(documentId(), 'in', some)),
  );
  // Sorted in French order, so that "Étoile" stands among the E's and not after Z.
  return found.sort((a, b) => a.name.localeCompare(b.name, 'fr'));
}

/**
 * Wraps `next` as well, or the notes would be missing from the second page on.
 */
const withNotes = async ({ rows, next }: RowPage<AdminClub>): Promise<RowPage<AdminClub>> => ({
  rows: await clubAdminNotes.addTo(rows, ({ id }) => id),
  next: next && (async () => withNotes(await next())),
});

/** By name, and new ones by age. */
export async function readClubs(text: string, filter: ClubFilter): Promise<RowPage<AdminClub>> {
  // The result of a search is filtered after it was cut to `MOST_FOUND`, and it is a single page.
  // Without a search the backend filters, so pages are filled from matching clubs. New clubs are
  // ordered by `created_at`, the field their condition compares.
  const { where: filtered, keeps } = FILTERS[filter];
  if (isSearch(text)) return withNotes({ rows: (await findClubs(text)).filter(keeps) });
  return withNotes(
    await readPage('clubs', {
      read: adminClubFromFirestore,
      ...(filter === 'new' ? { by: 'created_at' } : { by: 'name', direction: 'asc' }),
      filter: filtered && and(filtered()),
      size: PAGE_SIZE,
    }),
  );
}
