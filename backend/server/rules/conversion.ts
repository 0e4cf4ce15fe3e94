/** Turns documents and signed-in people into the values that rules see. */
import type { Doc } from '../documents/store.ts';
import type { Fields, Value } from '../documents/values.ts';
import type { Session } from '../session.ts';
import { parseTimestamp } from './time.ts';
import { Bytes, LatLng, Path, type RuleMap, type RuleValue } from './values.ts';

/**
 * The key that is present tells the type, and a map is what remains once the other keys are ruled
 * out. Lists and maps come back here for their entries, so nesting of any depth is converted.
 */
export function fromStored(value: Value): RuleValue {
  if ('nullValue' in value) return null;
  if ('booleanValue' in value) return value.booleanValue;
  // Integers become bigint and doubles number, which is how the rules tell int from float: a
  // stored integer 1 ends as 1n, a stored double 1 as 1.
  if ('integerValue' in value) return BigInt(value.integerValue);
  if ('doubleValue' in value) return Number(value.doubleValue);
  if ('stringValue' in value) return value.stringValue;
  if ('timestampValue' in value) return parseTimestamp(value.timestampValue);
  if ('bytesValue' in value) return new Bytes(Buffer.from(value.bytesValue, 'base64'));
  if ('referenceValue' in value) return pathOf(value.referenceValue);
  if ('geoPointValue' in value)
    return new LatLng(value.geoPointValue.latitude ?? 0, value.geoPointValue.longitude ?? 0);
  // An empty list may come without its values, just as an empty map may lack its fields.
  if ('arrayValue' in value) return (value.arrayValue.values ?? []).map(fromStored);
  return fromFields(value.mapValue.fields ?? {});
}

const fromFields = (fields: Fields): RuleMap =>
  new Map(Object.entries(fields).map(([name, value]) => [name, fromStored(value)]));

/** Documents are named projects/…/databases/…/documents/…; rules know them from "databases" on. */
const pathOf = (name: string): Path => new Path(name.split('/').slice(2));

/**
 * A missing document becomes null, so that a rule can compare it with null.
 */
export function fromDocument(document: Doc | undefined): RuleMap | null {
  if (!document) return null;
  const name = pathOf(document.name);
  return new Map<string, RuleValue>([
    ['data', fromFields(document.fields)],
    ['id', name.parts.at(-1) ?? ''],
    ['__name__', name],
  ]);
}

/** Whatever JSON can hold: the claims of a token, the facts of a file. */
export function fromPlain(value: unknown): RuleValue {
  // JSON has one kind of number, so the value decides: 3 and 3.0 both become the int 3n, while 3.5
  // stays a float.
  if (typeof value === 'number') return Number.isInteger(value) ? BigInt(value) : value;
  if (typeof value === 'string' || typeof value === 'boolean') return value;
  if (Array.isArray(value)) return value.map(fromPlain);
  if (typeof value !== 'object' || value === null) return null;
  return new Map(Object.entries(value).map(([name, entry]) => [name, fromPlain(entry)]));
}

/**
 * Without a session the result is null rather than a map with empty entries.
 */
export const fromSession = (session: Session | null): RuleValue =>
  session && fromPlain({ uid: session.uid, token: session.token });
