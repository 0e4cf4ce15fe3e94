/** The order in which a query returns its documents. */
import { NAME_FIELD } from './fieldPath.ts';
import { type Condition, conditionsOf, type Filter, type Order, type StructuredQuery } from './structuredQuery.ts';
import { compareText } from './values.ts';

const RANGES: ReadonlySet<Condition['op']> = new Set<Condition['op']>([
  'LESS_THAN',
  'LESS_THAN_OR_EQUAL',
  'GREATER_THAN',
  'GREATER_THAN_OR_EQUAL',
  'NOT_EQUAL',
  'NOT_IN',
  'IS_NOT_NULL',
  'IS_NOT_NAN',
]);

/** The fields that range and exclusion filters refer to. */
export const rangedFields = (where: Filter | undefined): ReadonlySet<string> =>
  new Set(conditionsOf(where).flatMap(({ op, field }) => (RANGES.has(op) ? [field.fieldPath] : [])));

/** The given order, then the fields of ranges by name, then the document's name, in the direction of the last one. */
export function fullOrder({ where, orderBy }: Pick<StructuredQuery, 'where' | 'orderBy'>): Order[] {
  const given = new Set(orderBy.map(order => order.field.fieldPath));
  const direction = orderBy.at(-1)?.direction ?? 'ASCENDING';
  const ranged = [...rangedFields(where)].filter(fieldPath => fieldPath !== NAME_FIELD).sort(compareText);
  const implied = [...ranged, NAME_FIELD].filter(fieldPath => !given.has(fieldPath));
  return [...orderBy, ...implied.map((fieldPath): Order => ({ field: { fieldPath }, direction }))];
}
