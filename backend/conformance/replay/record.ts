/** Loaded by jest before each test file of a replay: writes down every request that the deployed rules judge. */
import { appendFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { documentRules } from '../../rules/join.ts';
import { Documents } from '../../server/documents/store.ts';
import { Evaluation } from '../../server/rules/evaluate.ts';
import { DocumentRules } from '../../server/rules/index.ts';
import type { Session } from '../../server/session.ts';
import type { JudgedCall, Request } from './judgedCall.ts';

const FILE = join(process.env.REPLAY_FOLDER ?? '', `${process.pid}.jsonl`);
const DEPLOYED = documentRules();

/** The database of the server under test: the one that was used last. */
let database: Documents | undefined;
let expressions = 0;
/** The rules judge a commit document by document; the last verdict is that of the commit. */
let lastVerdict: Verdict | undefined;

interface Verdict {
  rules: DocumentRules;
  session: Session | null;
  isAllowed: boolean;
}

const snapshot = () =>
  (database?.find('projects', { from: { allDescendants: true }, orderBy: [], offset: 0 }) ?? []).map(
    ({ name, fields }) => ({
      name,
      fields,
    }),
  );

function note(request: Request, { rules, session, isAllowed }: Verdict, documents = snapshot()): void {
  const { testPath = '', currentTestName = '' } = expect.getState();
  const test = `${relative(process.cwd(), testPath)} › ${currentTestName}`;
  const call: JudgedCall = { test, session, request, documents, time: rules.now(), isAllowed, expressions };
  if (rules.text === DEPLOYED) appendFileSync(FILE, `${JSON.stringify(call)}\n`);
  expressions = 0;
}

const { holds } = Evaluation.prototype;
Evaluation.prototype.holds = function (...args) {
  try {
    return holds.apply(this, args);
  } finally {
    expressions = Math.max(expressions, this.spent);
  }
};

const { document, query } = DocumentRules.prototype;
DocumentRules.prototype.document = function (...args) {
  const [operation, path, session] = args;
  const verdict = { rules: this, session, isAllowed: document.apply(this, args) };
  if (operation === 'get') note({ kind: 'get', path }, verdict);
  else lastVerdict = verdict;
  return verdict.isAllowed;
};
DocumentRules.prototype.query = function (...args) {
  const [collection, session, asked] = args;
  const isAllowed = query.apply(this, args);
  note({ kind: 'query', collection, query: asked }, { rules: this, session, isAllowed });
  return isAllowed;
};

const { commit } = Documents.prototype;
Documents.prototype.commit = function (writes, guard) {
  database = this;
  if (!guard) return commit.call(this, writes);
  const before = snapshot();
  lastVerdict = undefined;
  // Listeners are judged again before a commit returns, so the commit's own cost is kept apart from theirs.
  let cost = 0;
  const end = (hasSucceeded: boolean) => {
    expressions = cost;
    // A commit that failed for another reason, such as a lost race, may not have been judged to its end.
    if (lastVerdict?.isAllowed === hasSucceeded) note({ kind: 'commit', writes }, lastVerdict, before);
    expressions = 0;
  };
  try {
    const result = commit.call(this, writes, attempt => {
      guard(attempt);
      cost = Math.max(cost, expressions);
      expressions = 0;
    });
    end(true);
    return result;
  } catch (error) {
    end(false);
    throw error;
  }
};
