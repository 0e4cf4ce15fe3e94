/** One page of a folder: its files, and the folders below it as prefixes. */
import { badRequest } from '../http.ts';
import type { FileFacts } from './facts.ts';

const LONGEST_PAGE = 1000;

/**
 * Without a count a page holds 1000 names. "0", "2.5" and "x" are refused, while "5000" is cut to
 * 1000.
 */
function readCount(text: string | null): number {
  const count = Number(text ?? LONGEST_PAGE);
  if (!Number.isInteger(count) || count < 1) throw badRequest('Invalid maxResults');
  return Math.min(count, LONGEST_PAGE);
}

export function listFolder(files: FileFacts[], query: URLSearchParams) {
  const prefix = query.get('prefix') ?? '';
  const delimiter = query.get('delimiter') ?? '';
  const count = readCount(query.get('maxResults'));
  const last = Buffer.from(query.get('pageToken') ?? '', 'base64url').toString();

  const entries = new Map<string, FileFacts | undefined>(); // without facts: a folder
  for (const facts of files) {
    if (!facts.name.startsWith(prefix)) continue;
    // With the prefix "top/" and the delimiter "/", "top/b/x/1" is cut to the folder "top/b/", and
    // "top/b" stays a file. Without a delimiter there are no folders.
    const end = delimiter === '' ? -1 : facts.name.indexOf(delimiter, prefix.length);
    if (end < 0) entries.set(facts.name, facts);
    else entries.set(facts.name.slice(0, end + delimiter.length), undefined);
  }
  // The token is the last name of the previous page, not a position, so changes between two pages
  // don't shift the rest. The filter and sort must use the same order.
  const names = [...entries.keys()].filter(name => name > last).sort();
  const page = names.slice(0, count);
  return {
    prefixes: page.filter(name => !entries.get(name)),
    items: page.flatMap(name => entries.get(name) ?? []).map(({ name, bucket }) => ({ name, bucket })),
    nextPageToken: names.length > count ? Buffer.from(page.at(-1) ?? '').toString('base64url') : undefined,
  };
}
