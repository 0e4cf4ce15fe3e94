/** What a client may do: by the access rules, by the indexes that exist, and by the faults that a test has set. */
import type { Guard } from '../documents/commit.ts';
import type { Indexes } from '../documents/indexes.ts';
import { checkDocumentName, pathOf, rootOf } from '../documents/names.ts';
import type { Doc } from '../documents/store.ts';
import type { StructuredQuery } from '../documents/structuredQuery.ts';
import { RequestError } from '../http.ts';
import type { Rules } from '../rules/contract.ts';
import type { Session } from '../session.ts';

/** Lets tests refuse a query or fail a chosen write; the answer is the status to fail with. */
export interface Faults {
  query?: (collection: string) => string | undefined;
  write?: (path: string) => string | undefined;
  /** Hears of every read, query and write that the rules or the indexes refuse. */
  onRefusal?: (request: string, reason: RequestError, uid?: string) => void;
}

function failWith(status: string | undefined): void {
  if (status) throw new RequestError(status, 'A test asked for this failure');
}
function demand(allowed: boolean): void {
  if (!allowed) throw new RequestError('PERMISSION_DENIED', 'Missing or insufficient permissions.');
}

/** Its path, or its name alone when all collections of that name are asked for. */
const collectionOf = (parent: string, { from: { collectionId = '', allDescendants } }: StructuredQuery): string =>
  allDescendants ? collectionId : pathOf(`${parent}/${collectionId}`);

export class Access {
  constructor(
    private readonly rules: Rules | undefined,
    private readonly indexes: Indexes | undefined,
    private readonly faults: Faults,
  ) {}

  private reportRefusal(session: Session | null, request: string, check: () => void): void {
    try {
      check();
    } catch (error) {
      if (error instanceof RequestError) this.faults.onRefusal?.(request, error, session?.uid);
      throw error;
    }
  }

  checkRead(session: Session | null, name: string, document: Doc | undefined): void {
    checkDocumentName(name);
    const path = pathOf(name);
    this.reportRefusal(session, `get ${path}`, () => {
      if (this.rules) demand(this.rules.document('get', path, session, document));
    });
  }

  checkQuery(session: Session | null, parent: string, query: StructuredQuery): void {
    const collection = collectionOf(parent, query);
    this.reportRefusal(session, `list ${collection}`, () => {
      failWith(this.faults.query?.(collection));
      this.checkRightTo(session, parent, query);
      this.indexes?.check(query);
    });
  }

  checkRightTo(session: Session | null, parent: string, query: StructuredQuery): void {
    if (!this.rules) return;
    // Rules match collections by name, so a query across all collections is refused.
    demand(query.from.collectionId !== undefined);
    demand(this.rules.query(collectionOf(parent, query), session, query, query.from.allDescendants));
  }

  guardFor(session: Session | null): Guard {
    return ({ operation, name, before, after, time, later, consulted }) => {
      const path = pathOf(name);
      this.reportRefusal(session, `${operation} ${path}`, () => {
        failWith(this.faults.write?.(path));
        if (!this.rules) return;
        const laterAt = (other: string) => later(`${rootOf(name)}/${other}`);
        demand(this.rules.document(operation, path, session, before, after, laterAt, time, consulted));
      });
    };
  }
}
