/** Works out an expression of the rules. */
import { named } from './arguments.ts';
import { functions, libraries, type RuleFunctions } from './functions.ts';
import { callMethod } from './methods.ts';
import { calculate, compareValues, isAmong, member, negate, slice } from './operators.ts';
import type { Expression, RuleFunction } from './syntax.ts';
import { EvaluationError, isNumber, kindOf, Path, type RuleValue } from './values.ts';

// The hosted service gives up at the same points.
const MOST_EXPRESSIONS = 1000;
const DEEPEST_CALL = 20;

export type Variable = () => RuleValue;

/** A value that is worked out when it is first needed, as one that nothing needs may well be an error. */
function lazily(work: Variable): Variable {
  let outcome: { value: RuleValue } | { error: unknown } | undefined;
  return () => {
    if (!outcome) {
      try {
        outcome = { value: work() };
      } catch (error) {
        outcome = { error };
      }
    }
    if ('error' in outcome) throw outcome.error;
    return outcome.value;
  };
}

/** The names that a block of the file, or a function in its run, adds to those around it. */
export class Scope {
  constructor(
    private readonly variables: ReadonlyMap<string, Variable>,
    private readonly functions: ReadonlyMap<string, RuleFunction>,
    private readonly outer?: Scope,
    readonly depth: number = outer?.depth ?? 0,
  ) {}

  variable(name: string): Variable | undefined {
    return this.variables.get(name) ?? this.outer?.variable(name);
  }
  /** A function sees the names of the block that holds it, not those of its caller. */
  function(name: string): { declared: RuleFunction; home: Scope } | undefined {
    const declared = this.functions.get(name);
    return declared ? { declared, home: this } : this.outer?.function(name);
  }
}

/** What the service around the rules adds to the language, such as reading a document. */
export interface Surroundings {
  functions: RuleFunctions;
  libraries: Record<string, RuleFunctions>;
}

/** One request's run through the rules. */
export class Evaluation {
  private expressions = 0;
  private readonly functions: RuleFunctions;
  private readonly libraries: Record<string, RuleFunctions>;

  constructor(surroundings: Surroundings) {
    this.functions = { ...functions, ...surroundings.functions };
    this.libraries = { ...libraries, ...surroundings.libraries };
  }

  holds(expression: Expression, scope: Scope): boolean {
    const value = this.evaluate(expression, scope);
    if (typeof value !== 'boolean') throw new EvaluationError(`Expected bool, received ${kindOf(value)}`);
    return value;
  }

  private evaluate(expression: Expression, scope: Scope): RuleValue {
    if (++this.expressions > MOST_EXPRESSIONS) throw new EvaluationError('Too many expressions');
    const value = (part: Expression) => this.evaluate(part, scope);
    switch (expression.kind) {
      case 'literal':
        return expression.value;
      case 'name': {
        const variable = scope.variable(expression.name);
        if (!variable) throw new EvaluationError(`Unknown name ${expression.name}`);
        return variable();
      }
      case 'list':
        return expression.items.map(value);
      case 'map':
        return new Map(expression.entries.map(entry => [this.text(entry.key, scope), value(entry.value)]));
      case 'path':
        return new Path(expression.parts.flatMap(part => pathParts(value(part))));
      case 'not':
        return !this.holds(expression.of, scope);
      case 'negative':
        return negate(value(expression.of));
      case 'logic':
        this.expressions++; // the hosted service counts these twice
        return this.decide(expression.decisive, expression.sides, scope);
      case 'comparison':
        return compareValues(expression.operator, value(expression.left), value(expression.right));
      case 'arithmetic':
        return calculate(expression.operator, value(expression.left), value(expression.right));
      case 'in':
        return isAmong(this.known(expression.item, scope), value(expression.among));
      case 'is':
        return isOfType(value(expression.of), expression.type);
      case 'choice':
        return value(this.holds(expression.condition, scope) ? expression.yes : expression.no);
      case 'member':
        return member(value(expression.of), expression.name);
      case 'position':
        return member(value(expression.of), value(expression.key));
      case 'slice':
        return slice(value(expression.of), value(expression.from), value(expression.to));
      case 'call':
        return this.call(expression.name, expression.args, scope);
      case 'method':
        return this.method(expression, scope);
    }
  }

  private known(expression: Expression, scope: Scope): RuleValue {
    const value = this.evaluate(expression, scope);
    kindOf(value); // refuses what a query leaves open
    return value;
  }

  private text(expression: Expression, scope: Scope): string {
    const value = this.evaluate(expression, scope);
    if (typeof value !== 'string') throw new EvaluationError(`Expected string, received ${kindOf(value)}`);
    return value;
  }

  /** An error on one side is forgiven when the other side decides. */
  private decide(decisive: boolean, [first, second]: [Expression, Expression], scope: Scope): boolean {
    let failure: { error: unknown } | undefined;
    try {
      if (this.holds(first, scope) === decisive) return decisive;
    } catch (error) {
      failure = { error };
    }
    const answer = this.holds(second, scope);
    if (failure && answer !== decisive) throw failure.error;
    return answer;
  }

  private call(name: string, args: Expression[], scope: Scope): RuleValue {
    const found = scope.function(name);
    if (!found) return this.callBuiltIn(this.functions, name, args, scope);
    const { declared, home } = found;
    if (args.length !== declared.parameters.length) throw new EvaluationError(`Wrong number of arguments for ${name}`);
    if (scope.depth > DEEPEST_CALL) throw new EvaluationError('Functions call each other too deeply');
    const variables = new Map<string, Variable>();
    const inner = new Scope(variables, new Map(), home, scope.depth + 1);
    const bind = (variable: string, value: Expression, within: Scope) =>
      variables.set(
        variable,
        lazily(() => this.evaluate(value, within)),
      );
    args.forEach((arg, index) => {
      const parameter = declared.parameters[index];
      if (parameter) bind(parameter, arg, scope);
    });
    for (const binding of declared.bindings) bind(binding.name, binding.value, inner);
    return this.evaluate(declared.result, inner);
  }

  private method({ of, name, args }: Extract<Expression, { kind: 'method' }>, scope: Scope): RuleValue {
    const library = of.kind === 'name' && !scope.variable(of.name) ? named(this.libraries, of.name) : undefined;
    if (library) return this.callBuiltIn(library, name, args, scope);
    const value = this.evaluate(of, scope);
    return callMethod(
      value,
      name,
      args.map(arg => this.known(arg, scope)),
    );
  }

  private callBuiltIn(from: RuleFunctions, name: string, args: Expression[], scope: Scope): RuleValue {
    const builtIn = named(from, name);
    if (!builtIn) throw new EvaluationError(`Unknown function ${name}`);
    return builtIn(...args.map(arg => this.known(arg, scope)));
  }
}

function pathParts(value: RuleValue): string[] {
  if (value instanceof Path) return value.parts;
  if (typeof value !== 'string') throw new EvaluationError(`Expected a part of a path, received ${kindOf(value)}`);
  return [value];
}

/** Sets answer to no type name, in the hosted service either. */
const isOfType = (value: RuleValue, type: string): boolean =>
  type === 'number' ? isNumber(value) : kindOf(value) === type && type !== 'set';
