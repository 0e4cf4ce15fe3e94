/** What a client may do: by the access rules, by the indexes that exist, and by the faults that a test has set. */
import type { Guard } from '../documents/commit.ts';
import type { Indexes } from '../documents/indexes.ts';
import { checkDocumentName, parentOf, pathOf, rootOf } from '../documents/names.ts';
import type { Doc } from '../documents/store.ts';
import type { StructuredQuery } from '../documents/structuredQuery.ts';
import { RequestError } from '../http.ts';
import type { Rules } from '../rules/contract.ts';
import type { Session } from '../session.ts';
import type { Meter } from './meter.ts';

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
export const collectionOf = (
  parent: string,
  { from: { collectionId = '', allDescendants } }: StructuredQuery,
): string => (allDescendants ? collectionId : pathOf(`${parent}/${collectionId}`));

export class Access {
  constructor(
    private readonly rules: Rules | undefined,
    private readonly indexes: Indexes | undefined,
    private readonly faults: Faults,
    private readonly meter: Meter,
  ) {}

  /** What the rules read for one request is charged too, each document once. */
  private countConsulted(session: Session | null, collection: string, consulted: Set<string>, before = 0): void {
    this.meter.add(session, { count: consulted.size - before, collection, isByRules: true });
  }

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
    const consulted = new Set<string>();
    this.reportRefusal(session, `get ${path}`, () => {
      if (this.rules)
        demand(this.rules.document('get', path, session, document, undefined, undefined, undefined, consulted));
    });
    this.countConsulted(session, parentOf(path), consulted);
  }

  checkQuery(session: Session | null, parent: string, query: StructuredQuery): void {
    const collection = collectionOf(parent, query);
    this.reportRefusal(session, `list ${collection}`, () => {
      failWith(this.faults.query?.(collection));
      const consulted = new Set<string>();
      this.checkRightTo(session, parent, query, consulted);
      this.countConsulted(session, collection, consulted);
      this.indexes?.check(query);
    });
  }

  checkRightTo(session: Session | null, parent: string, query: StructuredQuery, consulted?: Set<string>): void {
    if (!this.rules) return;
    // Rules match collections by name, so a query across all collections is refused.
    demand(query.from.collectionId !== undefined);
    demand(this.rules.query(collectionOf(parent, query), session, query, query.from.allDescendants, consulted));
  }

  guardFor(session: Session | null): Guard {
    return ({ operation, name, before, after, time, later, consulted }) => {
      const path = pathOf(name);
      this.reportRefusal(session, `${operation} ${path}`, () => {
        failWith(this.faults.write?.(path));
        if (!this.rules) return;
        const sizeBefore = consulted.size;
        const laterAt = (other: string) => later(`${rootOf(name)}/${other}`);
        demand(this.rules.document(operation, path, session, before, after, laterAt, time, consulted));
        this.countConsulted(session, parentOf(path), consulted, sizeBefore);
      });
    };
  }
}
