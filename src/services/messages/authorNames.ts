import { readPeople } from '@/core/accounts/usersService';

/** Each name is a read, and a group of years may hold anybody's messages. */
const MOST_NAMES = 30;

/**
 * By id, from the cards: a group's own record names all its players "Joueur". Somebody whose account is gone has no entry. The cards
 * are read one by one, because a query that names a missing one is refused as a whole.
 */
export async function readAuthorNames(uids: readonly string[]): Promise<Record<string, string>> {
  const people = await readPeople(uids.slice(0, MOST_NAMES));
  return Object.fromEntries(people.map(({ uid, display_name }) => [uid, display_name]));
}
