/*
 * Checks the counts, sums and averages that the server computes, against fixed results. The first
 * table queries the shared `players` documents, and `counts` builds each of its cases from a query
 * and the wanted figures. The second table stores its own numbers first, because there the exact
 * values matter. An expected value that is a plain string is the error code of a refusal.
 */
import {
  type AggregateSpec,
  average,
  type CollectionReference,
  count,
  getAggregateFromServer,
  limit,
  orderBy,
  type Query,
  query,
  sum,
  where,
} from 'firebase/firestore';
import { int } from '../plainCalls.ts';
import { players } from './players.ts';
import { documentTable, put, queryTable, type StageCase } from './stage.ts';

/**
 * `emulator` is given where the emulator is expected to answer differently, together with the
 * reason.
 */
const counts = (
  name: string,
  ask: (all: CollectionReference) => Query,
  wanted: AggregateSpec,
  expected: unknown,
  emulator?: StageCase['emulator'],
): StageCase => ({
  name,
  run: async ({ other }) => (await getAggregateFromServer(ask(other.list()), wanted)).data(),
  expected,
  emulator,
});

/**
 * The figures depend on `players`: a change there changes them. One of the nine documents has no
 * goals, so ordering by goals counts 8. Four have fewer than 3 goals and 7.5 together, hence 7.5 /
 * 4 = 1.875. A field that is present but no number still counts its document: two documents, sum
 * 0.
 */
export const aggregates = queryTable('counts, sums and averages', players, [
  counts('all documents', all => all, { count: count() }, { count: 9 }),
  counts('sum and average', all => all, { sum: sum('team'), average: average('team') }, { sum: 23, average: 23 / 9 }),
  counts('up to a limit', all => query(all, limit(2)), { count: count(), sum: sum('team') }, { count: 2, sum: 2 }),
  counts(
    'documents without the ordered field are left out',
    all => query(all, orderBy('goals'), limit(100)),
    { count: count() },
    { count: 8 },
  ),
  counts(
    'documents without the summed field are left out of the count as well',
    all => query(all, where('goals', '<', 3)),
    { count: count(), sum: sum('goals'), average: average('goals') },
    { count: 4, sum: 7.5, average: 1.875 },
  ),
  counts(
    'values that are no numbers count as nothing',
    all => query(all, where('team', '==', 3)),
    { count: count(), sum: sum('goals') },
    { count: 2, sum: 0 },
  ),
  counts(
    'a NaN among the numbers',
    all => all,
    { sum: sum('goals'), average: average('goals') },
    { sum: Number.NaN, average: Number.NaN },
  ),
  counts(
    'a field that nobody has',
    all => all,
    { sum: sum('none'), average: average('none') },
    { sum: 0, average: null },
  ),
  counts(
    'at most five at once',
    all => all,
    Object.fromEntries(Array.from({ length: 6 }, (_, i) => [`count${i}`, count()])),
    'invalid-argument',
    { expected: 'unknown', because: 'it breaks down over this' },
  ),
]);

export const precision = documentTable('precision of sums', [
  {
    name: 'fractions add up without a rest',
    // Adding these as doubles from left to right gives 0.6000000000000001, so a simple running
    // total would fail.
    run: async ({ own, other }) => {
      await put(own, { 1: { n: 0.1 }, 2: { n: 0.2 }, 3: { n: 0.3 } });
      return (await getAggregateFromServer(other.list(), { sum: sum('n') })).data();
    },
    expected: { sum: 0.6 },
  },
  {
    name: 'whole numbers beyond 64 bits become fractional ones',
    // Each value is 2^63 - 1, which a JavaScript number can't hold exactly, so it is written as
    // text through the plain calls. The sum, 2^64 - 2, no longer fits 64 signed bits and becomes
    // the nearest double, 2^64.
    run: async ({ other, plain }) => {
      await plain.write('1', { n: int('9223372036854775807') });
      await plain.write('2', { n: int('9223372036854775807') });
      return (await getAggregateFromServer(other.list(), { sum: sum('n'), average: average('n') })).data();
    },
    expected: { sum: 2 ** 64, average: 2 ** 63 },
  },
]);
