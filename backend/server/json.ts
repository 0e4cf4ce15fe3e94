/** Reading what clients send as JSON, whose shape nothing guarantees. */
import { badRequest } from './http.ts';

export type JsonObject = Record<string, unknown>;

export const isObject = (value: unknown): value is JsonObject =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** An empty text stands for an empty object. */
export function parseObject(text: string): JsonObject {
  let value: unknown;
  try {
    value = text.trim() === '' ? {} : JSON.parse(text);
  } catch {
    throw badRequest('Invalid JSON payload received');
  }
  if (!isObject(value)) throw badRequest('A JSON object is expected');
  return value;
}

export function optionalText(from: JsonObject, field: string): string | undefined {
  const value = from[field] ?? undefined;
  if (value !== undefined && typeof value !== 'string') throw badRequest(`Invalid value at '${field}'`);
  return value;
}
