/*
 * Checks results that are kept up to date against a fresh run of the same query, over 1500 random
 * writes. A map plays the client: it starts from the first run and then takes in only the
 * differences that commits yield, so that a lost or needless one shows up. After each write, its
 * names must equal those that the query finds. A spy on find also limits how often the live
 * results may fall back on running the query again.
 */
import { Records, toWire } from '../documents/records.ts';
import { Documents } from '../documents/store.ts';
import { LiveResults } from './liveResults.ts';
import { readQuery } from './readQuery.ts';

const ROOT = 'projects/test/databases/(default)/documents';

/** The same numbers in every run. */
function numbers(seed: number): (below: number) => number {
  let state = seed;
  return below => {
    // The product stays below 2 to the power of 53, so it is exact. Seed 7 gives 337897 first, and
    // below 12 that is 1. A seed of 0 would give nothing but zeros.
    state = (state * 48271) % 2147483647;
    return state % below;
  };
}

const byN = (direction: string) => [{ field: { fieldPath: 'n' }, direction }];
const isOpen = { fieldFilter: { field: { fieldPath: 'open' }, op: 'EQUAL', value: toWire(true) } };

const STEPS = 1500;
const NOW_AND_THEN = STEPS / 4;

// The number is the most reruns allowed. A filter alone needs none, while an offset or a limit of
// 0 leads to one at every commit.
test.each<[string, object, number]>([
  ['a filter', { where: isOpen }, 0],
  ['a limit', { limit: 4 }, NOW_AND_THEN],
  ['a filter, an order and a limit', { where: isOpen, orderBy: byN('DESCENDING'), limit: 3 }, NOW_AND_THEN],
  ['a cursor and a limit', { orderBy: byN('ASCENDING'), startAt: { values: [toWire(3)] }, limit: 3 }, NOW_AND_THEN],
  ['an offset', { orderBy: byN('ASCENDING'), offset: 2, limit: 3 }, STEPS],
  ['room for nothing', { limit: 0 }, STEPS],
])('results with %s stay the same as those of a new query', (_, given, runs) => {
  const documents = new Documents();
  const records = new Records(documents, 'test');
  const query = readQuery({ from: [{ collectionId: 'rooms' }], ...given });
  const live = new LiveResults(documents, ROOT, query);
  const shown = new Map(live.run().changed.map(document => [document.name, document]));
  documents.onCommit(changes => {
    const { changed, removed } = live.update(changes);
    for (const name of removed) expect(shown.delete(name)).toBe(true);
    for (const document of changed) {
      expect(shown.get(document.name)).not.toBe(document); // nothing is told twice
      shown.set(document.name, document);
    }
  });

  // Set up after the first run, which therefore isn't counted.
  const find = jest.spyOn(documents, 'find');
  const random = numbers(7);
  for (let step = 0; step < STEPS; step++) {
    const path = `rooms/${random(12)}`;
    if (random(4) === 0) records.delete(path);
    else records.set(path, { n: random(9), open: random(2) === 0 });
    const names = documents.query(ROOT, query).map(document => document.name);
    expect([...shown.keys()].sort()).toEqual(names.sort());
  }
  expect(find.mock.calls.length - STEPS).toBeLessThanOrEqual(runs); // each step has run the query once itself
});
