/** A stored file's metadata, and the part of it that its owner may set. */
import { type OutgoingHttpHeaders, validateHeaderValue } from 'node:http';
import { badRequest } from '../http.ts';
import { isObject, type JsonObject, optionalText } from '../json.ts';
import type { StoredFile } from '../rules/storage.ts';

const HEADERS = [
  ['contentType', 'Content-Type'],
  ['contentDisposition', 'Content-Disposition'],
  ['contentEncoding', 'Content-Encoding'],
  ['contentLanguage', 'Content-Language'],
  ['cacheControl', 'Cache-Control'],
] as const;
type HeaderField = (typeof HEADERS)[number][0];

export interface Description extends Partial<Record<HeaderField, string>> {
  metadata?: Record<string, string>;
}
export interface FileFacts extends StoredFile, Description {
  /** Counts the metadata changes of one content. */
  metageneration: string;
  generation: string;
  /** Whoever has been given an address with this needs no other right to download. */
  downloadTokens: string;
  /** The content's name on disk. Each upload has its own, so that an old content stays whole until it is replaced. */
  content: string;
}

function readHeader(from: JsonObject, field: HeaderField): string | undefined {
  const text = optionalText(from, field);
  try {
    if (text !== undefined) validateHeaderValue(field, text);
  } catch {
    throw badRequest(`Invalid value at '${field}'`);
  }
  return text;
}

const isText = (entry: [string, unknown]): entry is [string, string] => typeof entry[1] === 'string';

function readMetadata(before: Description['metadata'], given: unknown): Description['metadata'] {
  if (given === null) return undefined;
  if (!isObject(given)) throw badRequest("Invalid value at 'metadata'");
  const entries = Object.entries({ ...before, ...given }).filter(([, value]) => value !== null);
  if (!entries.every(isText)) throw badRequest("Invalid value at 'metadata'");
  return Object.fromEntries(entries);
}

/** Changes what is named; null removes. */
export function describe<T extends Description>(before: T, given: JsonObject): T {
  const changes: Description = {};
  for (const [field] of HEADERS) if (field in given) changes[field] = readHeader(given, field);
  if (given.metadata !== undefined) changes.metadata = readMetadata(before.metadata, given.metadata);
  return { ...before, ...changes };
}

/** What goes along with the content. */
export function headersOf(facts: Description): OutgoingHttpHeaders {
  const headers: OutgoingHttpHeaders = {};
  for (const [field, header] of HEADERS) if (facts[field]) headers[header] = facts[field];
  return headers;
}

/** As the client SDK reads it. */
export const toResource = ({ content: _, size, ...facts }: FileFacts) => ({ ...facts, size: String(size) });
