/** The values that access rules compute with, and their equality. */

export class Timestamp {
  readonly kind = 'timestamp';
  constructor(readonly nanoseconds: bigint) {}
}
export class Duration {
  readonly kind = 'duration';
  constructor(readonly nanoseconds: bigint) {}
}
export class Path {
  readonly kind = 'path';
  constructor(readonly parts: string[]) {}

  static of(text: string): Path {
    return new Path(text.split('/').filter(part => part !== ''));
  }
  toString(): string {
    return `/${this.parts.join('/')}`;
  }
}
export class Bytes {
  readonly kind = 'bytes';
  constructor(readonly buffer: Buffer) {}
}
export class LatLng {
  readonly kind = 'latlng';
  constructor(
    readonly latitude: number,
    readonly longitude: number,
  ) {}
}
/** An unordered list without duplicates. */
export class ValueSet {
  readonly kind = 'set';
  readonly items: RuleValue[] = [];
  readonly has: (value: RuleValue) => boolean;

  constructor(items: Iterable<RuleValue>) {
    const texts = new Set<string>();
    const others: RuleValue[] = [];
    this.has = value => (typeof value === 'string' ? texts.has(value) : others.some(other => equivalent(other, value)));
    for (const item of items) {
      if (this.has(item)) continue;
      this.items.push(item);
      if (typeof item === 'string') texts.add(item);
      else others.push(item);
    }
  }
}
/** Two maps, to ask what became different. */
export class MapDiff {
  readonly kind = 'map_diff';
  constructor(
    readonly before: RuleMap,
    readonly after: RuleMap,
  ) {}
}
/** Stands for what a query leaves open; the rules can't be judged where they need it. */
export class Unfixed {
  readonly kind = 'unfixed';
}

export type RuleMap = ReadonlyMap<string, RuleValue>;
/** Whole numbers are bigints, as the two kinds of number divide differently. */
export type RuleValue =
  | null
  | boolean
  | bigint
  | number
  | string
  | RuleValue[]
  | RuleMap
  | Timestamp
  | Duration
  | Path
  | Bytes
  | LatLng
  | ValueSet
  | MapDiff
  | Unfixed;

/** The rules can't be answered; this refuses the line that asked. */
export class EvaluationError extends Error {}

export const isMap = (value: RuleValue): value is RuleMap => value instanceof Map;
export const isNumber = (value: RuleValue): value is bigint | number =>
  typeof value === 'bigint' || typeof value === 'number';

export type Kind =
  | 'null'
  | 'bool'
  | 'int'
  | 'float'
  | 'string'
  | 'list'
  | 'map'
  | Exclude<Extract<RuleValue, { kind: string }>['kind'], 'unfixed'>;

/** The type of a value that is known. */
export function kindOf(value: RuleValue): Kind {
  if (value === null) return 'null';
  if (typeof value === 'boolean') return 'bool';
  if (typeof value === 'bigint') return 'int';
  if (typeof value === 'number') return 'float';
  if (typeof value === 'string') return 'string';
  if (Array.isArray(value)) return 'list';
  if (isMap(value)) return 'map';
  if (value.kind === 'unfixed') throw new EvaluationError('The query leaves this open');
  return value.kind;
}

/** 1 and 1.0 are equal by themselves, but not inside a list or a map. */
export const equal = (a: RuleValue, b: RuleValue): boolean =>
  isNumber(a) && isNumber(b) ? compare(a, b) === 0 : same(a, b, identical);

/** As a list compares its items. */
export const identical = (a: RuleValue, b: RuleValue): boolean => kindOf(a) === kindOf(b) && same(a, b, identical);

/** As sets and differences compare theirs: 1 and 1.0 are one at any depth, and NaN has not changed into NaN. */
export const equivalent = (a: RuleValue, b: RuleValue): boolean =>
  isNumber(a) && isNumber(b) ? compare(a, b) === 0 || Object.is(a, b) : same(a, b, equivalent);

function same(a: RuleValue, b: RuleValue, items: (a: RuleValue, b: RuleValue) => boolean): boolean {
  if (kindOf(a) !== kindOf(b)) return false;
  if (a instanceof Timestamp && b instanceof Timestamp) return a.nanoseconds === b.nanoseconds;
  if (a instanceof Duration && b instanceof Duration) return a.nanoseconds === b.nanoseconds;
  if (a instanceof Path && b instanceof Path) return a.toString() === b.toString();
  if (a instanceof Bytes && b instanceof Bytes) return a.buffer.equals(b.buffer);
  if (a instanceof LatLng && b instanceof LatLng) return a.latitude === b.latitude && a.longitude === b.longitude;
  if (a instanceof ValueSet && b instanceof ValueSet) return a.items.length === b.items.length && a.items.every(b.has);
  if (Array.isArray(a) && Array.isArray(b))
    return a.length === b.length && a.every((item, index) => items(item, b[index] ?? null));
  if (isMap(a) && isMap(b))
    return a.size === b.size && [...a].every(([key, value]) => b.has(key) && items(value, b.get(key) ?? null));
  return a === b;
}

const sign = <T extends bigint | number | string>(a: T, b: T): number =>
  a < b ? -1 : a > b ? 1 : a === b ? 0 : Number.NaN;

/** Below, at or above zero as `a` comes before, with or after `b`; NaN when one of them is NaN. */
export function compare(a: RuleValue, b: RuleValue): number {
  if (typeof a === 'bigint' && typeof b === 'bigint') return sign(a, b);
  if (isNumber(a) && isNumber(b)) return sign(Number(a), Number(b));
  if (typeof a === 'string' && typeof b === 'string') return sign(a, b);
  if (a instanceof Bytes && b instanceof Bytes) return Buffer.compare(a.buffer, b.buffer);
  if (a instanceof Timestamp && b instanceof Timestamp) return sign(a.nanoseconds, b.nanoseconds);
  if (a instanceof Duration && b instanceof Duration) return sign(a.nanoseconds, b.nanoseconds);
  throw new EvaluationError(`No order between ${kindOf(a)} and ${kindOf(b)}`);
}
