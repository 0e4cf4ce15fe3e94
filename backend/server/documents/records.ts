/** Documents as plain values, for the server's own code: functions, demonstration data and tests. No access rules apply. */
import { randomBytes } from 'node:crypto';
import type { Write } from './commit.ts';
import { splitPath, withField } from './fieldPath.ts';
import { checkDocumentName, lastPartOf, parentOf } from './names.ts';
import type { Doc, Documents } from './store.ts';
import type { FieldOperator, Filter as QueryFilter } from './structuredQuery.ts';
import { double, type Fields, isNumber, toNumber, type Value } from './values.ts';

/**
 * Undefined may stand only for an entry of a map, where it means that the entry is absent. A list
 * can't hold it.
 */
export type Plain = null | boolean | number | string | Date | Plain[] | { [key: string]: Plain | undefined };
export type PlainRecord = { [key: string]: Plain | undefined };
export type Filter = [field: string, op: '==' | '<' | '<=' | '>' | '>=' | 'in' | 'array-contains', value: Plain];
export interface Found {
  id: string;
  path: string;
  data: PlainRecord;
}

/**
 * The type demands an entry for each operator of Filter, so a new one can't be forgotten here.
 */
const OPERATORS: Record<Filter[1], FieldOperator> = {
  '==': 'EQUAL',
  '<': 'LESS_THAN',
  '<=': 'LESS_THAN_OR_EQUAL',
  '>': 'GREATER_THAN',
  '>=': 'GREATER_THAN_OR_EQUAL',
  in: 'IN',
  'array-contains': 'ARRAY_CONTAINS',
};

/**
 * Dates and lists are objects too, so they must be recognised before the last line, which treats
 * whatever is left as a map. An invalid Date throws in toISOString.
 */
export function toWire(value: Plain): Value {
  if (value === null) return { nullValue: null };
  if (typeof value === 'boolean') return { booleanValue: value };
  if (typeof value === 'string') return { stringValue: value };
  // Integers travel as text: 3 becomes { integerValue: '3' }. Fractions, and whole numbers too
  // large to be exact, go as doubles.
  if (typeof value === 'number') return Number.isSafeInteger(value) ? { integerValue: String(value) } : double(value);
  if (value instanceof Date) return { timestampValue: value.toISOString() };
  if (Array.isArray(value)) return { arrayValue: { values: value.map(toWire) } };
  return { mapValue: { fields: toFields(value) } };
}

/**
 * Calls toWire for each entry and is called by it for maps, so undefined is left out at every
 * depth.
 */
export const toFields = (data: PlainRecord): Fields =>
  Object.fromEntries(
    Object.entries(data).flatMap(([key, value]) => (value === undefined ? [] : [[key, toWire(value)]])),
  );

/**
 * Not a full inverse of toWire: geo points become plain maps, bytes and references become strings,
 * and they would be stored as such if written back.
 */
export function fromWire(value: Value): Plain {
  if ('nullValue' in value) return null;
  if ('booleanValue' in value) return value.booleanValue;
  if ('stringValue' in value) return value.stringValue;
  if (isNumber(value)) return toNumber(value);
  // A Date holds milliseconds, so finer digits of the timestamp are lost.
  if ('timestampValue' in value) return new Date(value.timestampValue);
  // A list or map on the wire may lack its contents, which is read as empty.
  if ('arrayValue' in value) return (value.arrayValue.values ?? []).map(fromWire);
  if ('mapValue' in value) return fromFields(value.mapValue.fields ?? {});
  if ('geoPointValue' in value) return { ...value.geoPointValue };
  return 'bytesValue' in value ? value.bytesValue : value.referenceValue;
}

const fromFields = (fields: Fields): PlainRecord =>
  Object.fromEntries(Object.entries(fields).map(([key, value]) => [key, fromWire(value)]));

/**
 * For example, ['age', '>=', 15] becomes GREATER_THAN_OR_EQUAL with the integer '15'. Null needs
 * the unary form, as EQUAL with null finds nothing.
 */
function toFilter([fieldPath, operator, value]: Filter): QueryFilter {
  // null is a value like any other here, while the database has a condition of its own for it.
  if (operator === '==' && value === null) return { unaryFilter: { field: { fieldPath }, op: 'IS_NULL' } };
  return { fieldFilter: { field: { fieldPath }, op: OPERATORS[operator], value: toWire(value) } };
}

/**
 * Callers use paths relative to the root, such as rooms/r1, and the full names stay inside. Each
 * change is a commit of its own, so several calls don't succeed or fail together.
 */
export class Records {
  private readonly root: string;

  constructor(
    private readonly documents: Documents,
    project: string,
  ) {
    this.root = `projects/${project}/databases/(default)/documents`;
  }

  private found(document: Doc): Found {
    // One more than the root's length, to skip the slash.
    const path = document.name.slice(this.root.length + 1);
    return { id: lastPartOf(path), path, data: fromFields(document.fields) };
  }

  /**
   * The name is checked before the write is built, so a path that leads to no document throws and
   * nothing is committed.
   */
  private write(path: string, write: (name: string) => Write): void {
    this.documents.commit([write(checkDocumentName(`${this.root}/${path}`))]);
  }

  get(path: string): PlainRecord | undefined {
    const document = this.documents.get(`${this.root}/${path}`);
    return document && fromFields(document.fields);
  }

  /** Replaces the whole document. */
  set(path: string, data: PlainRecord): void {
    this.write(path, name => ({ kind: 'update', name, fields: toFields(data) }));
  }

  /** Adds a document with an id of its own and returns that id. */
  add(collection: string, data: PlainRecord): string {
    // 15 bytes give exactly 20 characters. The base64url alphabet has no slash, which would split
    // the id into two parts of the path.
    const id = randomBytes(15).toString('base64url');
    this.set(`${collection}/${id}`, data);
    return id;
  }

  /** Changes single fields, addressed by their paths ("profile.age"); undefined removes one. Fails when the document is missing. */
  update(path: string, changes: PlainRecord): void {
    let fields: Fields = {};
    // Nests the changes step by step: 'profile.age': 16 becomes { profile: { age: 16 } }, and
    // later paths are added to the same maps.
    for (const [field, value] of Object.entries(changes))
      fields = withField(fields, splitPath(field), value === undefined ? undefined : toWire(value));
    // Names every changed path, removed ones included. A removed field is in the mask but has no
    // value in the fields, and what the mask doesn't name is kept.
    const mask = Object.keys(changes).map(splitPath);
    this.write(path, name => ({ kind: 'update', name, fields, mask, precondition: { exists: true } }));
  }

  /**
   * Unlike update, this doesn't demand that the document exists.
   */
  delete(path: string): void {
    this.write(path, name => ({ kind: 'delete', name }));
  }

  /**
   * All filters must hold. The path is split into parent and collection id: clubs/c/teams asks for
   * teams directly below clubs/c, and for a collection at the top the parent is the root itself.
   */
  list(
    collection: string,
    filters: Filter[] = [],
    more: { orderBy?: string; descending?: boolean; limit?: number } = {},
  ): Found[] {
    const name = `${this.root}/${collection}`;
    // Has an effect only together with orderBy; without that, no order is passed on.
    const direction = more.descending ? 'DESCENDING' : 'ASCENDING';
    const found = this.documents.query(parentOf(name), {
      from: { collectionId: lastPartOf(name), allDescendants: false },
      where: { compositeFilter: { op: 'AND', filters: filters.map(toFilter) } },
      orderBy: more.orderBy === undefined ? [] : [{ field: { fieldPath: more.orderBy }, direction }],
      offset: 0,
      limit: more.limit,
    });
    return found.map(document => this.found(document));
  }
}
