/**
 * Field transforms: changes that depend on the stored value, applied by the server so that none is
 * lost.
 */
import { compare, double, isNumber, listOf, type NumberValue, toNumber, type Value } from './values.ts';

export type Transform =
  | { kind: 'serverTime' }
  | { kind: 'increment' | 'maximum' | 'minimum'; operand: NumberValue }
  | { kind: 'union' | 'remove'; items: Value[] };

/**
 * Bounds of a signed 64-bit integer, as bigints because a plain number is not exact at this size.
 */
const LARGEST = 2n ** 63n - 1n;
const SMALLEST = -(2n ** 63n);

/**
 * Two integers add exactly and stop at the bounds: 9223372036854775807 plus 1 stays as it is. One
 * double makes the result a double.
 */
function add(a: NumberValue, b: NumberValue): Value {
  if (!('integerValue' in a && 'integerValue' in b)) return double(toNumber(a) + toNumber(b));
  const sum = BigInt(a.integerValue) + BigInt(b.integerValue);
  return { integerValue: String(sum > LARGEST ? LARGEST : sum < SMALLEST ? SMALLEST : sum) };
}

/**
 * Equality is that of `compare`, so 1 matches 1.0 and NaN matches NaN.
 */
const includes = (items: Value[], sought: Value) => items.some(item => compare(item, sought) === 0);

/**
 * Checks against the growing list, so [1, 1] with [2, 2] added gives [1, 1, 2]: stored repeats
 * stay, added ones don't.
 */
function union(present: Value[], added: Value[]): Value[] {
  const items = [...present];
  for (const item of added) if (!includes(items, item)) items.push(item);
  return items;
}

/**
 * A missing or non-numeric old value gives way to the operand; anything but a list counts as an
 * empty one.
 */
export function transformed(old: Value | undefined, transform: Transform, now: Date): Value {
  const number = old && isNumber(old) ? old : undefined;
  switch (transform.kind) {
    case 'serverTime':
      return { timestampValue: now.toISOString() };
    case 'increment':
      return number ? add(number, transform.operand) : transform.operand;
    case 'maximum':
      // On a tie the stored number stays, and with it its kind.
      return number && compare(number, transform.operand) >= 0 ? number : transform.operand;
    case 'minimum':
      return number && compare(number, transform.operand) <= 0 ? number : transform.operand;
    case 'union':
      return { arrayValue: { values: union(listOf(old), transform.items) } };
    case 'remove':
      return { arrayValue: { values: listOf(old).filter(item => !includes(transform.items, item)) } };
  }
}
