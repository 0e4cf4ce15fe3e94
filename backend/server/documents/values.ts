/** Values in the form in which they travel and are stored, and the order that the database gives them. */

export type Value =
  | { nullValue: null }
  | { booleanValue: boolean }
  /** As text, since it may exceed what a number holds exactly. */
  | { integerValue: string }
  /** As text where JSON has no number for it: NaN, Infinity, -Infinity and -0. */
  | { doubleValue: number | string }
  | { timestampValue: string }
  | { stringValue: string }
  /** In base64. */
  | { bytesValue: string }
  | { referenceValue: string }
  | { geoPointValue: GeoPoint }
  | { arrayValue: { values?: Value[] } }
  | { mapValue: { fields?: Fields } };
export type Fields = { [name: string]: Value };
export interface GeoPoint {
  latitude?: number;
  longitude?: number;
}
export type NumberValue = Extract<Value, { integerValue: string } | { doubleValue: number | string }>;

export const isNumber = (value: Value): value is NumberValue => 'integerValue' in value || 'doubleValue' in value;
export const toNumber = (value: NumberValue): number =>
  Number('integerValue' in value ? value.integerValue : value.doubleValue);
export const double = (value: number): Value => ({
  doubleValue: Number.isFinite(value) && !Object.is(value, -0) ? value : Object.is(value, -0) ? '-0' : String(value),
});
export const isNull = (value: Value): boolean => 'nullValue' in value;
export const isNaNValue = (value: Value): boolean => 'doubleValue' in value && Number.isNaN(Number(value.doubleValue));

export const listOf = (value: Value | undefined): Value[] =>
  (value && 'arrayValue' in value && value.arrayValue.values) || [];
export const mapOf = (value: Value | undefined): Fields | undefined =>
  value && 'mapValue' in value ? (value.mapValue.fields ?? {}) : undefined;

/** A vector is a map with a mark, but has a place of its own in the order. */
function vectorOf(value: Value): Value[] | undefined {
  if (!('mapValue' in value)) return undefined;
  const { __type__: mark, value: values } = value.mapValue.fields ?? {};
  return mark && 'stringValue' in mark && mark.stringValue === '__vector__' ? listOf(values) : undefined;
}

const RANKS = Object.entries({
  nullValue: 0,
  booleanValue: 1,
  integerValue: 2,
  doubleValue: 2,
  timestampValue: 3,
  stringValue: 4,
  bytesValue: 5,
  referenceValue: 6,
  geoPointValue: 7,
  arrayValue: 8,
  mapValue: 10,
});
const VECTOR_RANK = 9;

function rankOf(value: Value): number {
  if (vectorOf(value)) return VECTOR_RANK;
  for (const [kind, rank] of RANKS) if (kind in value) return rank;
  return -1;
}

/** Numbers of both kinds are one type, vectors and maps are two. */
export const haveSameType = (a: Value, b: Value): boolean => rankOf(a) === rankOf(b);

// In code point order, surrogates sort after all other code units, though their values lie in
// between.
const placeOf = (unit: number) => (unit >= 0xd800 && unit <= 0xdfff ? unit + 0x10000 : unit);

function firstDifference(a: string, b: string): number {
  const length = Math.min(a.length, b.length);
  for (let i = 0; i < length; i++) if (a.charCodeAt(i) !== b.charCodeAt(i)) return i;
  return length;
}

/** The order of the texts' UTF-8 bytes. */
export function compareText(a: string, b: string): number {
  const at = firstDifference(a, b);
  return at < a.length && at < b.length ? placeOf(a.charCodeAt(at)) - placeOf(b.charCodeAt(at)) : a.length - b.length;
}

/** Whole numbers of 16 digits and more don't all fit into a plain one. */
const exactly = (value: NumberValue): number | bigint =>
  'integerValue' in value && value.integerValue.length > 15 ? BigInt(value.integerValue) : toNumber(value);

function compareNumbers(a: NumberValue, b: NumberValue): number {
  const [x, y] = [exactly(a), exactly(b)];
  if (x < y) return -1;
  if (x > y) return 1;
  return Number(Number.isNaN(y)) - Number(Number.isNaN(x)); // NaN comes first
}

/** The part of a second in a time, which has 0 to 9 digits. */
const fractionOf = (time: string) => Number(`0${time.slice(SECONDS, -1)}`);
const SECONDS = '2000-01-01T00:00:00'.length;

export function compareTimes(a: string, b: string): number {
  if (a.length === b.length) return a < b ? -1 : a > b ? 1 : 0;
  return compareText(a.slice(0, SECONDS), b.slice(0, SECONDS)) || fractionOf(a) - fractionOf(b);
}

/** Item by item; what ends first comes first. */
function compareLists<T>(a: readonly T[], b: readonly T[], compareItems: (a: T, b: T) => number): number {
  for (const [index, item] of a.entries()) {
    const other = b[index];
    if (other === undefined) return 1;
    const order = compareItems(item, other);
    if (order) return order;
  }
  return a.length - b.length;
}

const numberOf = (id: string) => (id.startsWith('__id') ? /^__id(-?\d+)__$/.exec(id)?.[1] : undefined);

/** Ids that stand for a number come first, in the order of the numbers. */
function compareIds(a: string, b: string): number {
  const [x, y] = [numberOf(a), numberOf(b)];
  if (x !== undefined && y !== undefined) return compareNumbers({ integerValue: x }, { integerValue: y });
  if (x !== undefined || y !== undefined) return x !== undefined ? -1 : 1;
  return compareText(a, b);
}

/** Id by id. Only the first one that differs is looked at, as names are long and share most of their parts. */
export function comparePaths(a: string, b: string): number {
  const start = a.lastIndexOf('/', firstDifference(a, b) - 1) + 1;
  const idAt = (name: string) => {
    const end = name.indexOf('/', start);
    return name.slice(start, end < 0 ? undefined : end);
  };
  return compareIds(idAt(a), idAt(b)) || a.length - b.length;
}

const inOrder = (fields: Fields) => Object.entries(fields).sort(([a], [b]) => compareText(a, b));

/** Below, at or above zero as `a` comes before, with or after `b`. 1 and 1.0 are equal, and so are two NaN. */
export function compare(a: Value, b: Value): number {
  if ('stringValue' in a && 'stringValue' in b) return compareText(a.stringValue, b.stringValue);
  if (isNumber(a) && isNumber(b)) return compareNumbers(a, b);
  if ('timestampValue' in a && 'timestampValue' in b) return compareTimes(a.timestampValue, b.timestampValue);
  const apart = rankOf(a) - rankOf(b);
  if (apart) return apart;
  if ('booleanValue' in a && 'booleanValue' in b) return Number(a.booleanValue) - Number(b.booleanValue);
  if ('bytesValue' in a && 'bytesValue' in b)
    return Buffer.compare(Buffer.from(a.bytesValue, 'base64'), Buffer.from(b.bytesValue, 'base64'));
  if ('referenceValue' in a && 'referenceValue' in b) return comparePaths(a.referenceValue, b.referenceValue);
  if ('geoPointValue' in a && 'geoPointValue' in b) {
    const [p, q] = [a.geoPointValue, b.geoPointValue];
    return (p.latitude ?? 0) - (q.latitude ?? 0) || (p.longitude ?? 0) - (q.longitude ?? 0);
  }
  if ('arrayValue' in a && 'arrayValue' in b) return compareLists(listOf(a), listOf(b), compare);
  const [x, y] = [vectorOf(a), vectorOf(b)];
  if (x && y) return x.length - y.length || compareLists(x, y, compare);
  return compareLists(
    inOrder(mapOf(a) ?? {}),
    inOrder(mapOf(b) ?? {}),
    ([name, value], [otherName, otherValue]) => compareText(name, otherName) || compare(value, otherValue),
  );
}
