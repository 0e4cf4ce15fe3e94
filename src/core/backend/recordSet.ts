import {
  collection,
  type DocumentData,
  type DocumentReference,
  doc,
  getDoc,
  getDocFromServer,
  onSnapshot,
  type QueryConstraint,
  query,
  type Transaction,
} from 'firebase/firestore';
import type { Listener } from '../useLive';
import type { LivePages } from '../useLivePages';
import { documentAt } from './documentAt';
import { isDocumentId } from './documentId';
import { getDb, requireDb } from './documents';
import { noNetwork, readableFailure } from './failures';
import { followPages, type PageSizes } from './followPages';
import { followQuery, readDocuments } from './queries';
import { transact } from './writes';

const failReadably = (failure: unknown): never => {
  throw readableFailure(failure);
};

/**
 * A collection and its mapper: takes fields, returns typed records, and throws errors in French.
 */
export class RecordSet<Row> {
  constructor(
    private readonly name: string,
    private readonly read: (id: string, data: DocumentData) => Row,
  ) {}

  at(id: string): DocumentReference {
    return documentAt(requireDb(), this.name, id);
  }

  /** An automatic id, for a record that a transaction is about to write. */
  newId(): string {
    return doc(collection(requireDb(), this.name)).id;
  }

  /** Undefined without a backend, for a missing record, and for an invalid id. */
  async get(id: string): Promise<Row | undefined> {
    if (!getDb() || !isDocumentId(id)) return undefined;
    const data = (await getDoc(this.at(id)).catch(failReadably)).data();
    return data && this.read(id, data);
  }

  async getIn(tx: Transaction, id: string): Promise<Row | undefined> {
    const data = isDocumentId(id) ? (await tx.get(this.at(id))).data() : undefined;
    return data && this.read(id, data);
  }

  /** For queries that need no index of their own; the others go through `readList`. Fails offline. */
  async find(...constraints: QueryConstraint[]): Promise<Row[]> {
    const db = getDb();
    if (!db) return [];
    const found = await readDocuments(query(collection(db, this.name), ...constraints)).catch(failReadably);
    return found.map(document => this.read(document.id, document.data()));
  }

  /** The same list at each change (see `followQuery`), until the returned function is called. Undefined without a backend. */
  follow(
    constraints: QueryConstraint[],
    onChange: (rows: Row[]) => void,
    onFailure: (failure: unknown) => void,
  ): (() => void) | undefined {
    const db = getDb();
    if (!db) return undefined;
    return followQuery(query(collection(db, this.name), ...constraints), this.read, { onChange, onFailure });
  }

  /** The same page by page, for `useLivePages`. */
  followPages(constraints: QueryConstraint[], sizes: PageSizes, listener: Listener<LivePages<Row>>) {
    const db = getDb();
    if (!db) return void listener.onChange({ rows: [] });
    return followPages(query(collection(db, this.name), ...constraints), sizes, this.read, listener);
  }

  /**
   * Listens to one record until the returned function is called; reports undefined where `get`
   * would. Cached snapshots are ignored: they may be stale, or left by the previous account. A lost
   * network is reported as a failure, and the record comes again when it is back. Any other failure
   * ends the listener.
   */
  followOne(id: string, onChange: (row: Row | undefined) => void, onFailure: (failure: unknown) => void): () => void {
    if (!getDb() || !isDocumentId(id)) {
      onChange(undefined);
      return () => {};
    }
    let isWaiting = true;
    const stop = onSnapshot(
      this.at(id),
      { includeMetadataChanges: true },
      snapshot => {
        if (snapshot.metadata.fromCache) return isWaiting || onFailure(noNetwork());
        isWaiting = false;
        const data = snapshot.data();
        onChange(data && this.read(id, data));
      },
      failure => {
        isWaiting = false;
        onFailure(readableFailure(failure));
      },
    );
    // A listener that starts from the cache never reports an unreachable server; this read does.
    // Both share one request.
    getDocFromServer(this.at(id)).catch(failure => isWaiting && onFailure(readableFailure(failure)));
    return () => {
      isWaiting = false;
      stop();
    };
  }

  /**
   * Creates a record and returns it as stored. If the id exists already, returns that record
   * unchanged.
   */
  async add(fields: DocumentData, id = this.newId()): Promise<Row> {
    const readBack = () => this.get(id).catch(() => undefined);
    try {
      await transact(async tx => {
        if (!(await this.getIn(tx, id))) tx.set(this.at(id), fields);
      });
    } catch (failure) {
      // When somebody else was faster, the access rules may refuse the write before the transaction notices.
      const earlier = await readBack();
      if (!earlier) throw failure;
      return earlier;
    }
    // The write is done: losing the network now must not make it look failed, or it would be made a second time.
    return (await readBack()) ?? this.read(id, fields);
  }
}

/** For lists that a screen can do without. */
export const orEmpty = <Row>(list: Promise<Row[]>, what: string): Promise<Row[]> =>
  list.catch(failure => {
    console.warn(`${what}:`, failure);
    return [];
  });
