import { startTransition, useMemo, useRef, useState } from 'react';
import type { Input } from './useAnswer';
import { type Latest, loadedValue, useLatest } from './useLatest';
import { useRetryWhenOnline } from './useRetryWhenOnline';

export interface RowPage<Row> {
  rows: readonly Row[];
  /** Reads the page after this one. Undefined on the last page. */
  next?: () => Promise<RowPage<Row>>;
}

export interface MorePages {
  load: () => Promise<void>;
  isLoading: boolean;
  error?: unknown;
}

interface Further<Row> {
  /** The first page that these continue. After a reload or other inputs, they no longer apply. */
  first: RowPage<Row>;
  pages: readonly RowPage<Row>[];
  isLoading?: boolean;
  error?: unknown;
}

/** A page that comes sooner needs no sign of being loaded, which would be rendered in the midst of a scroll. */
const NOTICED_MS = 150;

/**
 * `useLatest` for a list that is read page by page. The value holds all rows so far, `more` is there while another page
 * is, and a reload starts from the first page again. `List` takes the result as its `source` and asks for the pages.
 *
 *   const players = usePages(readPlayers, clubId);
 */
export function usePages<Inputs extends Input[], Row>(
  readFirst: (...inputs: Inputs) => Promise<RowPage<Row>>,
  ...inputs: Inputs
): Latest<Row[]> & { more?: MorePages } {
  const source = useLatest(readFirst, ...inputs);
  const first = loadedValue(source);
  const [stored, storeNow] = useState<Further<Row>>();
  // In slices that don't hold up the scrolling.
  const store = (further: Further<Row>) => startTransition(() => storeNow(further));
  const further = stored?.first === first ? stored : undefined;
  const pages = further?.pages;
  const rows = useMemo(() => (first ? [first, ...(pages ?? [])].flatMap(page => page.rows) : []), [first, pages]);

  const last = pages?.at(-1) ?? first;
  const requested = useRef<RowPage<Row>>(undefined);
  async function load(): Promise<void> {
    if (!first || !last?.next || requested.current === last) return;
    requested.current = last;
    const before = { first, pages: pages ?? [] };
    const showWaiting = () => requested.current === last && store({ ...before, isLoading: true });
    const waiting = setTimeout(showWaiting, NOTICED_MS);
    const after = await last.next().then(
      (page): Further<Row> => ({ first, pages: [...before.pages, page] }),
      (error): Further<Row> => ({ ...before, error }),
    );
    clearTimeout(waiting);
    if (requested.current !== last) return; // a page of a newer list was requested meanwhile
    if ('error' in after) requested.current = undefined;
    store(after);
  }
  useRetryWhenOnline(further?.error !== undefined, load);

  if (source.status !== 'ready') return source;
  const more = last?.next && { load, isLoading: further?.isLoading ?? false, error: further?.error };
  return { ...source, value: rows, more };
}
