/** What a query says of every document that it can find. List rules are judged on this, not on what is found. */
import { NAME_FIELD, splitPath } from '../documents/fieldPath.ts';
import { pathOf } from '../documents/names.ts';
import type { Condition } from '../documents/structuredQuery.ts';
import { type Bound, Bounded, Holding } from './constraints.ts';
import { fromStored } from './conversion.ts';
import type { RuleMap, RuleValue } from './values.ts';

/** What a single condition says of its field: the value itself, or how it relates to one. */
type Saying = { value: RuleValue } | { bounds: Bound[] };

function saying({ op, value }: Condition): Saying {
  const given = value ? fromStored(value) : null;
  switch (op) {
    case 'EQUAL':
    case 'IS_NULL':
      return { value: given };
    case 'IS_NAN':
      return { value: Number.NaN };
    case 'ARRAY_CONTAINS':
      return { value: new Holding(given) };
    case 'NOT_IN':
      return { bounds: (Array.isArray(given) ? given : []).map(item => ({ operator: '!=', value: item })) };
    case 'LESS_THAN':
      return { bounds: [{ operator: '<', value: given }] };
    case 'LESS_THAN_OR_EQUAL':
      return { bounds: [{ operator: '<=', value: given }] };
    case 'GREATER_THAN':
      return { bounds: [{ operator: '>', value: given }] };
    case 'GREATER_THAN_OR_EQUAL':
      return { bounds: [{ operator: '>=', value: given }] };
    case 'IS_NOT_NAN':
      return { bounds: [{ operator: '!=', value: Number.NaN }] };
    default:
      return { bounds: [{ operator: '!=', value: given }] };
  }
}

function place(map: Map<string, RuleValue>, [key = '', ...inner]: string[], value: RuleValue): void {
  if (inner.length === 0) {
    map.set(key, value);
    return;
  }
  const held = map.get(key);
  const nested = new Map(held instanceof Map ? held : []);
  place(nested, inner, value);
  map.set(key, nested);
}

/** The conditions must all hold at once; a query with alternatives makes one promise for each. */
export function promiseOf(conditions: Condition[]): RuleMap {
  const data = new Map<string, RuleValue>();
  const bounds = new Map<string, Bound[]>();
  for (const condition of conditions) {
    const field = condition.field.fieldPath;
    if (field === NAME_FIELD) continue;
    const said = saying(condition);
    if ('value' in said) place(data, splitPath(field), said.value);
    else bounds.set(field, [...(bounds.get(field) ?? []), ...said.bounds]);
  }
  for (const [field, all] of bounds) place(data, splitPath(field), new Bounded(all));
  return data;
}

/** The path of the one document that can meet the conditions, when they name it. */
export function pathIn(conditions: Condition[]): string | undefined {
  for (const { field, op, value } of conditions)
    if (field.fieldPath === NAME_FIELD && op === 'EQUAL' && 'referenceValue' in value)
      return pathOf(value.referenceValue);
  return undefined;
}
