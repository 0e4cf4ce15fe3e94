/** Lets rules read documents, as often as the hosted service does. */
import type { Doc } from '../documents/store.ts';
import type { Argument } from './arguments.ts';
import { fromDocument } from './conversion.ts';
import { EvaluationError, Path, type RuleMap } from './values.ts';

/** Reads a document by its path below /documents/. */
export type ReadDocument = (path: string) => Doc | undefined;

/** The path below /documents/ of a document that rules name from /databases/ on. */
function documentPath(path: Argument): string {
  if (!(path instanceof Path)) throw new EvaluationError('Documents are read by their path');
  const [root, database, documents, ...parts] = path.parts;
  const named = parts.length > 0 && parts.length % 2 === 0 && parts.every(part => part !== '' && !part.includes('/'));
  if (root !== 'databases' || database !== '(default)' || documents !== 'documents' || !named)
    throw new EvaluationError(`No document can be named ${path}`);
  return parts.join('/');
}

/** How many documents one request may still read; asking again for the same one is free. */
export interface Allowance {
  left: number;
  /** What has been read for the whole commit or query of which the request is a part, where a second limit holds. */
  together?: Set<string>;
}

const MOST_READS_TOGETHER = 20;

/** get() and exists() of the language. */
export function readingFunctions(read: ReadDocument, allowance: Allowance) {
  const seen = new Map<string, RuleMap | null>();
  const find = (path: Argument): RuleMap | null => {
    const name = documentPath(path);
    const known = seen.get(name);
    if (known !== undefined) return known;
    const { left, together } = allowance;
    if (left === 0 || (together?.size === MOST_READS_TOGETHER && !together.has(name)))
      throw new EvaluationError('The rules read too many documents');
    allowance.left--;
    together?.add(name);
    const found = fromDocument(read(name));
    seen.set(name, found);
    return found;
  };
  return {
    exists: (path: Argument): boolean => find(path) !== null,
    get(path: Argument): RuleMap {
      const found = find(path);
      if (!found) throw new EvaluationError(`No document ${path}`);
      return found;
    },
  };
}
