import {
  type DocumentData,
  limit,
  type Query,
  type QueryDocumentSnapshot,
  query,
  startAfter,
} from 'firebase/firestore';
import type { Listener } from '../useLive';
import type { LivePages } from '../useLivePages';
import { followDocuments } from './queries';

export interface PageSizes {
  first: number;
  further: number;
}

interface Page<Row> {
  from: Query;
  size: number;
  documents: QueryDocumentSnapshot[];
  rows: Row[];
  stop?: () => void;
}

const idsOf = (documents: QueryDocumentSnapshot[]) => new Set(documents.map(({ id }) => id));

/**
 * The rows of an ordered query at each change, page by page. Each page has a listener of its own, so a further one
 * doesn't read those before it again. Returns the function that ends them all.
 */
export function followPages<Row>(
  ordered: Query,
  sizes: PageSizes,
  read: (id: string, data: DocumentData) => Row,
  { onChange, onFailure }: Listener<LivePages<Row>>,
): () => void {
  const pages: Page<Row>[] = [];
  let coming: Page<Row> | undefined;
  let error: unknown;

  function report(): void {
    // A row that moves up may be in its old page as well.
    const rows = new Map<string, Row>();
    for (const page of pages)
      for (const [index, row] of page.rows.entries()) {
        const id = page.documents[index]?.id ?? '';
        if (!rows.has(id)) rows.set(id, row);
      }
    const last = pages.at(-1);
    const isWhole = !last || last.documents.length < last.size;
    onChange({ rows: [...rows.values()], more: isWhole ? undefined : { load, isLoading: Boolean(coming), error } });
  }

  /** New rows have pushed out some at its end, to which nobody would listen any more. */
  function isPushed(page: Page<Row>, documents: QueryDocumentSnapshot[]): boolean {
    const isLast = page === (coming ?? pages.at(-1));
    const later = idsOf(pages.slice(pages.indexOf(page) + 1).flatMap(other => other.documents));
    const last = documents.at(-1)?.id ?? '';
    if (isLast || documents.length < page.size || later.has(last)) return false;
    const kept = idsOf(documents);
    const behind = page.documents.slice(page.documents.findIndex(({ id }) => id === last) + 1);
    return behind.some(({ id }) => !kept.has(id) && !later.has(id));
  }

  function listen(page: Page<Row>, fail: (failure: unknown) => void): void {
    page.stop = followDocuments(query(page.from, limit(page.size)), {
      onChange(documents) {
        if (isPushed(page, documents)) {
          page.stop?.();
          page.size += sizes.first;
          listen(page, fail);
          return;
        }
        page.documents = documents;
        page.rows = documents.map(document => read(document.id, document.data()));
        if (!pages.includes(page)) pages.push(page);
        if (page === coming) coming = undefined;
        report();
      },
      onFailure: fail,
    });
  }

  async function load(): Promise<void> {
    const last = pages.at(-1)?.documents.at(-1);
    if (coming || !last) return;
    const page: Page<Row> = { from: query(ordered, startAfter(last)), size: sizes.further, documents: [], rows: [] };
    coming = page;
    error = undefined;
    report();
    listen(page, failure => {
      page.stop?.();
      if (page !== coming) return;
      coming = undefined;
      error = failure;
      report();
    });
  }

  function stop(): void {
    for (const page of [...pages, ...(coming ? [coming] : [])]) page.stop?.();
  }

  const first: Page<Row> = { from: ordered, size: sizes.first, documents: [], rows: [] };
  listen(first, failure => {
    if (pages.length) stop(); // the others would report the list again
    onFailure(failure);
  });
  return () => {
    first.stop?.();
    stop();
  };
}
