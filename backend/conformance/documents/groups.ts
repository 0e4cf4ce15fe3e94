/*
 * These cases query a collection group, meaning collections with one id at whatever depth. Results
 * are compared as paths with the case's own collection cut off, so the same expectations hold in
 * whichever room a case runs.
 */
import { collectionGroup, documentId, getDocsFromServer, type Query, query, where } from 'firebase/firestore';
import { find, queryTable, read, type StageCase } from './stage.ts';

/**
 * A group spans the whole database, so collections with this id outside the case would be found
 * too.
 */
const GROUP = 'matches';

/** What a query on the whole group finds, as paths below the case's own collection. */
const finds = (name: string, ask: (all: Query, room: string) => Query, expected: string[]): StageCase => ({
  name,
  // `ask` gets the room because documentId() in a group query is compared with a full path, not
  // with a bare id.
  run: async ({ other, room }) => {
    const found = await getDocsFromServer(ask(collectionGroup(other.db, GROUP), room));
    return found.docs.map(doc => doc.ref.path.replace(`${room}/`, ''));
  },
  expected,
});

/**
 * The id must match entirely, so 'rematches' stays out.
 */
export const groups = queryTable(
  'collections of one name, wherever they are',
  {
    'lyon/matches/a': { day: 2 },
    'lyons/matches/b': { day: 3 },
    'lyon/teams/u15/matches/c': { day: 4 },
    'lyon/rematches/no': { day: 1 },
  },
  [
    finds('all of them, ordered by path', all => all, [
      'lyon/matches/a',
      'lyon/teams/u15/matches/c',
      'lyons/matches/b',
    ]),
    finds('filtered and ordered by a field', all => query(all, where('day', '>', 2)), [
      'lyons/matches/b',
      'lyon/teams/u15/matches/c',
    ]),
    finds('one by its path', (all, room) => query(all, where(documentId(), '==', `${room}/lyon/matches/a`)), [
      'lyon/matches/a',
    ]),
    finds('those after a path', (all, room) => query(all, where(documentId(), '>', `${room}/lyon/matches/a`)), [
      'lyon/teams/u15/matches/c',
      'lyons/matches/b',
    ]),
    {
      name: 'a document that only holds collections does not exist',
      // Nothing was ever written at 'lyon' itself, only below it.
      run: async ({ other }) => [await read(other.doc('lyon')), await find(other.list())],
      expected: [undefined, []],
    },
  ],
);
