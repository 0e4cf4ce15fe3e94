/** Counts, sums and averages over the results of a query. */
import { expectFieldPath, expectList, expectObject, malformed } from '../documents/expect.ts';
import { fieldReader } from '../documents/matching.ts';
import type { Doc } from '../documents/store.ts';
import { double, type Fields, isNumber, type NumberValue, toNumber, type Value } from '../documents/values.ts';
import { badRequest } from '../http.ts';
import { isObject } from '../json.ts';

/**
 * Reads the aggregations that a request asks for, then computes them over the documents that its
 * query found. `readAggregations` does all the checking and turns each field path into a reader,
 * so `aggregateAll` never sees the raw request. Integers and doubles take separate ways through
 * `total`, because integers can be added exactly.
 */
const MOST_AGGREGATIONS = 5;

type Read = (document: Doc) => Value | undefined;
export type Aggregation = { alias: string } & (
  | { kind: 'count'; upTo: number }
  | { kind: 'sum' | 'average'; read: Read }
);

function readField(operand: unknown): Read {
  const { fieldPath } = expectObject(expectObject(operand, 'aggregation').field, 'field');
  return fieldReader(expectFieldPath(fieldPath));
}

function readLimit(count: unknown): number {
  const { upTo } = expectObject(count, 'aggregation');
  // Without an end the count is unlimited: `Math.min` with infinity returns the number of
  // documents.
  if (upTo === undefined) return Number.POSITIVE_INFINITY;
  const given = isObject(upTo) ? upTo.value : upTo; // wrapped, to tell 0 from nothing
  const limit = typeof given === 'string' || typeof given === 'number' ? Number(given) : 0;
  // Written as a negation to catch NaN too, which a text like "abc" becomes and which `limit <= 0`
  // would let pass.
  if (!(limit > 0)) throw malformed('end of a count', given);
  return limit;
}

export function readAggregations(given: unknown): Aggregation[] {
  const list = expectList(given, 'list of aggregations');
  if (!list.length || list.length > MOST_AGGREGATIONS)
    throw badRequest(`Between one and ${MOST_AGGREGATIONS} aggregations are possible`);
  return list.map((each, index) => {
    // A missing alias is named by its place, so the second aggregation becomes `field_2`.
    const { alias = `field_${index + 1}`, count, sum, avg } = expectObject(each, 'aggregation');
    if (typeof alias !== 'string') throw badRequest('An alias is no text');
    if (count !== undefined) return { alias, kind: 'count', upTo: readLimit(count) };
    return sum !== undefined
      ? { alias, kind: 'sum', read: readField(sum) }
      : { alias, kind: 'average', read: readField(avg) };
  });
}

/** Compensated summation, so that 0.1 + 0.2 + 0.3 is 0.6. */
function sumOf(numbers: number[]): number {
  let sum = 0;
  let lost = 0;
  for (const number of numbers) {
    const next = sum + number;
    // `lost` gathers what rounding drops, with the larger number first in the subtraction. For
    // 1e16, 1 and -1e16 the plain sum is 0, but `lost` holds the 1. Once the sum is infinite, the
    // subtraction would give NaN and spoil the result, so it is skipped.
    if (Number.isFinite(next)) lost += Math.abs(sum) >= Math.abs(number) ? sum - next + number : number - next + sum;
    sum = next;
  }
  return sum + lost;
}

function total(numbers: NumberValue[]): { exact?: bigint; number: number } {
  const integers = numbers.flatMap(value => ('integerValue' in value ? BigInt(value.integerValue) : []));
  // A single double among the numbers turns the whole sum into doubles and leaves `exact`
  // undefined.
  if (integers.length < numbers.length) return { number: sumOf(numbers.map(toNumber)) };
  const exact = integers.reduce((sum, integer) => sum + integer, 0n);
  return { exact, number: Number(exact) };
}

function aggregate(documents: Doc[], aggregation: Aggregation): Value {
  if (aggregation.kind === 'count') return { integerValue: String(Math.min(documents.length, aggregation.upTo)) };
  const numbers = documents
    .map(aggregation.read)
    .filter(value => value !== undefined)
    .filter(isNumber);
  const { exact, number } = total(numbers);
  // Over no numbers the average is null, while the sum is the integer 0.
  if (aggregation.kind === 'average') return numbers.length ? double(number / numbers.length) : { nullValue: null };
  // `asIntN` wraps around, so it returns the same number only if that fits into 64 signed bits. A
  // sum of 2^63 would wrap to -2^63 and is sent as a double instead.
  return exact !== undefined && BigInt.asIntN(64, exact) === exact ? { integerValue: String(exact) } : double(number);
}

export function aggregateAll(documents: Doc[], aggregations: Aggregation[]): Fields {
  // Only documents that have every summed field take part, in the count as well.
  const taking = documents.filter(document => aggregations.every(each => each.kind === 'count' || each.read(document)));
  return Object.fromEntries(aggregations.map(each => [each.alias, aggregate(taking, each)]));
}
