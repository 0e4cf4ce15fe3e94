/** The language's binary operators. */
import { Bounded, Holding } from './constraints.ts';
import type { Arithmetic, Comparison } from './syntax.ts';
import {
  compare,
  Duration,
  EvaluationError,
  equal,
  identical,
  isMap,
  isNumber,
  kindOf,
  Path,
  type RuleValue,
  Timestamp,
  ValueSet,
} from './values.ts';

/**
 * Turns a comparison round when its sides are swapped: 5 < x says the same as x > 5. Equality and
 * inequality stay as they are.
 */
const MIRRORED: Record<Comparison, Comparison> = { '==': '==', '!=': '!=', '<': '>', '<=': '>=', '>': '<', '>=': '<=' };

export function compareValues(operator: Comparison, left: RuleValue, right: RuleValue): boolean {
  // A Bounded stands for a field of which a query tells only limits, so it has to judge the
  // comparison itself. It must be looked for before the switch, whose functions compare two known
  // values.
  if (left instanceof Bounded) return left.compareTo(operator, right);
  if (right instanceof Bounded) return right.compareTo(MIRRORED[operator], left);
  switch (operator) {
    case '==':
      return equal(left, right);
    case '!=':
      return !equal(left, right);
    case '<':
      return compare(left, right) < 0;
    case '<=':
      return compare(left, right) <= 0;
    case '>':
      return compare(left, right) > 0;
    case '>=':
      return compare(left, right) >= 0;
  }
}

/**
 * Integers stay integers. Division drops the fraction towards zero and the remainder takes the
 * sign of the left side: -7 / 2 is -3 and -7 % 2 is -1.
 */
const WHOLE: Record<Arithmetic, (a: bigint, b: bigint) => bigint> = {
  '+': (a, b) => a + b,
  '-': (a, b) => a - b,
  '*': (a, b) => a * b,
  '/': (a, b) => a / b,
  '%': (a, b) => a % b,
};
/**
 * Serves as soon as one side is a float: 7 / 2.0 is 3.5. Dividing by zero gives an infinity or NaN
 * here and doesn't throw.
 */
const BROKEN: Record<Arithmetic, (a: number, b: number) => number> = {
  '+': (a, b) => a + b,
  '-': (a, b) => a - b,
  '*': (a, b) => a * b,
  '/': (a, b) => a / b,
  '%': (a, b) => a % b,
};

export function calculate(operator: Arithmetic, left: RuleValue, right: RuleValue): RuleValue {
  if (typeof left === 'bigint' && typeof right === 'bigint') {
    // A bigint division by zero would throw a RangeError of its own; this check turns it into the
    // language's error.
    if (right === 0n && (operator === '/' || operator === '%')) throw new EvaluationError('Division by zero');
    return WHOLE[operator](left, right);
  }
  // Two integers have been dealt with above, so at least one side is a float. An integer beyond
  // 2^53 may lose its last digits in the conversion.
  if (isNumber(left) && isNumber(right)) return BROKEN[operator](Number(left), Number(right));
  if (operator === '+' && typeof left === 'string' && typeof right === 'string') return left + right;
  return shift(operator, left, right);
}

/**
 * Arithmetic on time: a timestamp or a duration plus or minus a duration, a timestamp minus a
 * timestamp, and a duration plus a timestamp. Other pairs, such as two timestamps added or a
 * duration minus a timestamp, end in the error, as do operands that calculate() found no use for.
 */
function shift(operator: Arithmetic, left: RuleValue, right: RuleValue): RuleValue {
  if (operator === '+' || operator === '-') {
    if (right instanceof Duration) {
      const by = operator === '+' ? right.nanoseconds : -right.nanoseconds;
      if (left instanceof Timestamp) return new Timestamp(left.nanoseconds + by);
      if (left instanceof Duration) return new Duration(left.nanoseconds + by);
    }
    if (right instanceof Timestamp && left instanceof Timestamp && operator === '-')
      return new Duration(left.nanoseconds - right.nanoseconds);
    if (right instanceof Timestamp && left instanceof Duration && operator === '+')
      return new Timestamp(left.nanoseconds + right.nanoseconds);
  }
  throw new EvaluationError(`No ${kindOf(left)} ${operator} ${kindOf(right)}`);
}

export function negate(value: RuleValue): RuleValue {
  if (isNumber(value)) return -value;
  if (value instanceof Duration) return new Duration(-value.nanoseconds);
  throw new EvaluationError(`No negative ${kindOf(value)}`);
}

export function isAmong(item: RuleValue, among: RuleValue): boolean {
  if (among instanceof Holding) return among.has(item);
  if (Array.isArray(among)) return among.some(other => identical(other, item));
  if (among instanceof ValueSet) return among.has(item);
  // For a map, in asks for a key and not for a value. An item that isn't a text gives false
  // instead of an error.
  if (isMap(among)) return typeof item === 'string' && among.has(item);
  throw new EvaluationError(`Nothing lies in a ${kindOf(among)}`);
}

/** The part from one position up to another, which must both lie within. */
export function slice(of: RuleValue, from: RuleValue, to: RuleValue): string | RuleValue[] {
  const whole = of instanceof Path ? of.parts : of;
  if (typeof whole !== 'string' && !Array.isArray(whole)) throw new EvaluationError(`No positions in ${kindOf(of)}`);
  if (typeof from !== 'bigint' || typeof to !== 'bigint') throw new EvaluationError('Positions are whole numbers');
  // The end is exclusive and may equal the length: on "abc", 1 to 3 gives "bc" and 3 to 3 gives an
  // empty text. The check comes before the conversion to Number, which is exact for positions this
  // small.
  if (from < 0n || from > to || to > whole.length) throw new EvaluationError('Out of bounds');
  return whole.slice(Number(from), Number(to));
}

/** The entry of a map, an item of a list, a character or a part of a path. */
export function member(of: RuleValue, key: RuleValue): RuleValue {
  if (isMap(of)) {
    const value = typeof key === 'string' ? of.get(key) : undefined;
    // A missing entry is an error and not null, so a rule that reads an optional field has to test
    // for it with in, or use get() with a fallback. An entry that holds null is returned.
    if (value === undefined) throw new EvaluationError(`No entry ${String(key)}`);
    return value;
  }
  if (typeof key !== 'bigint') throw new EvaluationError(`No ${String(key)} in ${kindOf(of)}`);
  // One item is a slice of length 1, which leaves the check of the bounds to slice(). In a list of
  // 3, position 3 asks for 3 to 4 and throws; a negative position throws as well.
  const item = slice(of, key, key + 1n)[0];
  if (item === undefined) throw new EvaluationError('Out of bounds');
  return item;
}
