/** Lists of any length, a page at a time, and how long they are. */
import {
  collection,
  documentId,
  type Firestore,
  getDocsFromServer,
  limit,
  orderBy,
  type Query,
  type QueryCompositeFilterConstraint,
  type QueryDocumentSnapshot,
  query,
  startAfter,
} from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { readableFailure } from '@/core/backend/failures';
import { countFound } from '@/core/backend/queries';
import { getErrorCode } from '@/core/errors';
import type { Stored } from '@/core/records/read';
import type { RowPage } from '@/core/usePages';

const recordsIn = (db: Firestore, name: string, filter?: QueryCompositeFilterConstraint): Query =>
  filter ? query(collection(db, name), filter) : collection(db, name);

/** Counted by the server, without reading the records. */
export async function countRecords(name: string, filter?: QueryCompositeFilterConstraint): Promise<number> {
  const db = getDb();
  return db ? countFound(recordsIn(db, name, filter)) : 0;
}

interface Listing<Row> {
  read: (id: string, data: Stored) => Row;
  /** The field that orders the rows, the largest first unless `direction` says otherwise. */
  by: string;
  direction?: 'asc' | 'desc';
  /** One filter, built with `and` or `or`. */
  filter?: QueryCompositeFilterConstraint;
  /** For what the backend can't tell. */
  keep?: (row: Row) => boolean;
  size: number;
}

interface Place {
  after?: QueryDocumentSnapshot;
  /** By id instead: the records that lack the field, or all of them while the index is missing. */
  byId?: 'others' | 'all';
}

/**
 * The first page, which leads to the next. Ordering by a field leaves out the records that lack it, so these follow
 * after the others. A page is filled before it is returned, however many rows `keep` drops.
 */
export async function readPage<Row>(name: string, listing: Listing<Row>, place: Place = {}): Promise<RowPage<Row>> {
  const db = getDb();
  if (!db) return { rows: [] };
  const { read, by, direction = 'desc', filter, keep = () => true, size } = listing;
  const { after, byId } = place;
  const wanted = query(
    recordsIn(db, name, filter),
    byId ? orderBy(documentId()) : orderBy(by, direction),
    ...(after ? [startAfter(after)] : []),
    limit(size),
  );
  let documents: QueryDocumentSnapshot[];
  try {
    documents = (await getDocsFromServer(wanted)).docs;
  } catch (failure) {
    if (byId || getErrorCode(failure) !== 'failed-precondition') throw readableFailure(failure);
    console.warn('[admin] refused, so the list is in no order:', failure); // names the index to create
    return readPage(name, listing, { byId: 'all' });
  }
  const rows = documents
    .filter(document => byId !== 'others' || document.get(by) === undefined)
    .map(document => read(document.id, document.data()))
    .filter(keep);
  const isWhole = documents.length < size;
  if (isWhole && byId) return { rows };
  const next = () => readPage(name, listing, isWhole ? { byId: 'others' } : { after: documents.at(-1), byId });
  if (rows.length >= size) return { rows, next };
  const further = await next();
  return { rows: [...rows, ...further.rows], next: further.next };
}
