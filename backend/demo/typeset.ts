import type { Plain, PlainRecord } from '../server/documents/records.ts';

function typesetValue(value: Plain): Plain {
  if (typeof value === 'string') return value.replaceAll(/ (?=[?!:;€%])/g, '\u00a0');
  if (Array.isArray(value)) return value.map(typesetValue);
  return typeof value !== 'object' || value === null || value instanceof Date ? value : typeset(value);
}

/** French puts a space before some signs, and no line may break there. */
export const typeset = (fields: PlainRecord): PlainRecord =>
  Object.fromEntries(
    Object.entries(fields).map(([key, value]) => [key, value === undefined ? value : typesetValue(value)]),
  );
