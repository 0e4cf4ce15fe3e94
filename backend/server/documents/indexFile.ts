/** Reads the indexes file that is deployed to the hosted service. */
import { isObject, type JsonObject } from '../json.ts';

export type Scope = 'COLLECTION' | 'COLLECTION_GROUP';
export interface IndexField {
  fieldPath: string;
  /** CONTAINS knows the items of a list. */
  mode: 'ASCENDING' | 'DESCENDING' | 'CONTAINS';
}
export interface Index {
  collection: string;
  scope: Scope;
  fields: IndexField[];
}
/**
 * Collection and field are missing here because the surrounding override names them once for all
 * its indexes.
 */
export type SingleIndex = Pick<Index, 'scope'> & Pick<IndexField, 'mode'>;
export interface IndexFile {
  /** Those over several fields. */
  composite: Index[];
  /** Those of a single field, where they differ from what the service keeps by itself. */
  overrides: { collection: string; fieldPath: string; indexes: SingleIndex[] }[];
}

const invalid = (entry: unknown) => new Error(`The indexes file is invalid at ${JSON.stringify(entry)}`);

/**
 * A list that is left out counts as empty, but null or a single item that is no object makes the
 * whole list invalid.
 */
function listOf(value: unknown = []): JsonObject[] {
  if (!Array.isArray(value) || !value.every(isObject)) throw invalid(value);
  return value;
}
function textOf(entry: JsonObject, name: string): string {
  const text = entry[name];
  if (typeof text !== 'string') throw invalid(entry);
  return text;
}

function readScope(entry: JsonObject): Scope {
  // An entry that names no scope applies to a single collection.
  const { queryScope = 'COLLECTION' } = entry;
  if (queryScope !== 'COLLECTION' && queryScope !== 'COLLECTION_GROUP') throw invalid(entry);
  return queryScope;
}

function readMode(entry: JsonObject): IndexField['mode'] {
  // An index entry has either arrayConfig or order. If both are given, arrayConfig wins; if
  // neither is, the mode is undefined and the entry is refused.
  const mode = entry.arrayConfig ?? entry.order;
  if (mode !== 'ASCENDING' && mode !== 'DESCENDING' && mode !== 'CONTAINS') throw invalid(entry);
  return mode;
}

/**
 * Stops at the first invalid entry, so a caller gets the whole file or an error. Text that isn't
 * JSON fails with the parser's own error, and keys not read here are ignored.
 */
export function readIndexFile(text: string): IndexFile {
  const file: unknown = JSON.parse(text);
  if (!isObject(file)) throw invalid(file);
  // The key collectionGroup gives the collection's name for both scopes; queryScope alone tells
  // them apart. An override with an empty list of indexes is kept, as it differs from having no
  // override.
  return {
    composite: listOf(file.indexes).map(index => ({
      collection: textOf(index, 'collectionGroup'),
      scope: readScope(index),
      fields: listOf(index.fields).map(field => ({ fieldPath: textOf(field, 'fieldPath'), mode: readMode(field) })),
    })),
    overrides: listOf(file.fieldOverrides).map(override => ({
      collection: textOf(override, 'collectionGroup'),
      fieldPath: textOf(override, 'fieldPath'),
      indexes: listOf(override.indexes).map(index => ({ scope: readScope(index), mode: readMode(index) })),
    })),
  };
}
