/** One rules file, ready to be asked. */
import { Evaluation, Scope, type Surroundings } from './evaluate.ts';
import { allows, type Segment } from './matching.ts';
import { parseRules } from './parser.ts';
import type { Match, Operation } from './syntax.ts';
import type { RuleValue } from './values.ts';

export interface Question {
  operation: Operation;
  path: Segment[];
  /** `request` and `resource`, as the lines of the file name them. */
  request: ReadonlyMap<string, RuleValue>;
  resource: RuleValue;
  surroundings: Surroundings;
}

/**
 * Parses once, when it is built, and keeps the root block alone. Each question then gets a scope
 * and an Evaluation of its own.
 */
export class Judge {
  private readonly root: Match;

  constructor(text: string, service: string) {
    const file = parseRules(text);
    // A file that begins with service cloud.firestore can't become a judge for firebase.storage.
    if (file.service !== service) throw new Error(`Access rules for ${service} expected, found ${file.service}`);
    this.root = file.root;
  }

  allows({ operation, path, request, resource, surroundings }: Question): boolean {
    // Each name leads to a function, the same shape that matching.ts gives to the variables of a
    // path.
    const names = new Map([
      ['request', () => request],
      ['resource', () => resource],
    ]);
    return allows(this.root, operation, path, new Scope(names, new Map()), new Evaluation(surroundings));
  }
}
