/**
 * An ordered index: returns documents in the order of one field, from any value on, without
 * scanning the others.
 */
import { fieldReader } from './matching.ts';
import type { Doc } from './store.ts';
import { type Order, requiredBy, type StructuredQuery } from './structuredQuery.ts';
import { compare, comparePaths, type Value } from './values.ts';

/** Both ends are inclusive. A missing end is unbounded. */
export interface Range {
  from?: Value;
  to?: Value;
}

/** Whatever the query can find has a value in this range, though not all that lies there is found. */
export function rangeOf(query: StructuredQuery, { field, direction }: Order): Range {
  const lower: (Value | undefined)[] = [];
  const upper: (Value | undefined)[] = [];
  for (const { op, value, field: other } of requiredBy(query.where)) {
    if (other.fieldPath !== field.fieldPath) continue;
    if (op === 'GREATER_THAN' || op === 'GREATER_THAN_OR_EQUAL') lower.push(value);
    if (op === 'LESS_THAN' || op === 'LESS_THAN_OR_EQUAL') upper.push(value);
  }
  const [start, end] = [query.startAt?.values[0], query.endAt?.values[0]];
  lower.push(direction === 'ASCENDING' ? start : end);
  upper.push(direction === 'ASCENDING' ? end : start);
  const inOrder = (values: (Value | undefined)[]) => values.filter(value => value !== undefined).sort(compare);
  return { from: inOrder(lower).at(-1), to: inOrder(upper)[0] };
}

interface Entry {
  value: Value;
  document: Doc;
}

const compareEntries = (a: Entry, b: Entry): number =>
  compare(a.value, b.value) || comparePaths(a.document.name, b.document.name);

export class OrderedTable {
  private readonly read: (document: Doc) => Value | undefined;
  private readonly entries: Entry[];

  constructor(fieldPath: string, documents: Iterable<Doc>) {
    this.read = fieldReader(fieldPath);
    this.entries = [...documents].flatMap(document => this.entryOf(document) ?? []).sort(compareEntries);
  }

  private entryOf(document: Doc): Entry | undefined {
    const value = this.read(document);
    return value && { value, document };
  }

  /**
   * Binary search for the first entry that satisfies `holds`, which must then hold for all later
   * ones.
   */
  private firstWhere(holds: (entry: Entry) => boolean): number {
    let [low, high] = [0, this.entries.length];
    while (low < high) {
      const middle = (low + high) >> 1;
      const entry = this.entries[middle];
      if (entry && holds(entry)) high = middle;
      else low = middle + 1;
    }
    return low;
  }

  private placeOf(entry: Entry): number {
    return this.firstWhere(other => compareEntries(other, entry) >= 0);
  }

  change(before: Doc | undefined, after: Doc | undefined): void {
    const [old, next] = [before && this.entryOf(before), after && this.entryOf(after)];
    // Most changes leave the order alone, and moving the entries behind takes longest.
    if (old && next && compareEntries(old, next) === 0) this.entries[this.placeOf(old)] = next;
    else {
      if (old) this.entries.splice(this.placeOf(old), 1);
      if (next) this.entries.splice(this.placeOf(next), 0, next);
    }
  }

  private placesOf({ from, to }: Range): { start: number; end: number } {
    const start = from ? this.firstWhere(({ value }) => compare(value, from) >= 0) : 0;
    const end = to ? this.firstWhere(({ value }) => compare(value, to) > 0) : this.entries.length;
    return { start, end: Math.max(start, end) };
  }

  count(range: Range): number {
    const { start, end } = this.placesOf(range);
    return end - start;
  }

  *within(range: Range, direction: Order['direction']): Iterable<Doc> {
    const { start, end } = this.placesOf(range);
    for (let passed = 0; passed < end - start; passed++) {
      const entry = this.entries[direction === 'ASCENDING' ? start + passed : end - 1 - passed];
      if (entry) yield entry.document;
    }
  }
}
