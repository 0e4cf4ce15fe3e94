/**
 * The field readers of all mappers. Whatever a document contains, even from an older version or a
 * hostile client, comes out in the record's type, so neither a mapper nor a screen throws on it.
 */
import type { GeoPoint } from '../geo';
import { now } from '../time';

/** A document's fields, or a map inside it, before any check. */
export type Stored = Readonly<Record<string, unknown>>;

export const isMap = (value: unknown): value is Stored =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A missing map reads as an empty one. */
export const toMap = (value: unknown): Stored => (isMap(value) ? value : {});

/** Maps are excluded: they have no text form, and one with a `toString` entry would even throw. */
const isPlain = (value: unknown): value is string | number | boolean =>
  typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean';

export const toText = (value: unknown, fallback = ''): string => (isPlain(value) ? String(value) : fallback);
/** An empty text, 0 and false give undefined. */
export const optionalText = (value: unknown): string | undefined => (value ? toText(value) : '') || undefined;
/** An empty text stays. */
export const keptText = (value: unknown): string | undefined => (isPlain(value) ? String(value) : undefined);
/** Only what is stored as a text. */
export const textOnly = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

/** Numeric text is parsed; what isn't numeric gives NaN. */
export function optionalNumber(value: unknown): number | undefined {
  if (value === undefined || value === null) return undefined;
  return isPlain(value) ? Number(value) : Number.NaN;
}
export const toNumber = (value: unknown, fallback = 0): number => optionalNumber(value) ?? fallback;
/** Only what is stored as a number. */
export const numericOnly = (value: unknown): number | undefined => (typeof value === 'number' ? value : undefined);

export const strictFlag = (value: unknown): boolean => value === true;
export const trueUnlessFalse = (value: unknown): boolean => value !== false;
export const looseFlag = (value: unknown): boolean => Boolean(value);
export const triState = (value: unknown): boolean | undefined => (typeof value === 'boolean' ? value : undefined);

/** Only what is stored as a server timestamp. */
export function timestampOnly(value: unknown): Date | undefined {
  const date: unknown = isMap(value) && typeof value.toDate === 'function' ? value.toDate() : undefined;
  return date instanceof Date ? date : undefined;
}

/** From a server timestamp, an ISO text or milliseconds. A date that can't be read counts as missing. */
export function optionalDate(value: unknown): Date | undefined {
  return value ? readableDate(value) : undefined;
}

function readableDate(value: unknown): Date | undefined {
  const isMoment = typeof value === 'string' || typeof value === 'number' || value instanceof Date;
  const date = isMoment ? new Date(value) : timestampOnly(value);
  return date && !Number.isNaN(date.getTime()) ? date : undefined;
}

/** A missing date reads as now, which is what a pending server timestamp will be. */
export const toDate = (value: unknown): Date => readableDate(value) ?? now();

/** A missing or unreadable date is the oldest of all, so that such a record never passes for the newest. */
export const dateOrOldest = (value: unknown): Date =>
  value instanceof Date ? value : (timestampOnly(value) ?? new Date(0));

export const optionalTextList = (value: unknown): string[] | undefined =>
  Array.isArray(value) ? value.filter(isPlain).map(String) : undefined;
export const textList = (value: unknown): string[] => optionalTextList(value) ?? [];

/** A list of maps, each passed through `read`; other entries are dropped. */
export const optionalListOf = <Entry>(value: unknown, read: (entry: Stored) => Entry): Entry[] | undefined =>
  Array.isArray(value) ? value.filter(isMap).map(entry => read(entry)) : undefined;
export const listOf = <Entry>(value: unknown, read: (entry: Stored) => Entry): Entry[] =>
  optionalListOf(value, read) ?? [];

type ReadEntry<Entry> = (entry: unknown, key: string) => Entry | undefined;

/** A map with free keys, such as user ids; an entry that reads as undefined is dropped. */
export const mapOf = <Entry>(value: unknown, read: ReadEntry<Entry>): Record<string, Entry> =>
  Object.fromEntries(
    Object.entries(toMap(value)).flatMap(([key, stored]) => {
      const entry = read(stored, key);
      return entry === undefined ? [] : [[key, entry]];
    }),
  );
export const optionalMapOf = <Entry>(value: unknown, read: ReadEntry<Entry>): Record<string, Entry> | undefined =>
  isMap(value) ? mapOf(value, read) : undefined;

export function toGeoPoint(value: unknown): GeoPoint | undefined {
  const { latitude, longitude } = toMap(value);
  return typeof latitude === 'number' && typeof longitude === 'number' ? { latitude, longitude } : undefined;
}

/** A checked enumeration: any other value gives undefined. */
export const oneOf = <Value>(value: unknown, values: readonly Value[]): Value | undefined =>
  values.find(known => known === value);

/** An enumeration that is not checked: a word that only a newer version knows passes unchanged. */
export const anyOf = <Word extends string>(value: unknown): Word | undefined => textOnly(value) as Word | undefined;

/**
 * A map passed through unchecked, because its writers keep its shape and may add entries that this
 * reader doesn't know.
 */
export const storedMap = <Shape extends object>(value: unknown): Shape | undefined =>
  isMap(value) ? (value as Shape) : undefined;
