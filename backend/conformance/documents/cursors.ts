/*
 * These cases cut pages out of ordered queries, with plain values or a whole document as the
 * cursor. `findsFrom` fetches the cursor document first and then builds the query around it, while
 * `finds` needs no such step. Both compare ids joined by spaces, so the expected texts fix the
 * order as well as the choice of documents.
 */
import {
  documentId,
  endAt,
  endBefore,
  getDoc,
  limit,
  limitToLast,
  orderBy,
  type Query,
  type QueryDocumentSnapshot,
  query,
  startAfter,
  startAt,
  where,
} from 'firebase/firestore';
import type { Device } from '../device.ts';
import { finds, players } from './players.ts';
import { find, queryTable, type StageCase } from './stage.ts';

/** A cursor that is a document: the query gets the one with this id. */
const findsFrom = (
  name: string,
  id: string,
  ask: (all: ReturnType<Device['list']>, from: QueryDocumentSnapshot) => Query,
  expected: string,
): StageCase => ({
  name,
  // A document cursor carries its values of the ordered fields and its id, so the snapshot must be
  // there before `ask` can build the query. If it lacks an ordered field, startAfter throws inside
  // this async function, which becomes a rejection.
  run: async ({ other }) => {
    const from = await getDoc(other.doc(id));
    // This also narrows the type to QueryDocumentSnapshot, which `ask` demands. A wrong id in a
    // case stops here with a clear message.
    if (!from.exists()) throw new Error(`Nothing to start from: ${id}`);
    return (await find(ask(other.list(), from))).join(' ');
  },
  expected,
});

/**
 * Shared by the two cases that need ids from high to low, the last two ids and the ids backwards.
 */
const DESCENDING_KEYS = {
  expected: 'failed-precondition',
  because: 'the hosted service reads ids backwards once it has the index for it',
};

/**
 * By goals the players come as 6 8 1 2 3 9 4 7, and 5 is absent because it lacks the field.
 * Players 2 and 3 both have 2 goals: the value 2 as a cursor skips both and goes on with 9, while
 * document 2 as a cursor goes on with 3, since the id breaks the tie. limitToLast takes from the
 * end but keeps the order: before 3 that is 1 2, not 2 1.
 */
export const cursors = queryTable('pages and cursors', players, [
  finds('the first page', all => query(all, orderBy('goals'), limit(3)), '6 8 1'),
  findsFrom('the next page', '1', (all, from) => query(all, orderBy('goals'), startAfter(from), limit(3)), '2 3 9'),
  findsFrom(
    'a page that starts between equal values',
    '2',
    (all, from) => query(all, orderBy('goals'), startAfter(from), limit(3)),
    '3 9 4',
  ),
  findsFrom(
    'a descending page',
    '3',
    (all, from) => query(all, orderBy('goals', 'desc'), startAfter(from), limit(3)),
    '2 1 8',
  ),
  findsFrom(
    'a page in the order that a range implies',
    '2',
    (all, from) => query(all, where('goals', '>', 1), startAfter(from), limit(2)),
    '3 9',
  ),
  findsFrom(
    'a page of a range',
    '3',
    (all, from) => query(all, where('team', '>=', 2), orderBy('team'), startAfter(from), limit(2)),
    '4 5',
  ),
  findsFrom(
    'a page of equal values, ordered by another field',
    '5',
    (all, from) => query(all, where('team', '==', 3), orderBy('name'), startAfter(from), limit(2)),
    '6 7',
  ),
  findsFrom(
    'a document without the ordered field is no cursor',
    '5',
    (all, from) => query(all, orderBy('goals'), startAfter(from)),
    'invalid-argument',
  ),

  finds('after a value', all => query(all, orderBy('goals'), startAfter(2)), '9 4 7'),
  finds('after null', all => query(all, orderBy('goals'), startAfter(null), limit(2)), '8 1'),
  finds('from one value to another', all => query(all, orderBy('goals'), startAt(2), endAt(2.5)), '2 3 9'),
  finds('before a value', all => query(all, orderBy('goals'), endBefore(2)), '6 8 1'),
  finds(
    'after values of two fields',
    all => query(all, orderBy('name'), orderBy('goals', 'desc'), startAfter('a', 2)),
    '1 2 7 6 8',
  ),
  finds('after an id', all => query(all, orderBy(documentId()), startAfter('3'), limit(2)), '4 5'),

  finds('the last ones', all => query(all, orderBy('goals'), limitToLast(2)), '4 7'),
  findsFrom(
    'the last ones before a document',
    '3',
    (all, from) => query(all, orderBy('goals'), endBefore(from), limitToLast(2)),
    '1 2',
  ),
  findsFrom(
    'the last ones after a document',
    '1',
    (all, from) => query(all, orderBy('goals'), startAfter(from), limitToLast(2)),
    '4 7',
  ),
  finds('the last ones by id', all => query(all, limitToLast(2)), '8 9', DESCENDING_KEYS),
  finds('ids backwards', all => query(all, orderBy(documentId(), 'desc'), limit(3)), '9 8 7', DESCENDING_KEYS),
]);
