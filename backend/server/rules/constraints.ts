/** What a query says of a field without fixing its value, and the comparisons that this proves. */
import type { Comparison } from './syntax.ts';
import { compare, EvaluationError, equal, isNumber, kindOf, type RuleValue, Unfixed } from './values.ts';

export interface Bound {
  operator: Exclude<Comparison, '=='>;
  value: RuleValue;
}

const order = (value: RuleValue) => (isNumber(value) ? 'number' : kindOf(value));

/** Whether every value within the bound compares like this with the given one. */
function proves(bound: Bound, operator: Comparison, value: RuleValue): boolean {
  if (operator === '==') return false;
  // A query with "!=" never finds null.
  if (bound.operator === '!=') return operator === '!=' && (value === null || equal(bound.value, value));
  // A range stays within one type.
  if (order(bound.value) !== order(value)) return operator === '!=';
  const upward = bound.operator === '>' || bound.operator === '>=';
  const distance = upward ? compare(bound.value, value) : compare(value, bound.value);
  if (distance === 0 && operator === bound.operator) return true;
  const beyond = distance > 0 || (distance === 0 && (bound.operator === '>' || bound.operator === '<'));
  return beyond && (operator === '!=' || (operator === '>' || operator === '>=') === upward);
}

/** A field between bounds, or other than some values. These can prove a comparison, but never disprove one. */
export class Bounded extends Unfixed {
  constructor(private readonly bounds: Bound[]) {
    super();
  }
  compareTo(operator: Comparison, value: RuleValue): boolean {
    if (this.bounds.some(bound => proves(bound, operator, value))) return true;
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
