/**
 * Documents that are queried together, with index tables that spare large collections a full scan.
 */
import { NAME_FIELD } from './fieldPath.ts';
import { type Among, LookUpTable, soughtBy } from './lookUpTable.ts';
import { fullOrder } from './order.ts';
import { OrderedTable, rangeOf } from './orderedTable.ts';
import type { Selection } from './selection.ts';
import type { Doc } from './store.ts';
import type { Condition, Filter, Order, StructuredQuery } from './structuredQuery.ts';

/** An index table costs memory, and saves no time below this many documents. */
const WORTH_A_TABLE = 200;
/** How many more than asked for are gathered before the rest is dropped. */
const SPARE = 1000;
/** Below this many, sorting is faster than building an ordered table. */
const MANY = 1000;

/** Sorting everything would take long where a few out of many are wanted. */
function firstInOrder(documents: Iterable<Doc>, { includes, compare }: Selection, count: number): Doc[] {
  const first: Doc[] = [];
  let last: Doc | undefined;
  for (const document of documents) {
    if (!includes(document) || (last && compare(document, last) > 0)) continue;
    first.push(document);
    if (first.length < count + SPARE) continue;
    first.sort(compare);
    first.length = count;
    last = first.at(-1);
  }
  return first.sort(compare).slice(0, count);
}

/** Undefined when they aren't found among the first `patience` documents. */
function firstSoon(
  sorted: Iterable<Doc>,
  { includes }: Selection,
  patience: number,
  count?: number,
): Doc[] | undefined {
  const first: Doc[] = [];
  let lookedAt = 0;
  for (const document of sorted) {
    if (first.length === count) break;
    if (++lookedAt > patience) return undefined;
    if (includes(document)) first.push(document);
  }
  return first;
}

const countOf = (groups: ReadonlySet<string>[]) => groups.reduce((sum, names) => sum + names.size, 0);

/** The one field that a query is ordered by, when nothing but the document's name follows. */
function onlyOrderOf(query: StructuredQuery): Order | undefined {
  const [order, name, ...others] = fullOrder(query);
  return name?.field.fieldPath === NAME_FIELD && name.direction === order?.direction && !others.length
    ? order
    : undefined;
}

export class DocumentSet {
  private readonly documents = new Map<string, Doc>();
  private readonly lookUpTables = new Map<string, LookUpTable>();
  private readonly orderedTables = new Map<string, OrderedTable>();

  get size(): number {
    return this.documents.size;
  }

  get(name: string): Doc | undefined {
    return this.documents.get(name);
  }

  all(): Iterable<Doc> {
    return this.documents.values();
  }

  put(document: Doc): void {
    const before = this.documents.get(document.name);
    this.documents.set(document.name, document);
    this.changeTables(before, document);
  }

  delete(name: string): void {
    const before = this.documents.get(name);
    this.documents.delete(name);
    this.changeTables(before, undefined);
  }

  private changeTables(before: Doc | undefined, after: Doc | undefined): void {
    for (const table of this.lookUpTables.values()) table.change(before, after);
    for (const table of this.orderedTables.values()) table.change(before, after);
  }

  /** The first ones that belong to the selection. Without a count, all of them in any order. */
  find(query: StructuredQuery, selection: Selection, count?: number): Doc[] {
    const groups = query.where && this.size >= WORTH_A_TABLE ? this.namesFor(query.where) : undefined;
    const known = groups ? countOf(groups) : this.size;
    const sorted = known > MANY ? this.sortedFor(query, known, count) : undefined;
    // With a long past and few coming events, the ordered scan would never reach its count.
    const soon = sorted && firstSoon(sorted, selection, known, count);
    if (soon) return soon;
    // Fetching many documents one by one is slower than a full scan.
    const documents = groups && known < this.size / 4 ? this.named(groups) : this.all();
    return count === undefined ? [...documents].filter(selection.includes) : firstInOrder(documents, selection, count);
  }

  /**
   * The query's candidates in its order; undefined when that is no faster than scanning `known`
   * documents.
   */
  private sortedFor(
    query: StructuredQuery,
    known: number,
    count = Number.POSITIVE_INFINITY,
  ): Iterable<Doc> | undefined {
    const order = onlyOrderOf(query);
    if (!order) return undefined;
    const table = this.orderedBy(order);
    const range = rangeOf(query, order);
    // Assumes that the matching documents are spread evenly among the others.
    const lookedAt = Math.min(table.count(range), (count * this.size) / known);
    return lookedAt < known ? table.within(range, order.direction) : undefined;
  }

  private named(groups: ReadonlySet<string>[]): Doc[] {
    const names = new Set(groups.flatMap(group => [...group]));
    return [...names].flatMap(name => this.documents.get(name) ?? []);
  }

  /** Whatever meets the filter is in one of these groups; undefined when no table can tell. */
  private namesFor(filter: Filter): ReadonlySet<string>[] | undefined {
    if (!filter.compositeFilter) return this.namesWith(filter.fieldFilter ?? filter.unaryFilter);
    const parts = filter.compositeFilter.filters.map(part => this.namesFor(part));
    const known = parts.filter(part => part !== undefined);
    if (filter.compositeFilter.op === 'OR') return known.length === parts.length ? known.flat() : undefined;
    return known.sort((a, b) => countOf(a) - countOf(b))[0];
  }

  private namesWith(condition: Condition): ReadonlySet<string>[] | undefined {
    const sought = soughtBy(condition);
    const { fieldPath } = condition.field;
    if (!sought) return undefined;
    if (fieldPath === NAME_FIELD)
      return sought.values.map(value => new Set('referenceValue' in value ? [value.referenceValue] : []));
    const table = this.lookUpTable(fieldPath, sought.among);
    return sought.values.map(value => table.namesWith(value));
  }

  private lookUpTable(fieldPath: string, among: Among): LookUpTable {
    const id = `${among} ${fieldPath}`;
    const table = this.lookUpTables.get(id) ?? new LookUpTable(fieldPath, among, this.all());
    this.lookUpTables.set(id, table);
    return table;
  }

  private orderedBy({ field: { fieldPath } }: Order): OrderedTable {
    const table = this.orderedTables.get(fieldPath) ?? new OrderedTable(fieldPath, this.all());
    this.orderedTables.set(fieldPath, table);
    return table;
  }
}
