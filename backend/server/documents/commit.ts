/** Computes the effect of a list of writes, in order, before any of it is applied. */
import { isDeepStrictEqual } from 'node:util';
import { badRequest, RequestError } from '../http.ts';
import { checkDocument } from './check.ts';
import { getField, withField } from './fieldPath.ts';
import type { Change, Doc } from './store.ts';
import { type Transform, transformed } from './transforms.ts';
import { compareTimes, type Fields, type Value } from './values.ts';

export interface Precondition {
  exists?: boolean;
  updateTime?: string;
}
export interface FieldTransform {
  path: string[];
  transform: Transform;
}
export type Write = { name: string; precondition?: Precondition } & (
  | { kind: 'delete' }
  /** Only the precondition matters. */
  | { kind: 'verify' }
  /** With a mask, only these fields change; what the given fields lack is removed. */
  | { kind: 'update'; fields: Fields; mask?: string[][]; transforms?: FieldTransform[] }
);
export interface WriteResult {
  updateTime?: string;
  transformResults?: Value[];
}

/** What somebody is about to do to one document with a whole commit. */
export interface Attempt extends Change {
  operation: 'create' | 'update' | 'delete';
  /** In milliseconds; server timestamps of the commit hold it too. */
  time: number;
  /** Reads a document as the commit leaves it. */
  later(name: string): Doc | undefined;
  /** The same for all attempts of a commit: the guard notes here what it has read for them. */
  consulted: Set<string>;
}
/** Refuses an attempt by throwing. */
export type Guard = (attempt: Attempt) => void;

export class Commit {
  private readonly staged = new Map<string, Doc | undefined>();
  private readonly deleted = new Set<string>();
  private readonly consulted = new Set<string>();
  /** Reported only after the rules have run, so the loser of a race may get a refusal instead. */
  private conflict: RequestError | undefined;

  constructor(
    private readonly stored: (name: string) => Doc | undefined,
    private readonly version: string,
    private readonly time: number,
    private readonly guard: Guard | undefined,
  ) {}

  private readonly read = (name: string): Doc | undefined =>
    this.staged.has(name) ? this.staged.get(name) : this.stored(name);

  private judge(operation: Attempt['operation'], change: Change): void {
    this.guard?.({ ...change, operation, time: this.time, later: this.read, consulted: this.consulted });
  }

  add(write: Write): WriteResult {
    const { name } = write;
    const before = this.read(name);
    this.checkPrecondition(write, before);
    switch (write.kind) {
      case 'verify':
        return { updateTime: before?.updateTime ?? this.version };
      case 'delete':
        this.deleted.add(name);
        this.staged.set(name, undefined);
        return {};
      case 'update':
        return this.update(write, before);
    }
  }

  private checkPrecondition(write: Write, before: Doc | undefined): void {
    const { name, precondition: { exists, updateTime } = {} } = write;
    if (exists === true && this.deleted.has(name))
      throw badRequest("A document can't be deleted and then updated in the same request");
    if (exists === true && !before) {
      // A caller who may not write doesn't learn whether the document exists.
      if (write.kind === 'update') this.judge('update', { name, before, after: this.document(name, write.fields) });
      throw new RequestError('NOT_FOUND', `No document to update: ${name}`);
    }
    if (exists === false && before) throw new RequestError('ALREADY_EXISTS', `Document already exists: ${name}`);
    if (updateTime !== undefined && (!before || compareTimes(updateTime, before.updateTime)))
      this.conflict ??= new RequestError(
        'FAILED_PRECONDITION',
        'The stored version does not match the required base version',
      );
  }

  private document(name: string, fields: Fields, before?: Doc): Doc {
    return { name, fields, createTime: before?.createTime ?? this.version, updateTime: this.version };
  }

  private update(
    { name, fields: given, mask, transforms = [] }: Write & { kind: 'update' },
    before?: Doc,
  ): WriteResult {
    let fields = given;
    if (mask) {
      fields = before?.fields ?? {};
      for (const path of mask) fields = withField(fields, path, getField(given, path));
    }
    const transformResults = transforms.map(({ path, transform }): Value => {
      const value = transformed(getField(fields, path), transform, new Date(this.time));
      fields = withField(fields, path, value);
      return 'arrayValue' in value ? { nullValue: null } : value;
    });
    fields = checkDocument(name, fields);
    // A write that changes nothing keeps the version, and notifies no listener.
    const unchanged = before && isDeepStrictEqual(before.fields, fields);
    const after = unchanged ? before : this.document(name, fields, before);
    this.staged.set(name, after);
    return { updateTime: after.updateTime, ...(transformResults.length && { transformResults }) };
  }

  /** Each document is judged once, on what the whole commit does to it. */
  finish(): Change[] {
    const changes = [...this.staged].map(([name, after]): Change => ({ name, before: this.stored(name), after }));
    for (const change of changes) this.judge(!change.after ? 'delete' : change.before ? 'update' : 'create', change);
    if (this.conflict) throw this.conflict;
    return changes.filter(({ before, after }) => before !== after);
  }
}
