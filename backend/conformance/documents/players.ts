import type { CollectionReference, Query } from 'firebase/firestore';
import { find, type Records, type StageCase } from './stage.ts';

/** What the query tables search: fields that are missing, null, NaN or of another kind included. */
export const players: Records = {
  1: { goals: 1, name: 'a', tags: ['x'], team: 1 },
  2: { goals: 2, name: 'b', tags: ['x', 'y'], team: 1 },
  3: { goals: 2, name: 'a', tags: ['y'], team: 2 },
  4: { goals: 3, name: null, tags: [], team: 2 },
  5: { name: 'c', tags: ['z', 1], team: 3 },
  6: { goals: null, name: 'd', team: 3 },
  7: { goals: 'x', name: 'd', team: 3 },
  8: { goals: Number.NaN, name: 'e', team: 4 },
  9: { goals: 2.5, name: 'a', tags: 'x', team: 4 },
};

/** The ids that a query finds, in their order. */
export const finds = (
  name: string,
  ask: (all: CollectionReference) => Query,
  expected: string,
  emulator?: StageCase['emulator'],
): StageCase => ({ name, run: async ({ other }) => (await find(ask(other.list()))).join(' '), expected, emulator });
