/** Reads one expression of a rules file. */
import { compilePattern } from './patterns.ts';
import type { Arithmetic, Comparison, Expression } from './syntax.ts';
import type { Tokens } from './tokens.ts';

/**
 * The names that may follow "is"; any other is refused while the file is read, not when a request
 * comes.
 */
const TYPES = 'bool bytes duration float int latlng list map map_diff number path set string timestamp'.split(' ');
/**
 * Methods whose first argument is a pattern, which parseMember checks early if it is a literal.
 */
const TAKES_PATTERN = ['matches', 'split', 'replace'];

/**
 * The choice binds loosest and groups to the right: a ? b : c ? d : e reads as a ? b : (c ? d :
 * e), since the last part is again a full expression.
 */
export function parseExpression(tokens: Tokens): Expression {
  const condition = parseEither(tokens);
  if (!tokens.accept('?')) return condition;
  const yes = parseExpression(tokens);
  tokens.expect(':');
  return { kind: 'choice', condition, yes, no: parseExpression(tokens) };
}

/** Operands joined by operators of one precedence, left-associative. */
function chain<T extends string>(
  tokens: Tokens,
  signs: T[],
  part: (tokens: Tokens) => Expression,
  join: (left: Expression, sign: T, right: Expression) => Expression,
): Expression {
  // Each round wraps what was read so far as the left operand: 10 - 3 - 2 becomes (10 - 3) - 2,
  // which is 5 and not 9. Without any sign the single operand is returned as it is.
  let left = part(tokens);
  for (let sign = tokens.accept(...signs); sign; sign = tokens.accept(...signs)) left = join(left, sign, part(tokens));
  return left;
}

/**
 * The decisive value is the one that settles the result from one side alone: true for "||", false
 * for "&&".
 */
const logic = (left: Expression, sign: '||' | '&&', right: Expression): Expression => ({
  kind: 'logic',
  decisive: sign === '||',
  sides: [left, right],
});
const comparison = (left: Expression, operator: Comparison, right: Expression): Expression => ({
  kind: 'comparison',
  operator,
  left,
  right,
});
const arithmetic = (left: Expression, operator: Arithmetic, right: Expression): Expression => ({
  kind: 'arithmetic',
  operator,
  left,
  right,
});
/**
 * The sign is accepted only to fit the shape that chain expects of its join.
 */
const among = (item: Expression, _sign: 'in', list: Expression): Expression => ({ kind: 'in', item, among: list });

// From the lowest precedence to the highest.
const parseEither = (tokens: Tokens) => chain(tokens, ['||'], parseBoth, logic);
/**
 * Each level reads its operands with the next tighter one, so a || b && c becomes a || (b && c).
 * Moving a level changes what existing rules mean.
 */
const parseBoth = (tokens: Tokens) => chain(tokens, ['&&'], parseIn, logic);
/**
 * Equality binds tighter than "in" here: a == b in c reads as (a == b) in c.
 */
const parseIn = (tokens: Tokens) => chain(tokens, ['in'], parseEquality, among);
const parseOrder = (tokens: Tokens) => chain(tokens, ['<', '<=', '>', '>='], parseSum, comparison);
const parseSum = (tokens: Tokens) => chain(tokens, ['+', '-'], parseProduct, arithmetic);
const parseProduct = (tokens: Tokens) => chain(tokens, ['*', '/', '%'], parseSigned, arithmetic);

/**
 * Written out instead of using chain, because "is" takes a type name on its right and not an
 * operand. Both kinds still group to the left: a is bool == b compares the outcome of the type
 * test with b.
 */
function parseEquality(tokens: Tokens): Expression {
  let left = parseOrder(tokens);
  for (;;) {
    const sign = tokens.accept('==', '!=', 'is');
    if (!sign) return left;
    if (sign === 'is') left = { kind: 'is', of: left, type: parseType(tokens) };
    else left = comparison(left, sign, parseOrder(tokens));
  }
}

function parseType(tokens: Tokens): string {
  // Taken before the word is read, so that the error points at the type itself.
  const { position } = tokens;
  const type = tokens.word('a type');
  return TYPES.includes(type)
    ? type
    : tokens.fail(`unknown type "${type}", expected one of ${TYPES.join(', ')}`, position);
}

/**
 * Signs apply after the members and positions that follow the value: -a.b[0] negates the element,
 * not a. They bind tighter than the binary operators, so !a == b reads as (!a) == b.
 */
function parseSigned(tokens: Tokens): Expression {
  if (tokens.accept('!')) return { kind: 'not', of: parseSigned(tokens) };
  if (tokens.accept('-')) return { kind: 'negative', of: parseSigned(tokens) };
  let value = parseValue(tokens);
  for (;;) {
    if (tokens.accept('.')) value = parseMember(tokens, value);
    else if (tokens.accept('[')) value = parsePosition(tokens, value);
    else return value;
  }
}

function parseMember(tokens: Tokens, of: Expression): Expression {
  const name = tokens.word('a name');
  if (!tokens.accept('(')) return { kind: 'member', of, name };
  const { position } = tokens;
  const args = parseItems(tokens, ')');
  const [first] = args;
  // Only a literal pattern is known at this point; a computed one can't be checked before the rule
  // runs.
  if (TAKES_PATTERN.includes(name) && first?.kind === 'literal' && typeof first.value === 'string')
    if (!compilePattern(first.value)) tokens.fail(`the hosted service refuses this pattern`, position);
  return { kind: 'method', of, name, args };
}

function parsePosition(tokens: Tokens, of: Expression): Expression {
  const key = parseExpression(tokens);
  // An expression is an object and therefore truthy, even the literal 0, so a falsy result here
  // means just that no colon came. Thus a[1] is a position and a[1:3] a slice.
  const to = tokens.accept(':') && parseExpression(tokens);
  tokens.expect(']');
  return to ? { kind: 'slice', of, from: key, to } : { kind: 'position', of, key };
}

/** Comma-separated items up to the closing bracket; a trailing comma is allowed. */
function parseItems(tokens: Tokens, closing: ')' | ']'): Expression[] {
  // The closing bracket is tried before each item, which covers both an empty list and a trailing
  // comma. Inside the loop it is only peeked at, as the loop's condition has to consume it.
  const items: Expression[] = [];
  while (!tokens.accept(closing)) {
    items.push(parseExpression(tokens));
    if (!tokens.peek(closing)) tokens.expect(',');
  }
  return items;
}

const WORDS = new Map([
  ['true', true],
  ['false', false],
  ['null', null],
]);

/**
 * A slash where a value should start opens a path; after a complete value, parseProduct takes it
 * as division.
 */
function parseValue(tokens: Tokens): Expression {
  const text = tokens.acceptKind('text');
  // Compared with undefined because an empty string is a valid literal, though falsy.
  if (text !== undefined) return { kind: 'literal', value: text };
  const number = tokens.acceptKind('number');
  // The point decides the type: 1.0 is a float, 1 an int.
  if (number) return { kind: 'literal', value: number.includes('.') ? Number(number) : BigInt(number) };
  if (tokens.accept('[')) return { kind: 'list', items: parseItems(tokens, ']') };
  if (tokens.accept('{')) return parseMap(tokens);
  if (tokens.peek('/')) return parsePath(tokens);
  if (tokens.accept('(')) {
    const inner = parseExpression(tokens);
    tokens.expect(')');
    return inner;
  }
  const name = tokens.word('a value');
  const value = WORDS.get(name);
  // Both false and null are found in the table, so only undefined means an ordinary name.
  if (value !== undefined) return { kind: 'literal', value };
  return tokens.accept('(') ? { kind: 'call', name, args: parseItems(tokens, ')') } : { kind: 'name', name };
}

function parseMap(tokens: Tokens): Expression {
  const entries: { key: Expression; value: Expression }[] = [];
  while (!tokens.accept('}')) {
    // Keys are full expressions, so a bare name is a variable and not a text; whether the key is a
    // string is checked on evaluation.
    const key = parseExpression(tokens);
    tokens.expect(':');
    entries.push({ key, value: parseExpression(tokens) });
    if (!tokens.peek('}')) tokens.expect(',');
  }
  return { kind: 'map', entries };
}

/** /users/$(uid)/documents */
function parsePath(tokens: Tokens): Expression {
  const parts: Expression[] = [];
  // The caller only peeked at the first slash, so this loop consumes one before each part. In the
  // example above, uid becomes an expression between two literals.
  while (tokens.accept('/')) {
    if (tokens.accept('$(')) {
      parts.push(parseExpression(tokens));
      tokens.expect(')');
    } else parts.push({ kind: 'literal', value: tokens.pathSegment() });
  }
  return { kind: 'path', parts };
}
