/** Enforces the access rules of documents, from the very file that is deployed to the hosted service. */
import type { Doc } from '../documents/store.ts';
import { disjuncts, type StructuredQuery } from '../documents/structuredQuery.ts';
import type { Session } from '../session.ts';
import type { Op, Rules } from './contract.ts';
import { fromDocument, fromSession } from './conversion.ts';
import { Judge, type Question } from './judge.ts';
import { ANYWHERE, type Segment } from './matching.ts';
import { pathIn, promiseOf } from './queryPromise.ts';
import { type ReadDocument, readingFunctions } from './reading.ts';
import { fromMilliseconds } from './time.ts';
import { Path, type RuleValue, Unfixed } from './values.ts';

/**
 * How many reads an allowance starts with.
 */
const MOST_READS = 10;
/**
 * Put before each path, since rules match from "databases" on; the paths given to this class start
 * below "documents".
 */
const ROOT = ['databases', '(default)', 'documents'];

/**
 * The rules are handed to one judge at construction, and each document or query then becomes a
 * question for it. What a question may read is set up anew each time, so no allowance carries over
 * to the next.
 */
export class DocumentRules implements Rules {
  private readonly judge: Judge;

  constructor(
    readonly text: string,
    private readonly read: ReadDocument,
    readonly now: () => number = Date.now,
  ) {
    this.judge = new Judge(text, 'cloud.firestore');
  }

  /**
   * The extra entries come last because a later entry of a Map replaces an earlier one with the
   * same key. That is how a commit's own time takes the place of the clock's.
   */
  private request(session: Session | null, operation: string, path: string, more: [string, RuleValue][]) {
    return new Map<string, RuleValue>([
      ['auth', fromSession(session)],
      ['method', operation],
      ['path', new Path([...ROOT, ...path.split('/')])],
      ['time', fromMilliseconds(this.now())],
      ...more,
    ]);
  }

  private surroundings(later: ReadDocument, together?: Set<string>): Question['surroundings'] {
    // Both pairs of functions share this one object, so reads of the state before and after a
    // commit draw on the same allowance. Two objects would double it.
    const allowance = { left: MOST_READS, together };
    const before = readingFunctions(this.read, allowance);
    const after = readingFunctions(later, allowance);
    return {
      functions: { get: before.get, exists: before.exists, getAfter: after.get, existsAfter: after.exists },
      libraries: {},
    };
  }

  document(
    operation: Op,
    path: string,
    session: Session | null,
    before: Doc | undefined,
    after?: Doc,
    later: ReadDocument = this.read,
    time?: number,
    consulted?: Set<string>,
  ): boolean {
    // A read has no request.resource at all, whereas a deletion, which leaves no document after
    // it, has one that is null.
    const written: [string, RuleValue][] = operation === 'get' ? [] : [['resource', fromDocument(after)]];
    if (time !== undefined) written.push(['time', fromMilliseconds(time)]);
    return this.judge.allows({
      operation,
      path: [...ROOT, ...path.split('/')],
      request: this.request(session, operation, path, written),
      resource: fromDocument(before),
      surroundings: this.surroundings(later, consulted),
    });
  }

  /**
   * Each alternative of the query is a question of its own, with its own allowance of reads, and
   * the first refusal ends the check. The set of consulted documents is shared by them all.
   */
  query(
    collection: string,
    session: Session | null,
    query: StructuredQuery,
    group = false,
    consulted = new Set<string>(),
  ): boolean {
    // A missing limit is shown to the rules as null, so a rule that demands a limit has to reckon
    // with that.
    const size = new Map([
      ['limit', query.limit === undefined ? null : BigInt(query.limit)],
      ['offset', BigInt(query.offset)],
    ]);
    // For a plain collection, "users/ann/posts" gives three segments; for a group, the name may
    // follow any parents.
    const parents: Segment[] = group ? [ANYWHERE, collection] : collection.split('/');
    // With an OR query, the caller must be allowed each alternative.
    return disjuncts(query.where).every(conditions => {
      // Conditions that name a document turn the question into one about that document, with its
      // real path and data. Otherwise the last segment and the fields are known only as far as the
      // query fixes them, and a condition that needs more fails instead of being guessed.
      const named = pathIn(conditions);
      const path: Segment[] = named ? named.split('/') : [...parents, new Unfixed()];
      return this.judge.allows({
        operation: 'list',
        path: [...ROOT, ...path],
        request: this.request(session, 'list', named ?? collection, [['query', size]]),
        // Of a missing document, a list rule can't even tell that it is missing.
        resource: named
          ? (fromDocument(this.read(named)) ?? new Unfixed())
          : new Map([['data', promiseOf(conditions)]]),
        surroundings: this.surroundings(this.read, consulted),
      });
    });
  }
}
