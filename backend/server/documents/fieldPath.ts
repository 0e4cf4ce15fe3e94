/** Paths to a field inside nested maps, written as a.`odd name`.b */
import { type Fields, mapOf, type Value } from './values.ts';

/** Stands for the document's own name where a query speaks of fields. */
export const NAME_FIELD = '__name__';

const PART = /`((?:[^`\\]|\\.)+)`|([^`.]+)/g;
const WHOLE_PATH = new RegExp(`^(?:${PART.source})(?:\\.(?:${PART.source}))*$`);

export const isFieldPath = (path: string): boolean => WHOLE_PATH.test(path);

export const splitPath = (path: string): string[] =>
  [...path.matchAll(PART)].map(([, quoted, plain = '']) => quoted?.replace(/\\(.)/g, '$1') ?? plain);

export const joinPath = (parts: string[]): string =>
  parts.map(part => (/^[A-Za-z_]\w*$/.test(part) ? part : `\`${part.replace(/[\\`]/g, '\\$&')}\``)).join('.');

/** A name like "constructor" must not find what every object has. */
const own = (fields: Fields | undefined, name: string): Value | undefined =>
  fields && Object.hasOwn(fields, name) ? fields[name] : undefined;

export function getField(fields: Fields, path: string[]): Value | undefined {
  let inner: Fields | undefined = fields;
  let value: Value | undefined;
  for (const name of path) {
    value = own(inner, name);
    inner = mapOf(value);
  }
  return value;
}

/** A copy with another value at this path, or with none there. Whatever isn't a map on the way gives way to one. */
export function withField(fields: Fields, [name = '', ...rest]: string[], value: Value | undefined): Fields {
  if (rest.length) {
    const inner = mapOf(own(fields, name));
    if (!inner && !value) return fields;
    return withField(fields, [name], { mapValue: { fields: withField(inner ?? {}, rest, value) } });
  }
  if (value) return { ...fields, [name]: value };
  const { [name]: _removed, ...others } = fields;
  return others;
}
