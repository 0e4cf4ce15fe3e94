/** What the document server asks of the access rules. Paths lie below /documents/. */
import type { Doc } from '../documents/store.ts';
import type { StructuredQuery } from '../documents/structuredQuery.ts';
import type { Session } from '../session.ts';

export type Op = 'get' | 'create' | 'update' | 'delete';

export interface Rules {
  /**
   * `later` reads a document as it will be once the whole commit is done. `time`, in milliseconds, is that of a commit
   * and of its server timestamps. `consulted` gathers what the rules read for all of its documents.
   */
  document(
    op: Op,
    path: string,
    session: Session | null,
    before: Doc | undefined,
    after?: Doc,
    later?: (path: string) => Doc | undefined,
    time?: number,
    consulted?: Set<string>,
  ): boolean;
  /**
   * Judges the query itself, not what it finds; only documents that it names are looked at. With `group`, `collection` is
   * a name found at any depth.
   */
  query(
    collection: string,
    session: Session | null,
    query: StructuredQuery,
    group?: boolean,
    consulted?: Set<string>,
  ): boolean;
}
