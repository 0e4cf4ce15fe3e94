import {
  collection,
  type DocumentData,
  type DocumentReference,
  deleteField,
  doc,
  getDoc,
  getDocFromServer,
  onSnapshot,
  type QueryConstraint,
  query,
  type Transaction,
} from 'firebase/firestore';
import { getErrorCode } from '../errors';
import { unlessSilent } from '../timeLimit';
import type { Listener } from '../useLive';
import type { LivePages } from '../useLivePages';
import { documentAt } from './documentAt';
import { isDocumentId } from './documentId';
import { getDb, requireDb } from './documents';
import { isRefusal, LONGEST_SILENCE, noNetwork, readableFailure } from './failures';
import { followPages, type PageSizes } from './followPages';
import { followQuery, readDocuments } from './queries';
import { underSameId } from './retriedWrites';
import { transact } from './writes';

const failReadably = (failure: unknown): never => {
  throw readableFailure(failure);
};

const answered = <Result>(read: () => Promise<Result>): Promise<Result> =>
  unlessSilent(LONGEST_SILENCE, read, noNetwork).catch(failReadably);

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
    const data = (await answered(() => getDoc(this.at(id)))).data();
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
    const isFurther = constraints.some(({ type }) => type === 'startAfter');
    const found = await answered(() => readDocuments(query(collection(db, this.name), ...constraints), isFurther));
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
   * Creates a record and returns it as stored. What seemed to fail and is added again is stored once, with the texts that
   * were corrected in between. If the given id exists already, returns that record unchanged.
   */
  async add(fields: DocumentData, id?: string): Promise<Row> {
    const add = (newId: string, corrected: readonly string[] = []) => this.store(fields, newId, corrected);
    return id === undefined ? underSameId(this.named(fields), () => this.newId(), add, true) : add(id);
  }

  /**
   * The same for a record that is stored together with others. `write` gets its id, and must change nothing if that
   * exists. `content` tells this record from the next one.
   *
   *   await messages.addWith({ thread_id, body }, id => transact(async tx => { … }));
   */
  addWith<Result>(content: DocumentData, write: (id: string) => Promise<Result>): Promise<Result> {
    return underSameId(this.named(content), () => this.newId(), write);
  }

  private named(content: DocumentData): DocumentData {
    return { ...content, '(collection)': this.name };
  }

  /** Many records can't be corrected, but their writer may delete them. Not if somebody has already acted on this one. */
  private withdraw(id: string, refusal: unknown): Promise<void> {
    return transact(async tx => {
      const { created_at, updated_at = created_at } = (await tx.get(this.at(id))).data() ?? {};
      if (JSON.stringify(created_at) !== JSON.stringify(updated_at)) throw refusal;
      tx.delete(this.at(id));
    });
  }

  private async store(fields: DocumentData, id: string, corrected: readonly string[]): Promise<Row> {
    const readBack = () => this.get(id).catch(() => undefined);
    const corrections = () =>
      Object.fromEntries(
        [...corrected, 'updated_at'].flatMap(name =>
          name in fields ? [[name, fields[name] === undefined ? deleteField() : fields[name]]] : [],
        ),
      );
    try {
      await transact(async tx => {
        if (!(await this.getIn(tx, id))) tx.set(this.at(id), fields);
        else if (corrected.length > 0) tx.update(this.at(id), corrections());
      });
    } catch (failure) {
      if (corrected.length > 0 && isRefusal(failure)) {
        await this.withdraw(id, failure);
        return this.store(fields, id, []);
      }
      // When somebody else was faster, the access rules may refuse the write before the transaction notices.
      const isSilent = getErrorCode(failure) === 'deadline-exceeded';
      const earlier = corrected.length > 0 || isSilent ? undefined : await readBack();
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
