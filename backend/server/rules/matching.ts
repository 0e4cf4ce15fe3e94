/** Finds the blocks of a rules file that stand for a path, and whether one of them allows the operation. */
import { type Evaluation, Scope, type Variable } from './evaluate.ts';
import type { Allow, Match, Operation, Pattern } from './syntax.ts';
import { Path, type RuleValue, Unfixed } from './values.ts';

/** Stands in the path of a query across collections for whatever leads to them. */
export const ANYWHERE = Symbol('any number of parts');
/** A part of the path that is asked for; a query leaves the document's id open. */
export type Segment = string | Unfixed | typeof ANYWHERE;

interface Fit {
  variables: Map<string, Variable>;
  rest: Segment[];
}

const isText = (segment: Segment): segment is string => typeof segment === 'string';

/** What a pattern's variable holds; undefined when the pattern can't stand for these segments. */
function captured(pattern: Pattern, taken: Segment[]): RuleValue | undefined {
  if (pattern.kind === 'many') return taken.every(isText) ? new Path(taken) : new Unfixed();
  const [segment] = taken;
  if (segment === undefined || segment === ANYWHERE) return undefined;
  return pattern.kind === 'one' || pattern.name === segment ? segment : undefined;
}

/** Every way in which the patterns can stand for the beginning of the path. */
function* fits(patterns: Pattern[], segments: Segment[]): Generator<Fit> {
  const [pattern, ...others] = patterns;
  if (!pattern) {
    yield { variables: new Map(), rest: segments };
    return;
  }
  const [fewest, most] = pattern.kind === 'many' ? [0, segments.length] : [1, 1];
  for (let count = fewest; count <= most; count++) {
    const value = captured(pattern, segments.slice(0, count));
    if (value === undefined) continue;
    for (const { variables, rest } of fits(others, segments.slice(count))) {
      if (pattern.kind !== 'name') variables.set(pattern.variable, () => value);
      yield { variables, rest };
    }
  }
}

export function allows(
  block: Match,
  operation: Operation,
  segments: Segment[],
  surrounding: Scope,
  evaluation: Evaluation,
): boolean {
  const granted = ({ operations, condition }: Allow, scope: Scope): boolean => {
    if (!operations.includes(operation)) return false;
    try {
      return !condition || evaluation.holds(condition, scope);
    } catch {
      return false; // an error refuses this line only; another one may still allow
    }
  };
  for (const { variables, rest } of fits(block.path, segments)) {
    const scope = new Scope(variables, block.functions, surrounding);
    if (rest.length === 0 && block.allows.some(line => granted(line, scope))) return true;
    if (block.matches.some(inner => allows(inner, operation, rest, scope, evaluation))) return true;
  }
  return false;
}
