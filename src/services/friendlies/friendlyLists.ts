/** The lists of friendly matches: coming ones first, filled up with the latest past ones, and given in date order. */

import { and, collection, limit, or, orderBy, type QueryFilterConstraint, query, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { followQuery, readList } from '@/core/backend/queries';
import { latest } from '@/core/latest';
import { type FriendlyMatch, friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { startOfDay } from '@/core/time';
import type { Listener } from '@/core/useLive';

export const FRIENDLY_MATCHES = 'friendly_matches';

const BOARD_SIZE = 60;
/** Everybody's home and calendar read them at each sign-in. */
export const UPCOMING_SIZE = 25;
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

const listUpcoming = (max = UPCOMING_SIZE): Promise<FriendlyMatch[]> => listAroundToday(max);

/** Open and accepted matches; a label that names no level keeps them all. */
function listOpenForSearch(levelLabel = ''): Promise<FriendlyMatch[]> {
  const levels = LEVELS.get(levelLabel);
  const ofLevel = levels ? [where('level_type', 'in', levels)] : [];
  return listAroundToday(BOARD_SIZE, where('status', 'in', ['OPEN', 'ACCEPTED']), ...ofLevel);
}

const ofClub = (clubId: string) =>
  or(where('requester_club_id', '==', clubId), where('opponent_club_id', '==', clubId));

const listForClub = (clubId: string, max = CLUB_LIST_SIZE): Promise<FriendlyMatch[]> =>
  listAroundToday(max, ofClub(clubId));

/** The list of `listForClub`, read again whenever one of the club's coming matches is added or changes. */
function followForClub({ onChange, onFailure }: Listener<FriendlyMatch[]>, clubId: string) {
  const db = getDb();
  if (!db || !clubId) return void onChange([]);
  const start = latest();
  function read(): void {
    const isNewest = start();
    listForClub(clubId).then(
      matches => isNewest() && onChange(matches),
      failure => isNewest() && onFailure(failure),
    );
  }
  const coming = query(
    collection(db, FRIENDLY_MATCHES),
    and(ofClub(clubId), where('date', '>=', startOfDay())),
    orderBy('date'),
    limit(CLUB_LIST_SIZE),
  );
  // On failure, read anyway: the read has a fallback for a missing index, and otherwise reports the
  // same error.
  const stop = followQuery(coming, id => id, { onChange: read, onFailure: read });
  return () => {
    start();
    stop();
  };
}

export const friendlyLists = { listUpcoming, listOpenForSearch, listForClub, followForClub };
