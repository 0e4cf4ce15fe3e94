import { documentId, limit, where } from 'firebase/firestore';
import { cards } from '@/core/accounts/accountRecords';

/** As many as one query may name. */
export const NAMES_AT_ONCE = 30;

/** By id. A group's own record names all its players "Joueur". Somebody who has left has no entry. */
export async function readAuthorNames(uids: readonly string[]): Promise<Record<string, string>> {
  if (uids.length === 0) return {};
  const named = where(documentId(), 'in', uids.slice(0, NAMES_AT_ONCE));
  const people = await cards.find(named, where('is_active', '==', true), limit(NAMES_AT_ONCE));
  return Object.fromEntries(people.map(({ uid, display_name }) => [uid, display_name]));
}
