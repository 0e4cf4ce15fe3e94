import {
  type DocumentData,
  getCountFromServer,
  getDocsFromServer,
  onSnapshot,
  type Query,
  type QueryDocumentSnapshot,
} from 'firebase/firestore';
import { nextFrame } from '@/platform/nextFrame';
import { getErrorCode } from '../errors';
import type { Listener } from '../useLive';
import { readableFailure } from './failures';
import { keepRead } from './keptReads';

export interface ListOptions<Row> {
  /** The whole list as the backend gives it: filtered, ordered and limited. */
  indexed: Query;
  /** What is read when the backend refuses that query, as it does while an index is missing. */
  simpler: Query;
  read: (id: string, data: DocumentData) => Row;
  /** The filter and order to apply on the device after the simpler query. */
  keep?: (row: Row) => boolean;
  order?: (a: Row, b: Row) => number;
  max?: number;
  /** A page behind the first. It isn't followed: a long scroll would leave the client with a list to check for each. */
  isFurther?: boolean;
}

/** The client is as busy with the end of a read as with its answer: that waits until the rows are drawn. */
const DRAWN_MS = 300;

/** A page behind the first arrives in the midst of a scroll, so frames are drawn between the steps. */
async function readFurther(query: Query): Promise<QueryDocumentSnapshot[]> {
  const end = onSnapshot(query, { error() {} }); // the read below fails as well
  try {
    const { docs } = await getDocsFromServer(query);
    await nextFrame();
    return docs;
  } finally {
    setTimeout(end, DRAWN_MS);
  }
}

/** What a query finds now. Fails offline, where the client would take the few records that it has for all. */
export async function readDocuments(query: Query, isFurther = false): Promise<QueryDocumentSnapshot[]> {
  if (isFurther) return readFurther(query);
  keepRead(query);
  return (await getDocsFromServer(query)).docs;
}

/**
 * Only these codes trigger the fallback. It can't help when the backend is unreachable, and it
 * reads more, which would make an overload worse.
 */
const REFUSALS = ['failed-precondition', 'invalid-argument', 'permission-denied'];

async function readRows<Row>(options: ListOptions<Row>): Promise<Row[]> {
  const { indexed, simpler, read, keep, order, max, isFurther } = options;
  const ask = async (query: Query) =>
    (await readDocuments(query, isFurther)).map(document => read(document.id, document.data()));
  try {
    return await ask(indexed);
  } catch (failure) {
    if (!REFUSALS.includes(getErrorCode(failure))) throw failure;
    console.warn('[readList] refused, so a simpler query follows:', failure); // names the index to create
  }
  const found = await ask(simpler);
  const rows = keep ? found.filter(keep) : found;
  if (order) rows.sort(order);
  return rows.slice(0, max);
}

/** A failure reaches the caller in French: a list that couldn't be read is not an empty one. */
export async function readList<Row>(options: ListOptions<Row>): Promise<Row[]> {
  try {
    return await readRows(options);
  } catch (failure) {
    throw readableFailure(failure);
  }
}

/** How many records a query finds. The server counts, so none of them is read. */
export async function countFound(query: Query): Promise<number> {
  try {
    return (await getCountFromServer(query)).data().count;
  } catch (failure) {
    throw readableFailure(failure);
  }
}

const USUAL_ANSWER_MS = 300;

/**
 * What a query finds, at each change, until the returned function is called. A server that is out of reach at the start
 * is reported as a failure, and the answer still comes when it is back. Any other failure ends the listener.
 */
export function followDocuments(query: Query, { onChange, onFailure }: Listener<QueryDocumentSnapshot[]>): () => void {
  let isWaiting = true;
  keepRead(query);
  const stop = onSnapshot(
    query,
    { includeMetadataChanges: true },
    ({ docs, metadata }) => {
      // The few records that the client happens to have cached are not the list.
      if (metadata.fromCache) return;
      isWaiting = false;
      clearTimeout(timer);
      onChange(docs);
    },
    failure => {
      isWaiting = false;
      clearTimeout(timer);
      onFailure(readableFailure(failure));
    },
  );
  // A listener never reports a server that is out of reach; this read does. Mostly the answer is there before it.
  const report = (failure: unknown) => isWaiting && onFailure(readableFailure(failure));
  const timer = setTimeout(() => getDocsFromServer(query).catch(report), USUAL_ANSWER_MS);
  return () => {
    isWaiting = false;
    clearTimeout(timer);
    stop();
  };
}

/** The same as rows. */
export const followQuery = <Row>(
  query: Query,
  read: (id: string, data: DocumentData) => Row,
  { onChange, onFailure }: Listener<Row[]>,
): (() => void) =>
  followDocuments(query, {
    onChange: documents => onChange(documents.map(document => read(document.id, document.data()))),
    onFailure,
  });
