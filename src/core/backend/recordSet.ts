import {
  collection,
  type DocumentData,
  type DocumentReference,
  doc,
  getDoc,
  getDocsFromServer,
  type QueryConstraint,
  query,
  type Transaction,
} from 'firebase/firestore';
import { documentAt, isDocumentId } from './documentAt';
import { getDb, requireDb } from './documents';
import { readableFailure } from './failures';
import { transact } from './writes';

const failReadably = (failure: unknown): never => {
  throw readableFailure(failure);
};

/** One collection with its mapper: what goes in are fields, what comes out are records, and failures are French. */
export class RecordSet<Row> {
  constructor(
    private readonly name: string,
    private readonly read: (id: string, data: DocumentData) => Row,
  ) {}

  at(id: string): DocumentReference {
    return documentAt(requireDb(), this.name, id);
  }

  /** Nothing without a backend, for a missing record, and for an id that can't name one. */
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
    const found = await getDocsFromServer(query(collection(db, this.name), ...constraints)).catch(failReadably);
    return found.docs.map(document => this.read(document.id, document.data()));
  }

  /** Writes a new record and gives it as stored. A record that has this id already is given as it is. */
  async add(fields: DocumentData, id = doc(collection(requireDb(), this.name)).id): Promise<Row> {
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
