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
export async function findPeopleByName(
  text: string,
  { role, max, clubId, keep = () => true }: Search,
): Promise<UserCard[]> {
  const typed = nameWords(text);
  const longest = typed.reduce((a, b) => (b.length > a.length ? b : a), '');
  if (!longest) return [];
  const listed = [
    ...(role === 'all' ? [] : [where('role', '==', role), where('is_active', '==', true)]),
    ...(clubId ? [where('profile.club_id', '==', clubId)] : []),
  ];
  const found: UserCard[] = [];
  let last: UserCard | undefined;
  for (let page = 0; page < MOST_PAGES && found.length < max; page++) {
    const people = await cards.find(
      where('name_prefixes', 'array-contains', searchedPrefix(longest)),
      ...listed,
      orderBy(documentId()),
      ...(last ? [startAfter(last.uid)] : []),
      limit(PAGE_SIZE),
    );
    found.push(
      ...people.filter(person => (role === 'all' || !person.is_synthetic) && hasName(person, typed) && keep(person)),
    );
    last = people.at(-1);
    if (people.length < PAGE_SIZE) break;
  }
  return found.slice(0, max);
}
