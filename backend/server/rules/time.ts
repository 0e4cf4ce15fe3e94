/** Times and durations: how they are read, made and asked. */
import { type Argument, textOf, wholeOf } from './arguments.ts';
import { Duration, EvaluationError, type RuleValue, Timestamp } from './values.ts';

/**
 * Keeps every time and duration as a bigint count of nanoseconds and supplies the functions that
 * rules can call on them. Calendar fields go through `dateOf` to a UTC `Date`, which knows only
 * milliseconds; finer parts are taken from the bigint itself. The two library tables turn checked
 * arguments into new values, and the two method tables read a value that exists.
 */
const SECOND = 1_000_000_000n;
const MILLISECOND = 1_000_000n;
const DAY = 86_400n * SECOND;
const UNITS = new Map([
  ['w', 7n * DAY],
  ['d', DAY],
  ['h', 3600n * SECOND],
  ['m', 60n * SECOND],
  ['s', SECOND],
  ['ms', MILLISECOND],
  ['ns', 1n],
]);

/**
 * Needs a whole number, since `BigInt` throws a RangeError for a fraction or NaN.
 */
export const fromMilliseconds = (milliseconds: number): Timestamp => new Timestamp(BigInt(milliseconds) * MILLISECOND);

/** From the form in which documents keep it, with up to nine digits after the second. */
export function parseTimestamp(text: string): Timestamp {
  // The fraction is parsed apart from the rest because `Date` would cut it to milliseconds. For
  // "…:07.5Z" it is "5", padded to "500000000", which is half a second in nanoseconds.
  const [seconds, fraction = ''] = text.replace('Z', '').split('.');
  return new Timestamp(BigInt(Date.parse(`${seconds}Z`)) * MILLISECOND + BigInt(fraction.padEnd(9, '0')));
}

/** The time since the last full unit; also right before 1970, where times are negative. */
const since = (time: Timestamp, unit: bigint): bigint => ((time.nanoseconds % unit) + unit) % unit;
/**
 * Taking the remainder off first rounds down, where bigint division alone rounds towards zero: -1n
 * must land in the last millisecond of 1969, not in 1970.
 */
const dateOf = (time: Timestamp) => new Date(Number((time.nanoseconds - since(time, MILLISECOND)) / MILLISECOND));
const part = (read: (date: Date) => number) => (time: Timestamp) => BigInt(read(dateOf(time)));

export const timestampMethods: Record<string, (time: Timestamp) => RuleValue> = {
  year: part(date => date.getUTCFullYear()),
  month: part(date => date.getUTCMonth() + 1),
  day: part(date => date.getUTCDate()),
  hours: part(date => date.getUTCHours()),
  minutes: part(date => date.getUTCMinutes()),
  seconds: part(date => date.getUTCSeconds()),
  nanos: time => since(time, SECOND),
  dayOfWeek: part(date => date.getUTCDay() || 7),
  dayOfYear: part(
    date =>
      (Date.UTC(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()) - Date.UTC(date.getUTCFullYear(), 0, 0)) /
      86_400_000,
  ),
  toMillis: time => time.nanoseconds / MILLISECOND,
  // Midnight in UTC; together with `time` below it adds up to the original timestamp.
  date: time => new Timestamp(time.nanoseconds - since(time, DAY)),
  time: time => new Duration(since(time, DAY)),
};

export const durationMethods: Record<string, (duration: Duration) => RuleValue> = {
  // Both parts round towards zero and keep the sign: -1.5 seconds gives -1 here and -500,000,000
  // in `nanos`.
  seconds: duration => duration.nanoseconds / SECOND,
  nanos: duration => duration.nanoseconds % SECOND,
};

export const timestampLibrary: Record<string, (...args: Argument[]) => RuleValue> = {
  // `Date.UTC` counts months from zero, the rules from one.
  date: (year, month, day) =>
    fromMilliseconds(Date.UTC(Number(wholeOf(year)), Number(wholeOf(month)) - 1, Number(wholeOf(day)))),
  value: milliseconds => new Timestamp(wholeOf(milliseconds) * MILLISECOND),
};

export const durationLibrary: Record<string, (...args: Argument[]) => RuleValue> = {
  value(amount, unit) {
    const length = UNITS.get(textOf(unit));
    // No unit has a length of zero, so this is true only for an unknown name.
    if (!length) throw new EvaluationError(`No unit ${textOf(unit)}`);
    return new Duration(wholeOf(amount) * length);
  },
  // `time(1, 2, 3, 4)` makes 3723 seconds and 4 nanoseconds. No part has a limit here, so 90
  // minutes are an hour and a half.
  time: (hours, minutes, seconds, nanoseconds) =>
    new Duration(((wholeOf(hours) * 60n + wholeOf(minutes)) * 60n + wholeOf(seconds)) * SECOND + wholeOf(nanoseconds)),
  abs(duration) {
    if (!(duration instanceof Duration)) throw new EvaluationError('Not a duration');
    return duration.nanoseconds < 0n ? new Duration(-duration.nanoseconds) : duration;
  },
};
