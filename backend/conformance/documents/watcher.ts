import {
  type DocumentData,
  DocumentReference,
  onSnapshot,
  type Query,
  type QuerySnapshot,
  type SnapshotMetadata,
  Timestamp,
} from 'firebase/firestore';

const SIGNS = { added: '+', modified: '~', removed: '-' };

const origin = ({ fromCache, hasPendingWrites }: SnapshotMetadata) =>
  `${fromCache ? ' cached' : ''}${hasPendingWrites ? ' pending' : ''}`;

const content = (data: DocumentData | undefined): string =>
  data
    ? Object.entries(data)
        .map(([field, value]) => `${field}=${value instanceof Timestamp ? 'time' : value}`)
        .join(' ')
    : 'missing';

const ids = (all: QuerySnapshot): string => {
  const changes = all.docChanges().map(({ type, doc }) => `${SIGNS[type]}${doc.id}`);
  return `${all.docs.map(doc => doc.id).join(' ')} (${changes.join(' ')})`;
};

/**
 * Follows a query or a document. Each event is a line: the ids with what changed, "d1 d3 (+d3 -d2)", or the fields,
 * "n=1 at=time", and whether it is " cached" or " pending". A refusal is its code.
 */
export class Watcher {
  private readonly events: string[] = [];
  private wake = () => {};
  readonly stop: () => void;

  constructor(target: Query | DocumentReference, includeMetadataChanges = false) {
    const add = (event: string) => {
      this.events.push(event);
      this.wake();
    };
    const options = { includeMetadataChanges };
    const fail = (error: { code: string }) => add(error.code);
    this.stop =
      target instanceof DocumentReference
        ? onSnapshot(target, options, one => add(content(one.data()) + origin(one.metadata)), fail)
        : onSnapshot(target, options, all => add(ids(all) + origin(all.metadata)), fail);
  }

  /** The next event; none is passed over. */
  async next(): Promise<string> {
    for (;;) {
      const event = this.events.shift();
      if (event !== undefined) return event;
      await new Promise<void>(done => {
        this.wake = done;
      });
    }
  }

  /** The first event that starts like this; those before it are passed over. */
  async until(start: string): Promise<string> {
    for (;;) {
      const event = await this.next();
      if (event.startsWith(start)) return event;
    }
  }
}
