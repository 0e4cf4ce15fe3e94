/** What a query says of a field without fixing its value, and the questions that this settles. */
import type { Comparison } from './syntax.ts';
import { compare, EvaluationError, equal, isNumber, kindOf, type RuleValue, Unfixed } from './values.ts';

export interface Bound {
  operator: Exclude<Comparison, '=='>;
  value: RuleValue;
}

const order = (value: RuleValue) => (isNumber(value) ? 'number' : kindOf(value));

/** What the bound says of every value within it; undefined when it leaves the question open. */
function implied(bound: Bound, operator: Comparison, value: RuleValue): boolean | undefined {
  // The answer when no value within the bound equals the asked one.
  const apart = operator === '==' ? false : operator === '!=' ? true : undefined;
  // A query with "!=" never finds null.
  if (bound.operator === '!=') return value === null || equal(bound.value, value) ? apart : undefined;
  // A range stays within one type.
  if (order(bound.value) !== order(value)) return apart;
  const upward = bound.operator === '>' || bound.operator === '>=';
  const position = upward ? compare(value, bound.value) : compare(bound.value, value);
  const inclusive = bound.operator === '>=' || bound.operator === '<=';
  if (position < 0 || (position === 0 && !inclusive)) {
    return apart ?? (operator === '>' || operator === '>=') === upward;
  }
  if (position === 0 && operator === bound.operator) return true;
  if (position === 0 && operator === (upward ? '<' : '>')) return false;
  return undefined;
}

/** A field between bounds, or other than some values. */
export class Bounded extends Unfixed {
  constructor(private readonly bounds: Bound[]) {
    super();
  }
  compareTo(operator: Comparison, value: RuleValue): boolean {
    for (const bound of this.bounds) {
      const answer = implied(bound, operator, value);
      if (answer !== undefined) return answer;
    }
    throw new EvaluationError('The query leaves this open');
  }
}

/** A list that holds a certain item. */
export class Holding extends Unfixed {
  constructor(private readonly item: RuleValue) {
    super();
  }
  has(value: RuleValue): boolean {
    if (equal(this.item, value)) return true;
    throw new EvaluationError('The query leaves this open');
  }
  hasAny(values: RuleValue[]): boolean {
    if (values.some(value => equal(this.item, value))) return true;
    throw new EvaluationError('The query leaves this open');
  }
}
