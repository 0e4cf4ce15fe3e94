/** Tells a client of every change to the documents and queries that it watches. */
import { expectList, expectObject } from '../documents/expect.ts';
import { checkDocumentName, checkParent, parentOf, pathOf } from '../documents/names.ts';
import { type Change, type Doc, type Documents, isWithin } from '../documents/store.ts';
import type { StructuredQuery } from '../documents/structuredQuery.ts';
import { badRequest, RPC_OF } from '../http.ts';
import type { JsonObject } from '../json.ts';
import type { Session } from '../session.ts';
import { type Access, collectionOf } from './access.ts';
import type { Channel, Peer } from './channel.ts';
import { failureOf } from './failure.ts';
import { type Difference, LiveResults } from './liveResults.ts';
import { chargeOf, type Meter } from './meter.ts';
import { readQuery } from './readQuery.ts';

/** One thing that the client watches. Both methods throw when it has no right to it, or no longer. */
interface Target {
  /**
   * Called once, before the target is registered, so it gives the whole present state as changed
   * and names nothing as removed.
   */
  start(): Difference;
  /** Undefined when the changes don't concern it. */
  update(changes: Change[]): Difference | undefined;
}

/** Who watches, and what there is to see. */
interface View {
  documents: Documents;
  access: Access;
  meter: Meter;
  session: Session | null;
}

class WatchedDocuments implements Target {
  private readonly names: string[];

  constructor(
    private readonly view: View,
    given: unknown,
  ) {
    // What throws here does so inside the try of add, so a malformed name ends in a REMOVE for
    // this target.
    this.names = expectList(expectObject(given, 'target').documents, 'target').map(checkDocumentName);
  }

  /**
   * The rules are asked about a missing or deleted document too, with undefined in its place.
   */
  private check(name: string, document: Doc | undefined): void {
    this.view.access.checkRead(this.view.session, name, document);
  }

  private count(name: string): void {
    this.view.meter.add(this.view.session, { count: 1, collection: parentOf(pathOf(name)) });
  }

  start(): Difference {
    // A missing document is checked and charged like the others, but the empty list makes flatMap
    // drop it. Two names of which one is missing cost two reads and give one changed document.
    const found = this.names.flatMap(name => {
      const document = this.view.documents.get(name);
      this.check(name, document);
      this.count(name);
      return document ?? [];
    });
    return { changed: found, removed: [] };
  }

  update(changes: Change[]): Difference | undefined {
    const own = changes.filter(({ name }) => this.names.includes(name));
    if (!own.length) return undefined;
    // One refusal throws before a difference is returned, and pass then ends the whole target. A
    // deletion is checked but not charged.
    for (const { name, after } of own) {
      this.check(name, after);
      if (after) this.count(name);
    }
    return {
      changed: own.flatMap(({ after }) => after ?? []),
      removed: own.flatMap(({ name, after }) => (after ? [] : name)),
    };
  }
}

class WatchedQuery implements Target {
  private readonly parent: string;
  private readonly query: StructuredQuery;
  /**
   * Remembers what the client was last shown. Each difference is worked out against it, so a
   * difference that it returns has to reach the client.
   */
  private readonly results: LiveResults;

  constructor(
    private readonly view: View,
    given: unknown,
  ) {
    const { parent, structuredQuery } = expectObject(given, 'target');
    this.parent = checkParent(parent);
    this.query = readQuery(structuredQuery);
    this.results = new LiveResults(view.documents, this.parent, this.query);
  }

  /**
   * The right is checked before the query runs. Three results behind an offset of 2 are charged as
   * 5, and no results without an offset as 1.
   */
  start(): Difference {
    this.view.access.checkQuery(this.view.session, this.parent, this.query);
    const difference = this.results.run();
    this.count(chargeOf(difference.changed.length, this.query));
    return difference;
  }

  private count(count: number): void {
    const { session, meter } = this.view;
    meter.add(session, { count, collection: collectionOf(this.parent, this.query), query: this.query });
  }

  update(changes: Change[]): Difference | undefined {
    // Only the place of a document counts here, not the filter of the query: one that has just
    // stopped matching must get through, or it would never be removed.
    const own = changes.filter(({ name }) => isWithin(name, this.parent, this.query.from));
    if (!own.length) return undefined;
    // A rule may depend on a document that has changed meanwhile.
    this.view.access.checkRightTo(this.view.session, this.parent, this.query);
    const difference = this.results.update(own);
    // What has changed so that it is a result no longer is charged as well; what was deleted isn't.
    const left = difference.removed.filter(name => this.view.documents.get(name));
    // With a full limit of 3, a new document at the top pushes out one that still exists, which
    // makes 1 + 1 = 2 reads. The sum may be 0, which the meter ignores.
    this.count(difference.changed.length + left.length);
    return difference;
  }
}

export class ListenStream implements Peer {
  /**
   * By the number that the client chose. A target gets changes only while it is in here, and
   * adding one under a number in use replaces the earlier.
   */
  private readonly targets = new Map<number, Target>();
  readonly onClose: () => void;

  constructor(
    private readonly channel: Channel,
    private readonly view: View,
  ) {
    // One subscription serves all targets of the stream, and closing the stream calls what
    // onCommit returned. Without targets, pass has nothing to send.
    this.onClose = view.documents.onCommit((changes, version) => this.pass(changes, version));
  }

  /**
   * When a message has both, only the removal is done. A bad target number throws out of this
   * method, since there is no number under which a REMOVE could be told.
   */
  onMessage(message: JsonObject): void {
    if (message.removeTarget !== undefined) {
      this.remove(readTargetId(message.removeTarget));
      return;
    }
    if (message.addTarget !== undefined) this.add(expectObject(message.addTarget, 'target'));
  }

  /**
   * The client gets ADD, perhaps RESET, then the documents, CURRENT and the snapshot. Nothing here
   * awaits, so no commit from elsewhere can come between taking the version, running the query and
   * registering the target.
   */
  private add(given: JsonObject): void {
    const id = readTargetId(given.targetId);
    const version = this.view.documents.now();
    this.tell('ADD', [id]);
    // A returning client may hold documents that left the results meanwhile, so it starts afresh.
    if (given.resumeToken !== undefined || given.readTime !== undefined) this.tell('RESET', [id]);
    try {
      const target =
        given.documents === undefined
          ? new WatchedQuery(this.view, given.query)
          : new WatchedDocuments(this.view, given.documents);
      this.show(id, target.start(), version);
      // Registered only after the first results are sent. If start throws, remove still tells the
      // client, and also drops an earlier target of the same number.
      this.targets.set(id, target);
    } catch (error) {
      this.remove(id, error);
      return;
    }
    this.tell('CURRENT', [id], version);
    this.tellSnapshot(version);
  }

  private pass(changes: Change[], version: string): void {
    let news = false;
    // Goes over a copy, because a target that fails is deleted from the map on the way. Its
    // failure ends that target alone, and the others still get their changes.
    for (const [id, target] of [...this.targets]) {
      try {
        const difference = target.update(changes);
        if (difference && this.show(id, difference, version)) news = true;
      } catch (error) {
        this.remove(id, error);
      }
    }
    // One snapshot follows the changes of all targets, so that the client shows a commit as a
    // whole. It is left out when no target had anything to show.
    if (news) this.tellSnapshot(version);
  }

  private show(id: number, { changed, removed }: Difference, version: string): boolean {
    for (const document of changed) this.channel.send({ documentChange: { document, targetIds: [id] } });
    for (const name of removed) {
      // A removed name may belong to a document that still exists and merely left the results. The
      // client then gets its present content, and otherwise a deletion.
      const document = this.view.documents.get(name);
      this.channel.send(
        document
          ? { documentChange: { document, targetIds: [], removedTargetIds: [id] } }
          : { documentDelete: { document: name, readTime: version, removedTargetIds: [id] } },
      );
    }
    return changed.length + removed.length > 0;
  }

  /**
   * Serves both the client's own request, which has no cause, and a failure, whose cause carries
   * the code and message.
   */
  private remove(id: number, error?: unknown): void {
    this.targets.delete(id);
    const failure = error === undefined ? undefined : failureOf(error);
    this.tell('REMOVE', [id], undefined, failure && { code: RPC_OF[failure.status], message: failure.message });
  }

  /** On this message, the client shows the changes that it has received. */
  private tellSnapshot(version: string): void {
    this.tell('NO_CHANGE', [], version);
  }

  private tell(targetChangeType: string, targetIds: number[], version?: string, cause?: object): void {
    // Without a version, the spread adds neither field. The token is just the version in base64,
    // and add looks only at whether a client sends one, not at what it says.
    const upTo = version && { readTime: version, resumeToken: Buffer.from(version).toString('base64') };
    this.channel.send({ targetChange: { targetChangeType, targetIds, ...upTo, cause } });
  }
}

function readTargetId(id: unknown): number {
  if (typeof id !== 'number' || !Number.isInteger(id)) throw badRequest('A target has no number');
  return id;
}
