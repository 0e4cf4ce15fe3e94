/** The methods of values: text.size(), list.hasAny([…]), map.diff(other)… */
import { type Argument, itemsOf, latLngOf, listOf, mapOf, named, setOf, textOf } from './arguments.ts';
import { Holding } from './constraints.ts';
import { patternOf } from './patterns.ts';
import { durationMethods, timestampMethods } from './time.ts';
import {
  Bytes,
  Duration,
  EvaluationError,
  equivalent,
  identical,
  isMap,
  kindOf,
  LatLng,
  MapDiff,
  Path,
  type RuleValue,
  Timestamp,
  ValueSet,
} from './values.ts';

/**
 * The value comes first, then what the rule wrote between the brackets. An argument that was left
 * out arrives as undefined, so a method passes its arguments through textOf, listOf and the like,
 * or checks them itself.
 */
type Methods<T> = Record<string, (value: T, ...args: Argument[]) => RuleValue>;

/** The text of a value, as string() gives it. */
export function toText(value: Argument): string {
  // A number is the language's float and shows that even when whole: 3.0 gives "3.0" and 2.5 gives
  // "2.5". An integer is a bigint, which the next branch turns into "3".
  if (typeof value === 'number') return Number.isInteger(value) ? value.toFixed(1) : String(value);
  if (value === null || typeof value === 'boolean' || typeof value === 'bigint' || value instanceof Path)
    return String(value);
  return textOf(value);
}

const ofText: Methods<string> = {
  // Counts UTF-16 units, so an emoji outside the basic plane counts as 2, whereas toUtf8().size()
  // gives 4 for it.
  size: text => BigInt(text.length),
  // The pattern has to cover the whole text: 'b' doesn't match 'abc', but '.*b.*' does.
  matches: (text, pattern) => patternOf(textOf(pattern)).matches(text),
  split(text, separator) {
    const parts = patternOf(textOf(separator)).split(text);
    // An empty separator also cuts before the first character.
    return separator === '' && text !== '' ? ['', ...parts] : parts;
  },
  replace: (text, pattern, replacement) =>
    patternOf(textOf(pattern)).matcher(text).replaceAll(textOf(replacement), true),
  // Letters with accents keep their case, as in the hosted service.
  lower: text => text.replace(/[A-Z]+/g, letters => letters.toLowerCase()),
  upper: text => text.replace(/[a-z]+/g, letters => letters.toUpperCase()),
  trim: text => text.trim(),
  toUtf8: text => new Bytes(Buffer.from(text)),
};

const ofBytes: Methods<Bytes> = {
  size: ({ buffer }) => BigInt(buffer.length),
  toHexString: ({ buffer }) => buffer.toString('hex').toUpperCase(),
  toBase64: ({ buffer }) => buffer.toString('base64'),
};

const EARTH_DIAMETER = 12_742_000;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

const ofLatLng: Methods<LatLng> = {
  latitude: point => point.latitude,
  longitude: point => point.longitude,
  distance(from, other) {
    const to = latLngOf(other);
    // The haversine formula: the diameter times the arcsine of a root gives metres along the
    // surface. From latitude 0 to 1 on one meridian, width is 0 and the root is sin(0.5°), so the
    // result is 12,742,000 × 0.0087266, about 111,195 metres.
    const height = Math.sin(radians(to.latitude - from.latitude) / 2) ** 2;
    const width = Math.sin(radians(to.longitude - from.longitude) / 2) ** 2;
    const shrink = Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude));
    return EARTH_DIAMETER * Math.asin(Math.sqrt(height + shrink * width));
  },
};

/** Most lists hold texts, which a set finds at once even among thousands. */
function lookup(list: RuleValue[]): (item: RuleValue) => boolean {
  // Items of other kinds can't use this set, because a Set compares objects by reference. They are
  // compared one by one with identical().
  const texts = new Set(list.filter(item => typeof item === 'string'));
  return item => (typeof item === 'string' ? texts.has(item) : list.some(other => identical(other, item)));
}

const ofList: Methods<RuleValue[]> = {
  size: list => BigInt(list.length),
  toSet: list => new ValueSet(list),
  concat: (list, other) => [...list, ...listOf(other)],
  // Items pass through toText, so a list of the floats 1.0 and 2.0 joined by "-" gives "1.0-2.0".
  join: (list, separator) => list.map(toText).join(textOf(separator)),
  removeAll(list, removed) {
    const isRemoved = lookup(listOf(removed));
    // Each occurrence of a removed item goes, not just the first: [1, 2, 1] without [1] is [2].
    return list.filter(item => !isRemoved(item));
  },
  hasAny: (list, others) => listOf(others).some(lookup(list)),
  // Each of the others must be in the list, so an empty argument gives true, while hasAny gives
  // false for it.
  hasAll: (list, others) => listOf(others).every(lookup(list)),
  // The roles are turned round here: the argument is made searchable and the list is walked. An
  // empty list passes, and repeated items don't matter.
  hasOnly: (list, others) => list.every(lookup(listOf(others))),
};

const ofSet: Methods<ValueSet> = {
  size: set => BigInt(set.items.length),
  union: (set, other) => new ValueSet([...set.items, ...setOf(other).items]),
  difference(set, other) {
    const removed = setOf(other);
    return new ValueSet(set.items.filter(item => !removed.has(item)));
  },
  // The method has is handed over without its set, here and in the lines below, so it must keep
  // working when it is detached from its ValueSet. The result follows the order of the other set.
  intersection: (set, other) => new ValueSet(setOf(other).items.filter(set.has)),
  hasAny: (set, others) => itemsOf(others).some(set.has),
  hasAll: (set, others) => itemsOf(others).every(set.has),
  hasOnly: (set, others) => set.items.every(new ValueSet(itemsOf(others)).has),
};

const ofMap: Methods<ReadonlyMap<string, RuleValue>> = {
  size: map => BigInt(map.size),
  keys: map => [...map.keys()],
  values: map => [...map.values()],
  // The map that is asked is the later state and the argument the earlier one, so the rule reads
  // new.diff(old). Swapping them would turn added keys into removed ones.
  diff: (map, before) => new MapDiff(mapOf(before), map),
  // A list as path goes down one level per key: on {a: {b: 5}}, get(['a', 'b'], 0) gives 5. On {a:
  // 1} the second step meets a number instead of a map and gives the fallback 0. An entry that
  // holds null counts as found and is returned.
  get(map, path, fallback) {
    if (fallback === undefined) throw new EvaluationError('get() needs a second argument, for a missing entry');
    let found: RuleValue = map;
    for (const key of Array.isArray(path) ? path : [path]) {
      const next: Argument = isMap(found) ? found.get(textOf(key)) : undefined;
      if (next === undefined) return fallback;
      found = next;
    }
    return found;
  },
};

/**
 * Goes over the keys of both maps and hands each one's two values to the test. Undefined means
 * that the key is absent on that side, so an entry holding null still counts as present.
 */
function keysWhere(diff: MapDiff, wanted: (before: Argument, after: Argument) => boolean): ValueSet {
  const keys = new Set([...diff.before.keys(), ...diff.after.keys()]);
  return new ValueSet([...keys].filter(key => wanted(diff.before.get(key), diff.after.get(key))));
}
const stays = (before: Argument, after: Argument) =>
  before !== undefined && after !== undefined && equivalent(before, after);

const ofDiff: Methods<MapDiff> = {
  addedKeys: diff => keysWhere(diff, before => before === undefined),
  removedKeys: diff => keysWhere(diff, (_before, after) => after === undefined),
  changedKeys: diff =>
    keysWhere(diff, (before, after) => before !== undefined && after !== undefined && !equivalent(before, after)),
  unchangedKeys: diff => keysWhere(diff, stays),
  // Added, removed and changed keys together. From {a: 1, b: 2} to {b: 3, c: 4}, c is added, a is
  // removed and b is changed, so all three are affected.
  affectedKeys: diff => keysWhere(diff, (before, after) => !stays(before, after)),
};

/**
 * Looks the name up in the table for the value's type. An unknown name becomes an EvaluationError,
 * which costs an allow line its grant but leaves the others to be tried.
 */
function run<T>(methods: Methods<T>, value: T, name: string, args: RuleValue[]): RuleValue {
  const method = named(methods, name);
  if (!method) throw new EvaluationError(`No method ${name}`);
  return method(value, ...args);
}

export function callMethod(of: RuleValue, name: string, args: RuleValue[]): RuleValue {
  // A Holding comes from an array-contains condition of a query, which tells of one item but not
  // of the whole list. It therefore answers hasAny itself, before the tables for real values are
  // tried.
  if (of instanceof Holding && name === 'hasAny') return of.hasAny(listOf(args[0]));
  if (typeof of === 'string') return run(ofText, of, name, args);
  if (Array.isArray(of)) return run(ofList, of, name, args);
  if (isMap(of)) return run(ofMap, of, name, args);
  if (of instanceof ValueSet) return run(ofSet, of, name, args);
  if (of instanceof MapDiff) return run(ofDiff, of, name, args);
  if (of instanceof Timestamp) return run(timestampMethods, of, name, args);
  if (of instanceof Duration) return run(durationMethods, of, name, args);
  if (of instanceof LatLng) return run(ofLatLng, of, name, args);
  if (of instanceof Bytes) return run(ofBytes, of, name, args);
  throw new EvaluationError(`No method ${name} on ${kindOf(of)}`);
}
