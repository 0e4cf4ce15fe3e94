/** Names of documents and collections: projects/…/databases/…/documents/rooms/r1 */
import { badRequest } from '../http.ts';

export const MOST_BYTES_OF_A_NAME = 1500;

/** Reserved for the database itself. */
export const isReserved = (name: string): boolean => /^__.+__$/s.test(name);

/** The collection of a document, or the document that a collection belongs to. */
export const parentOf = (name: string): string => name.slice(0, name.lastIndexOf('/'));
export const lastPartOf = (name: string): string => name.slice(name.lastIndexOf('/') + 1);

const ROOT = /^projects\/[^/]+\/databases\/[^/]+\/documents/;

export const rootOf = (name: string): string => ROOT.exec(name)?.[0] ?? '';
/** As access rules know it: rooms/r1 */
export const pathOf = (name: string): string => name.slice(rootOf(name).length + 1);

export function checkId(id: string): void {
  if (id === '' || id === '.' || id === '..' || id.includes('/')) throw badRequest(`"${id}" can't be an id`);
  if (isReserved(id) && !/^__id-?\d+__$/.test(id)) throw badRequest(`The id "${id}" is reserved`);
  if (Buffer.byteLength(id) > MOST_BYTES_OF_A_NAME)
    throw badRequest(`An id is longer than ${MOST_BYTES_OF_A_NAME} bytes`);
}

function countOfParts(name: string): number {
  const root = rootOf(name);
  if (name === root && root) return 0;
  if (!root || name[root.length] !== '/') throw badRequest(`The name "${name}" is invalid`);
  const parts = pathOf(name).split('/');
  parts.forEach(checkId);
  return parts.length;
}

export function checkDocumentName(name: unknown): string {
  if (typeof name !== 'string') throw badRequest('The name of a document is missing');
  const parts = countOfParts(name);
  if (parts === 0 || parts % 2 !== 0) throw badRequest(`"${name}" is no document`);
  return name;
}

/** What collections lie below: a document, or the root. */
export function checkParent(name: unknown): string {
  if (typeof name !== 'string' || countOfParts(name) % 2 !== 0) throw badRequest('The parent is no document');
  return name;
}
