/** A hash index: finds the documents with a given value without a full scan. */
import { fieldReader } from './matching.ts';
import type { Doc } from './store.ts';
import type { Condition } from './structuredQuery.ts';
import { isNumber, listOf, toNumber, type Value } from './values.ts';

/** The field's own value, or the items of the list that it holds. */
export type Among = 'value' | 'items';

/**
 * Translates a condition into the values to look up, and says where they are looked for. Undefined
 * means that equal keys can't answer it, as with ranges and exclusions, so another way must be
 * found.
 */
export function soughtBy({ op, value }: Condition): { values: Value[]; among: Among } | undefined {
  switch (op) {
    case 'IS_NULL':
      return { among: 'value', values: [{ nullValue: null }] };
    case 'EQUAL':
      return { among: 'value', values: [value] };
    case 'IN':
      return { among: 'value', values: listOf(value) };
    case 'ARRAY_CONTAINS':
      return { among: 'items', values: [value] };
    case 'ARRAY_CONTAINS_ANY':
      return { among: 'items', values: listOf(value) };
    default:
      return undefined;
  }
}

/** Equal values have the same key. Others may share it, since whatever is found is still compared. */
type Key = string | number | boolean | null;

function keyOf(value: Value): Key {
  if ('stringValue' in value) return value.stringValue;
  // An integer 1 and a double 1 are equal and must get the same key. Very large integers may be
  // rounded to a shared one, which is allowed.
  if (isNumber(value)) return toNumber(value);
  if ('booleanValue' in value) return value.booleanValue;
  // Date.parse counts in milliseconds, so timestamps that differ by less share a key.
  if ('timestampValue' in value) return Date.parse(value.timestampValue);
  if ('referenceValue' in value) return value.referenceValue;
  // Lists, maps and other kinds use the name of their kind, so all maps share "mapValue".
  return 'nullValue' in value ? null : Object.keys(value).join();
}

/**
 * Maps each key to the names of the documents that have it. It stays right only if it hears of
 * every change, with the document as it was before, because the old keys are computed from that.
 */
export class LookUpTable {
  private readonly names = new Map<Key, Set<string>>();
  private readonly read: (document: Doc) => Value | undefined;

  constructor(
    fieldPath: string,
    private readonly among: Among,
    documents: Iterable<Doc>,
  ) {
    this.read = fieldReader(fieldPath);
    for (const document of documents) this.add(document);
  }

  private keysOf(document: Doc): Key[] {
    const value = this.read(document);
    if (this.among === 'items') return listOf(value).map(keyOf);
    return value ? [keyOf(value)] : [];
  }

  change(before: Doc | undefined, after: Doc | undefined): void {
    if (before) this.remove(before);
    if (after) this.add(after);
  }

  private remove(document: Doc): void {
    for (const key of this.keysOf(document)) {
      const names = this.names.get(key);
      // A list that holds an item twice yields its key twice, and the set may be gone by the
      // second time.
      names?.delete(document.name);
      if (names?.size === 0) this.names.delete(key);
    }
  }

  private add(document: Doc): void {
    for (const key of this.keysOf(document)) {
      const names = this.names.get(key);
      if (names) names.add(document.name);
      else this.names.set(key, new Set([document.name]));
    }
  }

  /**
   * Returns candidates only, to be compared by the caller. A set that is found is the table's own,
   * so later changes show in it.
   */
  namesWith(value: Value): ReadonlySet<string> {
    return this.names.get(keyOf(value)) ?? new Set();
  }
}
