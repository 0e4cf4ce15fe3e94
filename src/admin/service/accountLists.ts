/** Accounts as operators browse and find them. The backend filters, so old accounts are found like new ones. */
import { and, documentId, endAt, limit, orderBy, startAt, where } from 'firebase/firestore';
import { accounts } from '@/core/accounts/accountRecords';
import { findPeopleByName } from '@/core/accounts/findPeopleByName';
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import { findForAll } from '@/core/backend/findForAll';
import { clubRecords } from '@/core/clubs/clubDirectory';
import type { Club } from '@/core/records/club';
import { type User, userFromFirestore } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import { withCapitals } from '@/core/text';
import type { RowPage } from '@/core/usePages';
import { userAdminNotes } from '../records/adminNotes';
import { readPage } from './pages';
import { readAccountsToReview } from './waiting';

const PAGE_SIZE = 30;
/** Whoever finds more types more. */
const MOST_FOUND = 50;

export interface ListedAccount extends User {
  /** The club that this person presides. */
  ownClub?: Club;
}

export interface AccountsWanted {
  /** Part of a name, the beginning of an address, a city, an id or an operators' tag. */
  text?: string;
  role?: UserRole;
  /** Presidents, or `club` accounts without a club of their own. */
  ownsClub?: boolean;
  needsReview?: boolean;
}

/** One letter finds half of the country. */
export const isSearch = (text: string): boolean => text.trim().length > 1;

/**
 * Runs five lookups at once: exact id, beginning of the address, city, name and operators' tag.
 * Text that `isSearch` refuses gives an empty list before the backend is asked.
 */
export async function findAccounts(text: string, max = MOST_FOUND): Promise<User[]> {
  const typed = text.trim();
  if (!isSearch(typed)) return [];
  const address = typed.toLowerCase();
  const [own, addressed, inCity, named, tagged] = await Promise.all([
    accounts.get(typed),
    accounts.find(orderBy('email'), startAt(address), endAt(`${address}\uf8ff`), limit(max)),
    accounts.find(where('city', 'in', [typed, withCapitals(typed)]), limit(max)),
    findPeopleByName(typed, { role: 'all', max }),
    userAdminNotes.findTagged(typed),
  ]);
  // The search by name and the one by tag serve here as sources of ids, so their accounts are read
  // again as full records.
  const others = await findForAll([...named.map(({ uid }) => uid), ...tagged], some =>
    accounts.find(where(documentId(), 'in', some)),
  );
  // The order is a ranking, because `slice` cuts from the end: the exact id comes first and
  // matches by city go first when there are more than `max`. The Map keeps one row per uid, at the
  // place where it was first found.
  const found = [...(own ? [own] : []), ...addressed, ...others, ...inCity];
  return [...new Map(found.map(user => [user.uid, user])).values()].slice(0, max);
}

async function withClubs({ rows, next }: RowPage<User>, ownsClub?: boolean): Promise<RowPage<ListedAccount>> {
  const managers = rows.filter(({ role }) => role === 'club').map(({ uid }) => uid);
  const [users, owned] = await Promise.all([
    userAdminNotes.addTo(rows, ({ uid }) => uid),
    findForAll(managers, some => clubRecords.find(where('owner_uid', 'in', some))),
  ]);
  // `ownsClub` can only be judged once the clubs are known, so this filter may leave fewer rows
  // than the page had.
  const listed = users
    .map(user => ({ ...user, ownClub: owned.find(({ owner_uid }) => owner_uid === user.uid) }))
    .filter(({ ownClub }) => ownsClub === undefined || ownsClub === (ownClub !== undefined));
  const further = next && (async () => withClubs(await next(), ownsClub));
  // A page that the filter has emptied is skipped: reading goes on until a page has a row or no
  // further page exists. Otherwise an operator could see an empty list with more accounts behind
  // it.
  return listed.length === 0 && further ? further() : { rows: listed, next: further };
}

/**
 * Search text wins over the other ways of reading, and `role` and `needsReview` then only sift
 * what was found. Such a result is a single page without `next`.
 */
async function readUsers({ text = '', role, needsReview }: AccountsWanted): Promise<RowPage<User>> {
  const isWanted = (user: User) =>
    (!role || user.role === role) && (!needsReview || userNeedsAdminVerificationReview(user));
  if (isSearch(text)) return { rows: (await findAccounts(text)).filter(isWanted) };
  if (needsReview) return readAccountsToReview(PAGE_SIZE, isWanted);
  const filter = role && and(where('role', '==', role));
  return readPage('users', { read: userFromFirestore, by: 'created_at', filter, size: PAGE_SIZE });
}

/** The newest account first. */
export const readAccounts = async (wanted: AccountsWanted): Promise<RowPage<ListedAccount>> =>
  withClubs(await readUsers(wanted), wanted.ownsClub);
