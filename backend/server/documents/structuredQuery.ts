/** A query in the form in which clients send it, after its check. */
import { listOf, type Value } from './values.ts';

export interface FieldReference {
  /** As splitPath reads it, or NAME_FIELD. */
  fieldPath: string;
}

export type FieldOperator =
  | 'LESS_THAN'
  | 'LESS_THAN_OR_EQUAL'
  | 'GREATER_THAN'
  | 'GREATER_THAN_OR_EQUAL'
  | 'EQUAL'
  | 'NOT_EQUAL'
  | 'ARRAY_CONTAINS'
  | 'IN'
  | 'ARRAY_CONTAINS_ANY'
  | 'NOT_IN';
export type UnaryOperator = 'IS_NAN' | 'IS_NULL' | 'IS_NOT_NAN' | 'IS_NOT_NULL';

export interface FieldFilter {
  field: FieldReference;
  op: FieldOperator;
  value: Value;
}
export interface UnaryFilter {
  field: FieldReference;
  op: UnaryOperator;
  value?: undefined;
}
/** One comparison of one field. */
export type Condition = FieldFilter | UnaryFilter;
export interface CompositeFilter {
  op: 'AND' | 'OR';
  filters: Filter[];
}
export type Filter =
  | { compositeFilter: CompositeFilter; fieldFilter?: undefined; unaryFilter?: undefined }
  | { fieldFilter: FieldFilter; compositeFilter?: undefined; unaryFilter?: undefined }
  | { unaryFilter: UnaryFilter; compositeFilter?: undefined; fieldFilter?: undefined };

export interface Order {
  field: FieldReference;
  direction: 'ASCENDING' | 'DESCENDING';
}
/** A position in the order of the results: just before the given values, or just after them. */
export interface Cursor {
  values: Value[];
  before: boolean;
}
export interface CollectionSelector {
  /** Every collection when absent, which only goes with `allDescendants`. */
  collectionId?: string;
  /** Collections of this name at any depth below the parent. */
  allDescendants: boolean;
}
export interface StructuredQuery {
  from: CollectionSelector;
  where?: Filter;
  orderBy: Order[];
  startAt?: Cursor;
  endAt?: Cursor;
  offset: number;
  limit?: number;
}

export const conditionsOf = (filter: Filter | undefined): Condition[] => {
  if (!filter) return [];
  if (filter.compositeFilter) return filter.compositeFilter.filters.flatMap(conditionsOf);
  return [filter.fieldFilter ?? filter.unaryFilter];
};

/** Conditions that everything found meets, whatever else the filter says. */
export const requiredBy = (filter: Filter | undefined): Condition[] =>
  filter?.compositeFilter?.op === 'AND'
    ? filter.compositeFilter.filters.flatMap(requiredBy)
    : filter?.compositeFilter
      ? []
      : conditionsOf(filter);

/** The simple "and" queries that the filter stands for: each "or", "in" and "array-contains-any" makes several. */
export function disjuncts(filter: Filter | undefined): Condition[][] {
  if (!filter) return [[]];
  if (filter.compositeFilter) {
    const parts = filter.compositeFilter.filters.map(disjuncts);
    if (filter.compositeFilter.op === 'OR') return parts.flat();
    return parts.reduce((combined, part) => combined.flatMap(left => part.map(right => [...left, ...right])), [[]]);
  }
  const condition = filter.fieldFilter ?? filter.unaryFilter;
  const { field, op, value } = condition;
  if (op === 'IN') return listOf(value).map(each => [{ field, op: 'EQUAL', value: each }]);
  if (op === 'ARRAY_CONTAINS_ANY') return listOf(value).map(each => [{ field, op: 'ARRAY_CONTAINS', value: each }]);
  return [[condition]];
}
