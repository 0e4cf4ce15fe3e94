/** Counts the documents that are read, as the hosted service charges them. */
import type { StructuredQuery } from '../documents/structuredQuery.ts';
import type { Session } from '../session.ts';

export interface Reads {
  count: number;
  /** The collection's path, or its name alone when all collections of that name are asked for. */
  collection: string;
  /** Undefined for documents that were asked for by name. */
  query?: StructuredQuery;
  /** Undefined for a guest. */
  uid?: string;
  /** The access rules read them, not the client. */
  isByRules?: true;
}

export class Meter {
  /** Set by whoever wants to know. */
  onReads?: (reads: Reads) => void;

  add(session: Session | null, reads: Omit<Reads, 'uid'>): void {
    if (reads.count > 0) this.onReads?.({ ...reads, uid: session?.uid });
  }
}

/** What finds nothing is charged as one document, and what is skipped as if it had been found. */
export const chargeOf = (found: number, { offset }: Pick<StructuredQuery, 'offset'>): number =>
  Math.max(1, found + offset);

const ENTRIES_PER_READ = 1000;

/** Counts and sums look at index entries, which are cheaper. */
export const chargeOfCount = (entries: number): number => Math.max(1, Math.ceil(entries / ENTRIES_PER_READ));
