/** The plain calls, which transactions, counts and one-time queries use. */
import { expectList, expectObject } from '../documents/expect.ts';
import { checkDocumentName, checkParent, parentOf, pathOf } from '../documents/names.ts';
import type { Doc, Documents } from '../documents/store.ts';
import type { StructuredQuery } from '../documents/structuredQuery.ts';
import { RequestError } from '../http.ts';
import type { JsonObject } from '../json.ts';
import type { Session } from '../session.ts';
import { type Access, collectionOf } from './access.ts';
import { aggregateAll, readAggregations } from './aggregation.ts';
import { chargeOf, chargeOfCount, type Meter } from './meter.ts';
import { readQuery } from './readQuery.ts';
import { readWrites } from './readWrites.ts';

/**
 * Answers one call by its method name, with the access check ahead of the result. Commits hand a
 * guard to the document store, which gets the session's rights that way; reads and queries are
 * checked here and then charged to the meter. Both kinds of query share `find` and differ in how
 * they are charged and in what becomes of the documents. A refusal is thrown and ends the whole
 * call, so no partial answer is returned.
 */
export class Calls {
  constructor(
    private readonly documents: Documents,
    private readonly access: Access,
    private readonly meter: Meter,
  ) {}

  answer(method: string, parent: string, body: JsonObject, session: Session | null): unknown {
    // Taken once, so that all entries of one answer carry the same time.
    const readTime = this.documents.now();
    switch (method) {
      case 'commit':
        return this.documents.commit(readWrites(body.writes), this.access.guardFor(session));
      case 'batchGet': {
        // Checks all names before the first document is read or charged.
        const names = expectList(body.documents, 'list of documents').map(checkDocumentName);
        // A name that is asked for twice is read, charged and answered once.
        return [...new Set(names)].map(name => {
          const found = this.documents.get(name);
          // The lookup comes first because the rules are given the document, or undefined for a
          // missing one. The charge comes after, so a refused document isn't charged as a read.
          this.access.checkRead(session, name, found);
          this.meter.add(session, { count: 1, collection: parentOf(pathOf(name)) });
          return found ? { found, readTime } : { missing: name, readTime };
        });
      }
      case 'runQuery': {
        const found = this.find(parent, body.structuredQuery, session, chargeOf);
        // The last entry holds only the time, so a query without results still has an answer.
        return [...found.map(document => ({ document, readTime })), { readTime }];
      }
      case 'runAggregationQuery': {
        const query = expectObject(body.structuredAggregationQuery, 'query');
        // Read ahead of the query, so a malformed list fails before anything is searched or
        // charged.
        const aggregations = readAggregations(query.aggregations);
        const aggregateFields = aggregateAll(
          this.find(parent, query.structuredQuery, session, chargeOfCount),
          aggregations,
        );
        return [{ result: { aggregateFields }, readTime }];
      }
      default:
        throw new RequestError('UNIMPLEMENTED', `Unknown method ${method}`);
    }
  }

  /**
   * The order matters: the query is parsed and its parent checked before the rules judge them, and
   * only an allowed query reaches the documents. The charge needs the number found and so comes
   * last; `charge` lets counts be priced differently from documents.
   */
  private find(
    parent: string,
    structuredQuery: unknown,
    session: Session | null,
    charge: (found: number, query: StructuredQuery) => number,
  ): Doc[] {
    const query = readQuery(structuredQuery);
    checkParent(parent);
    this.access.checkQuery(session, parent, query);
    const found = this.documents.query(parent, query);
    this.meter.add(session, { count: charge(found.length, query), collection: collectionOf(parent, query), query });
    return found;
  }
}
