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

/** Own keys only: every object inherits "constructor". */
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

/** A copy with this path set to a value, or removed. A non-map on the way is replaced by a map. */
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
