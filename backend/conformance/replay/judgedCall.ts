import type { Write } from '../../server/documents/commit.ts';
import type { Doc } from '../../server/documents/store.ts';
import type { StructuredQuery } from '../../server/documents/structuredQuery.ts';
import type { Session } from '../../server/session.ts';

export type Request =
  | { kind: 'get'; path: string }
  | { kind: 'query'; collection: string; query: StructuredQuery }
  | { kind: 'commit'; writes: Write[] };

/** One request that our server judged during a test, with everything needed to ask another server the same. */
export interface JudgedCall {
  test: string;
  session: Session | null;
  request: Request;
  /** The whole database before the request. */
  documents: Pick<Doc, 'name' | 'fields'>[];
  /** By the test's clock, in milliseconds. */
  time: number;
  isAllowed: boolean;
  /** The most that one document of the request spent. */
  expressions: number;
}
