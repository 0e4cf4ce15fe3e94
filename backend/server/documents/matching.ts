/** Whether a document meets the conditions of a query. */
import { getField, NAME_FIELD, splitPath } from './fieldPath.ts';
import type { Doc } from './store.ts';
import type { Condition, Filter } from './structuredQuery.ts';
import { compare, haveSameType, isNaNValue, isNull, listOf, type Value } from './values.ts';

export type Predicate = (document: Doc) => boolean;

/** Reads one field, or the name as a reference. */
export function fieldReader(fieldPath: string): (document: Doc) => Value | undefined {
  // The name isn't among the fields of a document, so it is wrapped as a value to be compared like
  // the others.
  if (fieldPath === NAME_FIELD) return document => ({ referenceValue: document.name });
  const path = splitPath(fieldPath);
  return document => getField(document.fields, path);
}

/** Only the conditions made for null and NaN find them. */
const isSought = (value: Value) => !isNull(value) && !isNaNValue(value);
/**
 * Only the sought value is checked: EQUAL with null or NaN finds nothing, not even another null or
 * NaN.
 */
const equals = (a: Value, b: Value) => isSought(b) && compare(a, b) === 0;

/** Ranges stay within one type. */
const inRange = (value: Value, bound: Value, holds: (order: number) => boolean) =>
  isSought(value) && isSought(bound) && haveSameType(value, bound) && holds(compare(value, bound));

/**
 * Sees only fields that exist, since predicateOf turns away missing ones first. Hence NOT_EQUAL
 * and NOT_IN don't find documents that lack the field.
 */
function test(value: Value, condition: Condition): boolean {
  switch (condition.op) {
    case 'IS_NULL':
      return isNull(value);
    case 'IS_NOT_NULL':
      return !isNull(value);
    case 'IS_NAN':
      return isNaNValue(value);
    case 'IS_NOT_NAN':
      // Leaves out null as well as NaN.
      return isSought(value);
    case 'EQUAL':
      return equals(value, condition.value);
    case 'NOT_EQUAL':
      return !isNull(value) && !isNull(condition.value) && !equals(value, condition.value);
    case 'IN':
      return listOf(condition.value).some(each => equals(value, each));
    case 'NOT_IN':
      // A null in the list makes the condition fail for every value: 3 is refused by NOT_IN [1,
      // null], though it equals neither.
      return !isNull(value) && !listOf(condition.value).some(each => isNull(each) || equals(value, each));
    case 'ARRAY_CONTAINS':
      return listOf(value).some(item => equals(item, condition.value));
    case 'ARRAY_CONTAINS_ANY':
      // One match between the two lists is enough: ['x', 'y'] meets a condition for ['y', 'z'].
      return listOf(value).some(item => listOf(condition.value).some(each => equals(item, each)));
    case 'LESS_THAN':
      return inRange(value, condition.value, order => order < 0);
    case 'LESS_THAN_OR_EQUAL':
      return inRange(value, condition.value, order => order <= 0);
    case 'GREATER_THAN':
      return inRange(value, condition.value, order => order > 0);
    case 'GREATER_THAN_OR_EQUAL':
      return inRange(value, condition.value, order => order >= 0);
  }
}

/** Prepared once for many documents. */
export function predicateOf(filter: Filter | undefined): Predicate {
  if (!filter) return () => true;
  // Filters nest, so the parts are prepared by the same function. An "and" without parts accepts
  // every document, an "or" without parts none.
  if (filter.compositeFilter) {
    const parts = filter.compositeFilter.filters.map(predicateOf);
    return filter.compositeFilter.op === 'OR'
      ? document => parts.some(holds => holds(document))
      : document => parts.every(holds => holds(document));
  }
  const condition = filter.fieldFilter ?? filter.unaryFilter;
  // The path is split here, once, and not again for each document.
  const read = fieldReader(condition.field.fieldPath);
  return document => {
    const value = read(document);
    // A missing field meets no condition. Null is a value that exists and goes on to the test.
    return value !== undefined && test(value, condition);
  };
}
