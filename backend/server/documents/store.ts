/** The documents: kept in memory for queries, and on disk before a change is reported. */
import type { Journal } from '../journal.ts';
import { Commit, type Guard, type Write, type WriteResult } from './commit.ts';
import { DocumentSet } from './documentSet.ts';
import { lastPartOf, parentOf } from './names.ts';
import { selectionOf } from './selection.ts';
import type { CollectionSelector, StructuredQuery } from './structuredQuery.ts';
import type { Fields } from './values.ts';
import { Versions } from './versions.ts';

export interface Doc {
  name: string;
  fields: Fields;
  createTime: string;
  updateTime: string;
}
export interface Change {
  name: string;
  before: Doc | undefined;
  after: Doc | undefined;
}
export type Listener = (changes: Change[], version: string) => void;

/** Whether a document could be in a query's results, by its place alone. */
export function isWithin(name: string, parent: string, { collectionId, allDescendants }: CollectionSelector): boolean {
  const collection = parentOf(name);
  if (!allDescendants) return collection === `${parent}/${collectionId}`;
  return collection.startsWith(`${parent}/`) && (!collectionId || lastPartOf(collection) === collectionId);
}

export class Documents {
  private readonly collections = new Map<string, DocumentSet>();
  /** All collections of one name, from the first query across them on. */
  private readonly groups = new Map<string, DocumentSet>();
  private readonly listeners = new Set<Listener>();
  private readonly versions: Versions;

  constructor(
    private readonly journal?: Journal,
    private readonly clock: () => number = Date.now,
  ) {
    this.versions = new Versions(clock);
    for (const document of journal?.entries<Doc>('doc:') ?? []) {
      this.place(document);
      this.versions.passed(document.updateTime);
    }
  }

  /** A moment that is later than every version so far. */
  now(): string {
    return this.versions.next();
  }

  /**
   * Runs `tell` once all commits so far are on disk. Anything that reports them must wait for this.
   */
  readonly stored = (tell: () => void): void => {
    if (this.journal) this.journal.stored(tell);
    else tell();
  };

  onCommit(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  get(name: string): Doc | undefined {
    return this.collections.get(parentOf(name))?.get(name);
  }

  private place(document: Doc): void {
    const path = parentOf(document.name);
    const collection = this.collections.get(path) ?? new DocumentSet();
    this.collections.set(path, collection);
    collection.put(document);
    this.groups.get(lastPartOf(path))?.put(document);
  }

  private remove(name: string): void {
    const path = parentOf(name);
    const collection = this.collections.get(path);
    collection?.delete(name);
    if (collection?.size === 0) this.collections.delete(path);
    this.groups.get(lastPartOf(path))?.delete(name);
  }

  /** Applies all writes or none. */
  commit(writes: Write[], guard?: Guard): { writeResults: WriteResult[]; commitTime: string } {
    const commitTime = this.now();
    const commit = new Commit(name => this.get(name), commitTime, this.clock(), guard);
    const writeResults = writes.map(write => commit.add(write));
    this.apply(commit.finish(), commitTime);
    return { writeResults, commitTime };
  }

  clear(): void {
    const all = [...this.collections.values()].flatMap(collection => [...collection.all()]);
    // Whole collections at once, as tables take long to lose many documents one by one.
    this.collections.clear();
    this.groups.clear();
    this.apply(
      all.map(before => ({ name: before.name, before, after: undefined })),
      this.now(),
    );
  }

  private apply(changes: Change[], version: string): void {
    for (const { name, after } of changes) {
      this.journal?.put(`doc:${name}`, after);
      if (after) this.place(after);
      else this.remove(name);
    }
    for (const tell of this.listeners) tell(changes, version);
  }

  /** Without a name, all documents. */
  private group(collectionId?: string): DocumentSet {
    const known = collectionId && this.groups.get(collectionId);
    if (known) return known;
    const group = new DocumentSet();
    for (const [path, collection] of this.collections)
      if (!collectionId || lastPartOf(path) === collectionId)
        for (const document of collection.all()) group.put(document);
    if (collectionId) this.groups.set(collectionId, group);
    return group;
  }

  /** In the order of the query when it asks for a part of its results, otherwise in any, which spares sorting many. */
  find(parent: string, query: StructuredQuery): Doc[] {
    const { from, offset, limit } = query;
    const count = offset || limit !== undefined ? offset + (limit ?? Number.POSITIVE_INFINITY) : undefined;
    const selection = selectionOf(query);
    if (!from.allDescendants) {
      const collection = this.collections.get(`${parent}/${from.collectionId}`);
      return collection?.find(query, selection, count).slice(offset) ?? [];
    }
    const includes = (document: Doc) => document.name.startsWith(`${parent}/`) && selection.includes(document);
    return this.group(from.collectionId)
      .find(query, { ...selection, includes }, count)
      .slice(offset);
  }

  /** In the order of the query. */
  query(parent: string, query: StructuredQuery): Doc[] {
    return this.find(parent, query).sort(selectionOf(query).compare);
  }
}
