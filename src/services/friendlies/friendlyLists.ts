/** The lists of friendly matches: coming ones first, filled up with the latest past ones, and given in date order. */
import { and, collection, limit, or, orderBy, type QueryFilterConstraint, query, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { type FriendlyMatch, friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { startOfDay } from '@/core/time';

export const FRIENDLY_MATCHES = 'friendly_matches';

const BOARD_SIZE = 60;
const CLUB_LIST_SIZE = 120;

/** The stored levels that each label of the search finds. */
const LEVELS = new Map([
  ['Loisir', ['loisir']],
  ['Compétition', ['competition', 'compétition']],
  ['Mixte', ['mixte']],
]);

const byDate = (a: FriendlyMatch, b: FriendlyMatch) => a.date.getTime() - b.date.getTime();

async function listAroundToday(max: number, ...filters: QueryFilterConstraint[]): Promise<FriendlyMatch[]> {
  const db = getDb();
  if (!db) return [];
  const matches = collection(db, FRIENDLY_MATCHES);
  // Most matches are dated at midnight, with their kick-off as a text, so all of today's are still to come.
  const today = startOfDay();
  const readSide = (isComing: boolean, count: number) =>
    readList({
      indexed: query(
        matches,
        and(...filters, where('date', isComing ? '>=' : '<', today)),
        orderBy('date', isComing ? 'asc' : 'desc'),
        limit(count),
      ),
      simpler: query(matches, and(...filters)),
      read: friendlyMatchFromFirestore,
      keep: ({ date }) => date >= today === isComing,
      order: (a, b) => (isComing ? byDate(a, b) : byDate(b, a)),
      max: count,
    });
  const coming = await readSide(true, max);
  const past = coming.length < max ? await readSide(false, max - coming.length) : [];
  return [...past.reverse(), ...coming];
}

const listUpcoming = (max = BOARD_SIZE): Promise<FriendlyMatch[]> => listAroundToday(max);

/** Open and accepted matches; a label that names no level keeps them all. */
function listOpenForSearch(levelLabel = ''): Promise<FriendlyMatch[]> {
  const levels = LEVELS.get(levelLabel);
  const ofLevel = levels ? [where('level_type', 'in', levels)] : [];
  return listAroundToday(BOARD_SIZE, where('status', 'in', ['OPEN', 'ACCEPTED']), ...ofLevel);
}

const listForClub = (clubId: string, max = CLUB_LIST_SIZE): Promise<FriendlyMatch[]> =>
  listAroundToday(max, or(where('requester_club_id', '==', clubId), where('opponent_club_id', '==', clubId)));

export const friendlyLists = { listUpcoming, listOpenForSearch, listForClub };
