/** Finds people among all accounts by the beginnings of their names, without accents. */
import { documentId, limit, orderBy, startAfter, where } from 'firebase/firestore';
import type { UserCard } from '../records/userCard';
import type { UserRole } from '../roles';
import { cards } from './accountRecords';
import { nameWords, searchedPrefix } from './cards/publicCopies';

/** The access rules refuse a longer list of cards. */
const PAGE_SIZE = 50;
/** A common first name has thousands of cards: whoever looks for one types the family name too. */
const MOST_PAGES = 10;

interface Search {
  /** Only operators search all roles at once. They also find accounts that are switched off. */
  role: UserRole | 'all';
  max: number;
  /** Only people of this club. */
  clubId?: string;
  /** Leaves people out before the result is cut to `max`. */
  keep?: (person: UserCard) => boolean;
}

const hasName = ({ display_name }: UserCard, typed: readonly string[]): boolean => {
  const words = nameWords(display_name);
  return typed.every(part => words.some(word => word.startsWith(part)));
};

/** Rejects if a read fails. */
export async function findPeopleByName(text: string, { role, max, clubId, keep }: Search): Promise<UserCard[]> {
  const typed = nameWords(text);
  const longest = typed.reduce((a, b) => (b.length > a.length ? b : a), '');
  if (!longest) return [];
  const prefix = searchedPrefix(longest);
  // A single word that cards hold whole finds only people who match, so no more are read than wanted.
  const size = typed.length === 1 && prefix === longest && !keep ? Math.min(max, PAGE_SIZE) : PAGE_SIZE;
  const listed = [
    ...(role === 'all' ? [] : [where('role', '==', role), where('is_active', '==', true)]),
    ...(clubId ? [where('profile.club_id', '==', clubId)] : []),
  ];
  const found: UserCard[] = [];
  let last: UserCard | undefined;
  for (let page = 0; page < MOST_PAGES && found.length < max; page++) {
    const people = await cards.find(
      where('name_prefixes', 'array-contains', prefix),
      ...listed,
      orderBy(documentId()),
      ...(last ? [startAfter(last.uid)] : []),
      limit(size),
    );
    found.push(
      ...people.filter(
        person => (role === 'all' || !person.is_synthetic) && hasName(person, typed) && (!keep || keep(person)),
      ),
    );
    last = people.at(-1);
    if (people.length < size) break;
  }
  return found.slice(0, max);
}
