/** Evaluates an expression of the rules. */
import { named } from './arguments.ts';
import { functions, libraries, type RuleFunctions } from './functions.ts';
import { callMethod } from './methods.ts';
import { calculate, compareValues, isAmong, member, negate, slice } from './operators.ts';
import type { Expression, RuleFunction } from './syntax.ts';
import { EvaluationError, isNumber, kindOf, Path, type RuleValue } from './values.ts';

// The hosted service has the same limits, and counts the same way.
const MOST_EXPRESSIONS = 1000;
const DEEPEST_CALL = 20;

export type Variable = () => RuleValue;

/** Evaluates eagerly, but throws an error only when the value is used, which may be never. */
function settled<Value>(work: () => Value): () => Value {
  try {
    const value = work();
    return () => value;
  } catch (error) {
    return () => {
      throw error;
    };
  }
}

/** The names that a block or a function call adds to the enclosing scope. */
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

/** A first side that didn't decide: it may have failed. */
type Side = { error?: unknown };

/** One request's run through the rules. */
export class Evaluation {
  private expressions = 0;
  /**
   * In the hosted service, a list or a path that fails before its last part leaves its error behind. That is taken for
   * the first side of the `&&` or `||` that is waiting, whose real first side is then taken for that of the next one.
   */
  private readonly strays: Side[] = [];
  private readonly functions: RuleFunctions;
  private readonly libraries: Record<string, RuleFunctions>;

  constructor(surroundings: Surroundings) {
    this.functions = { ...functions, ...surroundings.functions };
    this.libraries = { ...libraries, ...surroundings.libraries };
  }

  /** How many expressions the request has cost so far. */
  get spent(): number {
    return this.expressions;
  }

  holds(expression: Expression, scope: Scope): boolean {
    const value = this.evaluate(expression, scope);
    if (typeof value !== 'boolean') throw new EvaluationError(`Expected bool, received ${kindOf(value)}`);
    return value;
  }

  private count(expressions: number): void {
    this.expressions += expressions;
    if (this.expressions > MOST_EXPRESSIONS) throw new EvaluationError('Too many expressions');
  }

  /** Operands after a failing one are still evaluated, and counted. */
  private operands<Parts extends Expression[]>(parts: Parts, scope: Scope): { [Index in keyof Parts]: RuleValue };
  private operands(parts: Expression[], scope: Scope): RuleValue[] {
    return parts.map(part => settled(() => this.evaluate(part, scope))).map(outcome => outcome());
  }

  private items(parts: Expression[], scope: Scope): RuleValue[] {
    const outcomes = parts.map(part => settled(() => this.evaluate(part, scope)));
    return outcomes.map((outcome, index) => {
      try {
        return outcome();
      } catch (error) {
        if (index < parts.length - 1) this.strays.push({ error });
        throw error;
      }
    });
  }

  private evaluate(expression: Expression, scope: Scope): RuleValue {
    this.count(1);
    const value = (part: Expression) => this.evaluate(part, scope);
    const values = <const Parts extends Expression[]>(...parts: Parts) => this.operands(parts, scope);
    switch (expression.kind) {
      case 'literal':
        return expression.value;
      case 'name': {
        const variable = scope.variable(expression.name);
        if (!variable) throw new EvaluationError(`Unknown name ${expression.name}`);
        return variable();
      }
      case 'list':
        return this.items(expression.items, scope);
      case 'map':
        return new Map(expression.entries.map(entry => [this.text(entry.key, scope), value(entry.value)]));
      case 'path':
        return new Path(this.items(expression.parts, scope).flatMap(pathParts));
      case 'not':
        return !this.holds(expression.of, scope);
      case 'negative':
        return negate(value(expression.of));
      case 'logic':
        return this.decide(expression.decisive, expression.sides, scope);
      case 'comparison':
        return compareValues(expression.operator, ...values(expression.left, expression.right));
      case 'arithmetic':
        return calculate(expression.operator, ...values(expression.left, expression.right));
      case 'in': {
        const [item, among] = values(expression.item, expression.among);
        return isAmong(known(item), among);
      }
      case 'is':
        return isOfType(value(expression.of), expression.type);
      case 'choice': {
        this.count(1);
        if (this.holds(expression.condition, scope)) return value(expression.yes);
        this.count(2);
        return value(expression.no);
      }
      case 'member':
        return member(value(expression.of), expression.name);
      case 'position':
        return member(...values(expression.of, expression.key));
      case 'slice':
        return slice(...values(expression.of, expression.from, expression.to));
      case 'call':
        return this.call(expression.name, expression.args, scope);
      case 'method':
        return this.method(expression, scope);
    }
  }

  private text(expression: Expression, scope: Scope): string {
    const value = this.evaluate(expression, scope);
    if (typeof value !== 'string') throw new EvaluationError(`Expected string, received ${kindOf(value)}`);
    return value;
  }

  /** An error on one side is forgiven when the other side decides. */
  private decide(decisive: boolean, [first, second]: [Expression, Expression], scope: Scope): boolean {
    let side: Side = {};
    try {
      if (this.holds(first, scope) === decisive) return decisive;
    } catch (error) {
      side = { error };
    }
    this.count(1);
    const earlier = this.strays.length;
    const outcome = settled(() => this.holds(second, scope));
    if (this.strays.length > earlier) {
      this.strays.splice(earlier, 0, side);
      side = this.strays.pop() ?? side;
    }
    const answer = outcome();
    if ('error' in side && answer !== decisive) throw side.error;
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
        settled(() => this.evaluate(value, within)),
      );
    args.forEach((arg, index) => {
      const parameter = declared.parameters[index];
      if (parameter) bind(parameter, arg, scope);
    });
    for (const binding of declared.bindings) {
      this.count(1);
      bind(binding.name, binding.value, inner);
    }
    return this.evaluate(declared.result, inner);
  }

  private method({ of, name, args }: Extract<Expression, { kind: 'method' }>, scope: Scope): RuleValue {
    const library = of.kind === 'name' && !scope.variable(of.name) ? named(this.libraries, of.name) : undefined;
    if (library) return this.callBuiltIn(library, name, args, scope);
    const [value, ...given] = this.operands<[Expression, ...Expression[]]>([of, ...args], scope);
    return callMethod(value, name, given.map(known));
  }

  private callBuiltIn(from: RuleFunctions, name: string, args: Expression[], scope: Scope): RuleValue {
    const builtIn = named(from, name);
    if (!builtIn) throw new EvaluationError(`Unknown function ${name}`);
    return builtIn(...this.operands(args, scope).map(known));
  }
}

function known(value: RuleValue): RuleValue {
  kindOf(value); // refuses what a query leaves open
  return value;
}

function pathParts(value: RuleValue): string[] {
  if (value instanceof Path) return value.parts;
  if (typeof value !== 'string') throw new EvaluationError(`Expected a part of a path, received ${kindOf(value)}`);
  return [value];
}

/** No type name matches a set, as in the hosted service. */
const isOfType = (value: RuleValue, type: string): boolean =>
  type === 'number' ? isNumber(value) : kindOf(value) === type && type !== 'set';
