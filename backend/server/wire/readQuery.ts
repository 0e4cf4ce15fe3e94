/** Reads the queries that clients send, and refuses what the hosted service refuses. */
import { checkValue } from '../documents/check.ts';
import { expectFieldPath, expectList, expectObject, malformed } from '../documents/expect.ts';
import { NAME_FIELD } from '../documents/fieldPath.ts';
import { checkId } from '../documents/names.ts';
import { fullOrder, rangedFields } from '../documents/order.ts';
import {
  type CollectionSelector,
  type Condition,
  type Cursor,
  conditionsOf,
  type FieldOperator,
  type FieldReference,
  type Filter,
  type Order,
  type StructuredQuery,
  type UnaryOperator,
} from '../documents/structuredQuery.ts';
import { listOf, type Value } from '../documents/values.ts';
import { badRequest, RequestError } from '../http.ts';
import { isObject } from '../json.ts';

/**
 * The outermost filter has depth 0, so a condition may stand inside 20 composite filters but not
 * inside 21.
 */
const DEEPEST_FILTER = 20;
/**
 * Limits both the length of a single list and the alternatives of the whole filter.
 */
const MOST_ALTERNATIVES = 30;
const MOST_EXCEPTIONS = 10;

/**
 * Declared as a set of unknown so that it can be asked about unchecked input. The guards below
 * then narrow the type.
 */
const FIELD_OPERATORS: ReadonlySet<unknown> = new Set<FieldOperator>([
  'LESS_THAN',
  'LESS_THAN_OR_EQUAL',
  'GREATER_THAN',
  'GREATER_THAN_OR_EQUAL',
  'EQUAL',
  'NOT_EQUAL',
  'ARRAY_CONTAINS',
  'IN',
  'ARRAY_CONTAINS_ANY',
  'NOT_IN',
]);
const UNARY_OPERATORS: ReadonlySet<unknown> = new Set<UnaryOperator>([
  'IS_NAN',
  'IS_NULL',
  'IS_NOT_NAN',
  'IS_NOT_NULL',
]);
const isFieldOperator = (op: unknown): op is FieldOperator => FIELD_OPERATORS.has(op);
const isUnaryOperator = (op: unknown): op is UnaryOperator => UNARY_OPERATORS.has(op);
const takesList = (op: FieldOperator) => op === 'IN' || op === 'NOT_IN' || op === 'ARRAY_CONTAINS_ANY';

const isReference = (value: Value) => 'referenceValue' in value;

function readField(field: unknown): FieldReference {
  return { fieldPath: expectFieldPath(expectObject(field, 'field').fieldPath) };
}

/** The items are read one by one, since arrays may stand among them. */
function readList(value: unknown, op: FieldOperator): Value {
  // A list without values counts as empty and is refused below.
  const { values = [] } = expectObject(expectObject(value, 'value').arrayValue, `list for ${op}`);
  const items = expectList(values, 'list').map(checkValue);
  const most = op === 'NOT_IN' ? MOST_EXCEPTIONS : MOST_ALTERNATIVES;
  if (!items.length) throw badRequest(`${op} requires a list with something in it`);
  if (items.length > most) throw badRequest(`${op} supports up to ${most} values`);
  return { arrayValue: { values: items } };
}

/**
 * Builds a new filter from the parts it knows, so whatever else the client sent is dropped. A
 * filter that is neither composite nor unary is read as a field filter. A composite one may be
 * empty.
 */
function readFilter(filter: unknown, depth = 0): Filter {
  if (depth > DEEPEST_FILTER) throw badRequest('The filter is nested too deeply');
  const { compositeFilter, fieldFilter, unaryFilter } = expectObject(filter, 'filter');
  if (compositeFilter !== undefined) {
    const { op, filters = [] } = expectObject(compositeFilter, 'composite filter');
    if (op !== 'AND' && op !== 'OR') throw malformed('operator', op);
    return {
      compositeFilter: { op, filters: expectList(filters, 'filters').map(each => readFilter(each, depth + 1)) },
    };
  }
  if (unaryFilter !== undefined) {
    const { op, field } = expectObject(unaryFilter, 'unary filter');
    if (!isUnaryOperator(op)) throw malformed('operator', op);
    return { unaryFilter: { op, field: readField(field) } };
  }
  const { op, field: given, value } = expectObject(fieldFilter, 'field filter');
  if (!isFieldOperator(op)) throw malformed('operator', op);
  const field = readField(given);
  const operand = takesList(op) ? readList(value, op) : checkValue(value);
  // For an operator that takes a list, each item has to be a reference, and otherwise the operand
  // itself.
  if (field.fieldPath === NAME_FIELD && !(takesList(op) ? listOf(operand) : [operand]).every(isReference))
    throw badRequest('A document can only be compared with documents');
  return { fieldFilter: { op, field, value: operand } };
}

/**
 * Counts the plain AND queries that the filter would split into. IN with 3 values and IN with 4
 * make 3 * 4 = 12 under AND, but 3 + 4 = 7 under OR. NOT_IN counts as one condition. An empty AND
 * gives 1 and an empty OR gives 0.
 */
function alternativesOf(filter: Filter): number {
  if (!filter.compositeFilter) {
    const { op, value } = filter.fieldFilter ?? filter.unaryFilter;
    return op === 'IN' || op === 'ARRAY_CONTAINS_ANY' ? listOf(value).length : 1;
  }
  const counts = filter.compositeFilter.filters.map(alternativesOf);
  return filter.compositeFilter.op === 'OR' ? counts.reduce((a, b) => a + b, 0) : counts.reduce((a, b) => a * b, 1);
}

/**
 * Finds an OR at any depth, even one with a single branch.
 */
const hasOr = (filter: Filter): boolean =>
  filter.compositeFilter?.op === 'OR' || (filter.compositeFilter?.filters.some(hasOr) ?? false);

function checkFilter(filter: Filter): void {
  const conditions = conditionsOf(filter);
  // Counts conditions rather than operators, so two ARRAY_CONTAINS on different fields give 2.
  const uses = (...ops: Condition['op'][]) => conditions.filter(({ op }) => ops.includes(op)).length;
  const or = hasOr(filter);
  if (uses('NOT_IN') && (or || uses('IN', 'ARRAY_CONTAINS_ANY')))
    throw badRequest("NOT_IN can't be used in the same query with IN, ARRAY_CONTAINS_ANY or OR");
  const alternatives = alternativesOf(filter);
  // Lists that are each short enough can still fail together: 10 values and 4 values under AND
  // make 40.
  if (alternatives > MOST_ALTERNATIVES)
    throw badRequest(`The query has ${alternatives} alternatives, which is more than ${MOST_ALTERNATIVES}`);
  // With an OR anywhere, this limit isn't applied, as the conditions may lie in different
  // branches. The status differs from that of the other refusals here.
  if (!or && uses('ARRAY_CONTAINS', 'ARRAY_CONTAINS_ANY') > 1)
    throw new RequestError('FAILED_PRECONDITION', 'Only a single array-contains clause is allowed in a query');
  const ranged = rangedFields(filter);
  // A condition on the name may stand beside a range only if the name itself is among the ranged
  // fields.
  if (ranged.size && !ranged.has(NAME_FIELD) && conditions.some(({ field }) => field.fieldPath === NAME_FIELD))
    throw badRequest("A query for certain documents can't have a range on another field");
}

function readFrom(from: unknown): CollectionSelector {
  // A missing or empty list selects all documents below the parent, at any depth. An empty
  // selector inside the list doesn't: its allDescendants is false, so it is refused for want of a
  // name.
  const [selector = { allDescendants: true }, ...others] = expectList(from ?? [], 'from');
  if (others.length) throw badRequest('Only one collection can be queried');
  const { collectionId, allDescendants = false } = expectObject(selector, 'collection');
  if (typeof allDescendants !== 'boolean') throw badRequest('allDescendants is no boolean');
  if (collectionId === undefined && allDescendants) return { allDescendants };
  if (typeof collectionId !== 'string') throw badRequest('The collection has no name');
  checkId(collectionId);
  return { collectionId, allDescendants };
}

function readOrder(order: unknown): Order {
  const { field, direction = 'ASCENDING' } = expectObject(order, 'order');
  if (direction !== 'ASCENDING' && direction !== 'DESCENDING') throw malformed('direction', direction);
  return { field: readField(field), direction };
}

/**
 * Expects the full order, not just the client's own. A field placed after the name leaves the name
 * no longer last, or has it there twice, and both are refused.
 */
function checkOrder(order: Order[]): void {
  const fields = order.map(({ field }) => field.fieldPath);
  if (new Set(fields).size < fields.length) throw badRequest('The order has a field twice');
  if (fields.at(-1) !== NAME_FIELD) throw badRequest("The order can't go on after the name of the document");
}

/**
 * The values belong to the full order by position. Since that ends with the name, a query ordered
 * by one other field accepts a second value, which must be a reference. Fewer values than orders
 * are fine.
 */
function readCursor(cursor: unknown, order: Order[]): Cursor | undefined {
  if (cursor === undefined) return undefined;
  const { values: given = [], before = false } = expectObject(cursor, 'cursor');
  const values = expectList(given, 'cursor').map(checkValue);
  if (values.length > order.length) throw badRequest('The cursor has more values than the query has orders');
  if (values.some((value, index) => order[index]?.field.fieldPath === NAME_FIELD && !isReference(value)))
    throw badRequest('A document can only be compared with documents');
  // Anything but true counts as false, without an error.
  return { values, before: before === true };
}

/** A plain number, or one in the wrapping that tells 0 from nothing. */
function readCount(count: unknown, what: string): number | undefined {
  // An empty wrapper means 0, while undefined stays undefined. For a limit, that is the difference
  // between no results and no limit.
  const number = isObject(count) ? (count.value ?? 0) : count;
  if (number === undefined) return undefined;
  if (typeof number !== 'number' || !Number.isInteger(number) || number < 0) throw malformed(what, number);
  return number;
}

/**
 * The steps build on each other: the full order needs the filter, and the cursors need the full
 * order. It serves for checking only, and the result keeps orderBy as the client gave it. A
 * missing offset becomes 0, but a missing limit stays undefined, which LiveResults takes as
 * unlimited.
 */
export function readQuery(given: unknown): StructuredQuery {
  const query = expectObject(given, 'query');
  const where = query.where === undefined ? undefined : readFilter(query.where);
  if (where) checkFilter(where);
  const orderBy = expectList(query.orderBy ?? [], 'order').map(readOrder);
  const order = fullOrder({ where, orderBy });
  checkOrder(order);
  return {
    from: readFrom(query.from),
    where,
    orderBy,
    startAt: readCursor(query.startAt, order),
    endAt: readCursor(query.endAt, order),
    offset: readCount(query.offset, 'offset') ?? 0,
    limit: readCount(query.limit, 'limit'),
  };
}
