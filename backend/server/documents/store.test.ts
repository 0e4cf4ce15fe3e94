/*
 * Runs a set of queries over 1400 documents and compares the names found, in order, with a plain
 * filter, sort and slice over documents fetched one by one. The queries run once before part of
 * the documents is rewritten or deleted, so the comparison also covers what `Documents` keeps
 * between calls. Both sides share `selectionOf`, so a mistake in its predicate or order would not
 * show here. A separate test commits through a journal with a clock that jumps back, and checks
 * the versions across a reopening.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Journal } from '../journal.ts';
import { type Plain, Records, toWire } from './records.ts';
import { selectionOf } from './selection.ts';
import { Documents } from './store.ts';
import type { FieldOperator, Filter, StructuredQuery } from './structuredQuery.ts';

const ROOT = 'projects/test/databases/(default)/documents';

const condition = (fieldPath: string, op: FieldOperator, value: Plain): Filter => ({
  fieldFilter: { field: { fieldPath }, op, value: toWire(value) },
});
const all = (...filters: Filter[]): Filter => ({ compositeFilter: { op: 'AND', filters } });
const any = (...filters: Filter[]): Filter => ({ compositeFilter: { op: 'OR', filters } });

/** Numbers, texts, null and nothing, so that equal and merely similar values meet. */
const VALUES = [0, 1, '1', true, null, undefined, new Date(1000), [1], { a: 1 }, 'long'];
/**
 * Neighbours share a value: 6 and 7 both give `VALUES[3]`, which is true. As even and odd indexes
 * go to different collections, both collections get every value.
 */
const pick = (index: number) => VALUES[Math.floor(index / 2) % VALUES.length];

describe('queries on a big collection find the same as a look at every document', () => {
  const documents = new Documents();
  const records = new Records(documents, 'test');
  const paths = Array.from({ length: 1400 }, (_, index) => (index % 2 ? `clubs/c/teams/${index}` : `teams/${index}`));
  // 1999 and 700 have no common factor, so `n` first takes each number from 0 to 699 twice, at
  // `index` and `index + 700`. Indexes 1 and 701 both get 599, which gives the orders ties to
  // settle.
  const write = (path: string, index: number) =>
    records.set(path, {
      v: pick(index),
      inner: { v: pick(index * 3) },
      tags: [index % 7, `t${index % 91}`],
      n: (index * 1999) % 700,
      on: index % 10 > 0,
    });
  const isTrue: Filter = condition('v', 'EQUAL', true);
  const by = (fieldPath: string, direction: 'ASCENDING' | 'DESCENDING' = 'ASCENDING') => [
    { field: { fieldPath }, direction },
  ];
  // With `before` true a start includes documents equal to `n`, with false it skips them; for an
  // end it is the reverse. From `at(300, true)` down to `at(297, false)`, both 300 and 297 are
  // included.
  const at = (n: number, before: boolean) => ({ values: [toWire(n)], before });

  // Each entry must still find something after the changes in `beforeAll`, since the test rejects
  // an empty expectation.
  const queries: [string, Partial<StructuredQuery>][] = [
    ['an equal value', { where: condition('v', 'EQUAL', 1) }],
    ['an equal value within a map', { where: condition('inner.v', 'EQUAL', 'long') }],
    ['a time', { where: condition('v', 'EQUAL', new Date(1000)) }],
    ['a map', { where: condition('v', 'EQUAL', { a: 1 }) }],
    ['null', { where: { unaryFilter: { field: { fieldPath: 'v' }, op: 'IS_NULL' } } }],
    ['one of several values', { where: condition('v', 'IN', ['1', 0, 'none']) }],
    ['an item of a list', { where: condition('tags', 'ARRAY_CONTAINS', 't3') }],
    ['one of several items', { where: condition('tags', 'ARRAY_CONTAINS_ANY', ['t3', 2]) }],
    [
      'a range and an equal value',
      { where: all(condition('tags', 'ARRAY_CONTAINS', 3), condition('v', 'LESS_THAN', 2)) },
    ],
    ['alternatives', { where: any(all(isTrue, condition('tags', 'ARRAY_CONTAINS', 3)), condition('n', 'EQUAL', 0)) }],
    ['an alternative that no table answers', { where: any(isTrue, condition('v', 'GREATER_THAN', 0)) }],
    ['the first ones by name', { limit: 7 }],
    ['the first ones in order', { orderBy: by('n'), offset: 2, limit: 7 }],
    ['all but the first ones', { where: condition('on', 'EQUAL', true), orderBy: by('n'), offset: 9 }],
    ['the last ones among mixed values', { orderBy: by('v', 'DESCENDING'), limit: 7 }],
    ['the first of many that are equal', { where: condition('on', 'EQUAL', true), orderBy: by('n'), limit: 7 }],
    ['a range', { where: all(condition('n', 'GREATER_THAN', 500), condition('n', 'LESS_THAN_OR_EQUAL', 510)) }],
    ['an alternative range', { where: any(condition('n', 'LESS_THAN', 3), condition('n', 'GREATER_THAN', 690)) }],
    ['what follows a cursor', { orderBy: by('n'), startAt: at(300, false), limit: 7 }],
    [
      'what lies between two cursors, backwards',
      { orderBy: by('n', 'DESCENDING'), startAt: at(300, true), endAt: at(297, false) },
    ],
    ['two orders', { orderBy: [...by('n'), ...by('inner.v')], limit: 7 }],
  ];

  // `allDescendants` makes the search span `teams` and `clubs/c/teams` together. What is given
  // comes last and so replaces the defaults.
  const query = (given: Partial<StructuredQuery>): StructuredQuery => ({
    from: { collectionId: 'teams', allDescendants: true },
    orderBy: [],
    offset: 0,
    ...given,
  });

  beforeAll(() => {
    paths.forEach(write);
    // The tables are built now, and must follow what changes later.
    for (const [, given] of queries) documents.query(ROOT, query(given));
    // Path 3 gets the values of index 7, so it must leave its old places and appear in new ones.
    // Multiples of 33 are rewritten and then deleted at once.
    paths.forEach((path, index) => {
      if (index % 3 === 0) write(path, index + 4);
      if (index % 11 === 0) records.delete(path);
    });
  });

  test.each(queries)('%s', (_, given) => {
    const asked = query(given);
    const { includes, compare } = selectionOf(asked);
    // Deleted documents drop out through the empty list. Without a limit, `paths.length` is enough
    // to cut nothing off.
    const expected = paths
      .flatMap(path => documents.get(`${ROOT}/${path}`) ?? [])
      .filter(includes)
      .sort(compare)
      .slice(asked.offset, asked.offset + (asked.limit ?? paths.length));
    // Two empty lists would be equal and prove nothing.
    expect(expected.length).toBeGreaterThan(0);
    expect(documents.query(ROOT, asked).map(({ name }) => name)).toEqual(expected.map(({ name }) => name));
  });

  test('nothing lies in a range that ends before it starts', () => {
    // This case stands outside the table because its right answer is empty.
    const where = all(condition('n', 'GREATER_THAN', 9), condition('n', 'LESS_THAN', 3));
    expect(documents.query(ROOT, query({ where }))).toEqual([]);
  });
});

test('versions grow, whatever the clock does, and server times follow the clock', () => {
  const folder = mkdtempSync(join(tmpdir(), 'documents-'));
  const file = join(folder, 'records.jsonl');
  let now = Date.parse('2030-01-01T00:00:00Z');
  const write = (documents: Documents, path: string) => {
    const name = `${ROOT}/${path}`;
    const transforms = [{ path: ['at'], transform: { kind: 'serverTime' as const } }];
    return documents.commit([{ kind: 'update', name, fields: {}, transforms }]).commitTime;
  };
  const first = new Journal(file);
  const documents = new Documents(first, () => now);
  const versions = [write(documents, 'a/1'), write(documents, 'a/2')];
  // The clock falls back by years, so the next version can only come from counting on: after
  // .000000Z and .000001Z in 2030 follows .000002Z.
  now = Date.parse('2026-05-05T10:00:00.123Z');
  versions.push(write(documents, 'a/3'));
  // The server time comes from the clock itself, not from the version, which is still in 2030.
  expect(documents.get(`${ROOT}/a/3`)?.fields).toEqual({ at: { timestampValue: '2026-05-05T10:00:00.123Z' } });
  first.close();

  const second = new Journal(file);
  // A new `Documents` knows earlier versions only from the update times in the journal, which must
  // keep it ahead of the clock.
  versions.push(write(new Documents(second, () => now), 'a/4'));
  second.close();
  rmSync(folder, { recursive: true });
  // Versions have a fixed width, so sorting them as text sorts them by time; a repeated one would
  // make the lists differ in length.
  expect(versions).toEqual([...new Set(versions)].sort());
  expect(versions).toHaveLength(4);
});
