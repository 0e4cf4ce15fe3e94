/** Enforces the access rules of files, from the very file that is deployed to the hosted service. */
import type { Session } from '../session.ts';
import { fromPlain, fromSession } from './conversion.ts';
import { Judge } from './judge.ts';
import { type ReadDocument, readingFunctions } from './reading.ts';
import type { Operation } from './syntax.ts';
import { fromMilliseconds } from './time.ts';
import { Path, type RuleValue } from './values.ts';

const MOST_READS = 2;

/** What rules see of a file. */
export interface StoredFile {
  /** Its path below the bucket. */
  name: string;
  bucket: string;
  /** In bytes. */
  size: number;
  contentType?: string;
  /** What the application adds itself. */
  metadata?: Record<string, string>;
  /** ISO 8601, as the file service answers them. */
  timeCreated: string;
  updated: string;
  md5Hash?: string;
}

export class StorageRules {
  private readonly judge: Judge;

  constructor(
    text: string,
    private readonly readDocument: ReadDocument,
    private readonly now: () => number = Date.now,
  ) {
    this.judge = new Judge(text, 'firebase.storage');
  }

  /**
   * An upload is a `create`, also when it replaces a file, which is then `before`; `update` changes the facts beside
   * a file, and `list` asks for a folder. `before` is the file as it lies there, `after` as it will.
   */
  allows(
    operation: Operation,
    path: string,
    bucket: string,
    session: Session | null,
    before?: StoredFile,
    after?: StoredFile,
  ): boolean {
    const parts = ['b', bucket, 'o', ...path.split('/').filter(part => part !== '')];
    const request = new Map<string, RuleValue>([
      ['auth', fromSession(session)],
      ['method', operation],
      ['path', new Path(parts)],
      ['time', fromMilliseconds(this.now())],
      ['resource', fromFile(after)],
    ]);
    const firestore = readingFunctions(this.readDocument, { left: MOST_READS });
    return this.judge.allows({
      operation,
      path: parts,
      request,
      resource: fromFile(before),
      surroundings: { functions: {}, libraries: { firestore } },
    });
  }
}

function fromFile(file: StoredFile | undefined): RuleValue {
  if (!file) return null;
  const time = (text: string) => fromMilliseconds(Date.parse(text));
  return new Map<string, RuleValue>([
    ['name', file.name],
    ['bucket', file.bucket],
    ['size', BigInt(file.size)],
    ['contentType', file.contentType ?? null],
    ['metadata', fromPlain(file.metadata ?? {})],
    ['timeCreated', time(file.timeCreated)],
    ['updated', time(file.updated)],
    ['md5Hash', file.md5Hash ?? null],
  ]);
}
