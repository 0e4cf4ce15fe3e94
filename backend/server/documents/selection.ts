/** A query prepared for many documents: which of them belong to its results, and in what order. */
import { NAME_FIELD } from './fieldPath.ts';
import { fieldReader, type Predicate, predicateOf } from './matching.ts';
import { fullOrder } from './order.ts';
import type { Doc } from './store.ts';
import type { Cursor, Order, StructuredQuery } from './structuredQuery.ts';
import { compare, comparePaths, type Value } from './values.ts';

export interface Selection {
  includes: Predicate;
  compare(a: Doc, b: Doc): number;
}

interface SortKey {
  read(document: Doc): Value | undefined;
  compare(a: Doc, b: Doc): number;
  sign: 1 | -1;
}

function sortKeyOf({ field: { fieldPath }, direction }: Order): SortKey {
  const read = fieldReader(fieldPath);
  return {
    read,
    sign: direction === 'DESCENDING' ? -1 : 1,
    compare(a, b) {
      if (fieldPath === NAME_FIELD) return comparePaths(a.name, b.name);
      const [x, y] = [read(a), read(b)];
      return x && y ? compare(x, y) : 0;
    },
  };
}

/** Where a document lies from the cursor: below zero before it, above zero after it. */
function positionTo({ values }: Cursor, keys: SortKey[], document: Doc): number {
  for (const [index, bound] of values.entries()) {
    const key = keys[index];
    const value = key?.read(document);
    const position = key && value ? compare(value, bound) * key.sign : 0;
    if (position) return position;
  }
  return 0;
}

export function selectionOf(query: StructuredQuery): Selection {
  const { startAt, endAt } = query;
  const matches = predicateOf(query.where);
  const order = fullOrder(query);
  const keys = order.map(sortKeyOf);
  const fields = order.flatMap(({ field }) => (field.fieldPath === NAME_FIELD ? [] : fieldReader(field.fieldPath)));
  return {
    includes(document) {
      // Without a value to order by, a document is not found at all.
      if (!matches(document) || !fields.every(read => read(document))) return false;
      const fromStart = startAt ? positionTo(startAt, keys, document) : 1;
      const fromEnd = endAt ? positionTo(endAt, keys, document) : -1;
      return (
        (fromStart > 0 || (fromStart === 0 && startAt?.before === true)) &&
        (fromEnd < 0 || (fromEnd === 0 && endAt?.before === false))
      );
    },
    compare(a, b) {
      for (const key of keys) {
        const order = key.compare(a, b);
        if (order) return order * key.sign;
      }
      return 0;
    },
  };
}
