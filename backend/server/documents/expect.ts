/** Shape checks for untrusted input. */
import { badRequest, type RequestError } from '../http.ts';
import { isObject, type JsonObject } from '../json.ts';
import { isFieldPath } from './fieldPath.ts';

/** Shows the value as JSON, since {"toString": 1} can't even be made a text. */
export const malformed = (what: string, value: unknown): RequestError =>
  badRequest(`Malformed ${what}: ${JSON.stringify(value)?.slice(0, 200)}`);

export function expectObject(value: unknown, what: string): JsonObject {
  if (!isObject(value)) throw malformed(what, value);
  return value;
}

export function expectList(value: unknown, what: string): unknown[] {
  if (!Array.isArray(value)) throw malformed(what, value);
  return value;
}

export function expectFieldPath(value: unknown): string {
  if (typeof value !== 'string' || !isFieldPath(value)) throw malformed('field path', value);
  return value;
}
