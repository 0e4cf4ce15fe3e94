/** The language's own functions: string(…), math.abs(…), hashing.sha256(…)… */
import { createHash } from 'node:crypto';
import { type Argument, numberOf, textOf } from './arguments.ts';
import { toText } from './methods.ts';
import { durationLibrary, timestampLibrary } from './time.ts';
import { Bytes, EvaluationError, LatLng, Path, type RuleValue } from './values.ts';

/**
 * Arguments may be undefined because their number isn't checked before the call; each function has
 * to refuse or accept a missing one.
 */
export type RuleFunctions = Record<string, (...args: Argument[]) => RuleValue>;

/**
 * Cuts toward zero, so -2.7 gives -2n. NaN and the infinities have no bigint and make BigInt
 * throw.
 */
const whole = (value: number) => BigInt(Math.trunc(value));

const math: RuleFunctions = {
  // An int stays a bigint, without the loss of digits that a detour through number could bring.
  abs: value => (typeof value === 'bigint' ? (value < 0n ? -value : value) : Math.abs(numberOf(value))),
  ceil: value => whole(Math.ceil(numberOf(value))),
  floor: value => whole(Math.floor(numberOf(value))),
  // Halves go up: 2.5 gives 3, but -2.5 gives -2.
  round: value => whole(Math.round(numberOf(value))),
  // The result is a float even for two ints.
  pow: (base, exponent) => numberOf(base) ** numberOf(exponent),
  sqrt: value => Math.sqrt(numberOf(value)),
  isNaN: value => Number.isNaN(numberOf(value)),
  isInfinite: value => Math.abs(numberOf(value)) === Number.POSITIVE_INFINITY,
};

/**
 * Strings are hashed as their UTF-8 bytes, and the digest is returned as bytes, not as hexadecimal
 * text.
 */
const hash = (algorithm: string) => (value: Argument) =>
  new Bytes(
    createHash(algorithm)
      .update(value instanceof Bytes ? value.buffer : textOf(value))
      .digest(),
  );

export const libraries: Record<string, RuleFunctions> = {
  math,
  timestamp: timestampLibrary,
  duration: durationLibrary,
  latlng: { value: (latitude, longitude) => new LatLng(numberOf(latitude), numberOf(longitude)) },
  hashing: { md5: hash('md5'), sha256: hash('sha256') },
};

export const functions: RuleFunctions = {
  string: toText,
  // Text must be digits with at most one sign: "+7" gives 7, while "7.0" and " 7" are refused. A
  // float loses its fraction.
  int(value) {
    if (typeof value === 'bigint') return value;
    if (typeof value !== 'string') return whole(numberOf(value));
    if (!/^[-+]?\d+$/.test(value)) throw new EvaluationError('Not a whole number');
    return BigInt(value.replace('+', ''));
  },
  float(value) {
    if (typeof value !== 'string') return numberOf(value);
    // Number turns blank text into 0, so that has to be refused separately.
    if (value.trim() === '' || Number.isNaN(Number(value))) throw new EvaluationError('Not a number');
    return Number(value);
  },
  path: value => Path.of(textOf(value)),
  // Hands its argument back, so it can wrap any part of a condition without changing the outcome.
  debug: value => value ?? null,
};
