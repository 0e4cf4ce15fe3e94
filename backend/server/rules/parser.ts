/** Reads a whole rules file: its blocks, what they allow, and their functions. */
import { parseExpression } from './expressions.ts';
import type { Allow, Match, Operation, Pattern, RuleFunction, RulesFile } from './syntax.ts';
import { Tokens } from './tokens.ts';

/**
 * read and write are spelled out here, so that matching compares plain operations only. An
 * operation named twice, as in "allow read, get", does no harm there.
 */
const OPERATIONS: Record<string, Operation[]> = {
  get: ['get'],
  list: ['list'],
  create: ['create'],
  update: ['update'],
  delete: ['delete'],
  read: ['get', 'list'],
  write: ['create', 'update', 'delete'],
};

export function parseRules(text: string): RulesFile {
  const tokens = new Tokens(text);
  // Without it, the hosted service reads the file by older rules, where {name=**} means something else.
  tokens.expect('rules_version');
  tokens.expect('=');
  if (tokens.acceptKind('text') !== '2') tokens.fail(`expected rules_version = '2'`);
  tokens.accept(';');
  tokens.expect('service');
  let service = tokens.word('the name of a service');
  // Puts a dotted name together again: cloud, then .firestore, gives "cloud.firestore", which
  // Judge compares as a whole.
  while (tokens.accept('.')) service += `.${tokens.word('a name')}`;
  // The root block has no path of its own, so it fits once and leaves the full path to the blocks
  // inside it.
  const root = parseBlock(tokens, []);
  tokens.expectEnd();
  return { service, root };
}

function parseBlock(tokens: Tokens, path: Pattern[]): Match {
  const block: Match = { path, allows: [], functions: new Map(), matches: [] };
  tokens.expect('{');
  while (!tokens.accept('}')) {
    // The patterns are read first, since an argument is evaluated before the call, and parseBlock
    // then finds the opening brace next.
    if (tokens.accept('match')) block.matches.push(parseBlock(tokens, parsePatterns(tokens)));
    else if (tokens.accept('allow')) block.allows.push(parseAllow(tokens));
    else {
      tokens.expect('function');
      // Remembered before the name is read, so that the message for a doubled function points at
      // the name and not behind it.
      const { position } = tokens;
      const name = tokens.word('the name of a function');
      if (block.functions.has(name)) tokens.fail(`there are two functions ${name}`, position);
      block.functions.set(name, parseFunction(tokens));
    }
  }
  // Functions alone are enough to make a block count as filled. The closing brace has been taken
  // by now, so the message steps back by one to point at it.
  if (block.allows.length + block.functions.size + block.matches.length === 0)
    tokens.fail('the hosted service refuses an empty block', tokens.position - 1);
  return block;
}

/**
 * Reads parts for as long as a slash follows: /clubs/{club}/{rest=**} gives a fixed name, a
 * wildcard for one part and one for any number of them.
 */
function parsePatterns(tokens: Tokens): Pattern[] {
  const patterns: Pattern[] = [];
  while (tokens.accept('/')) {
    if (tokens.accept('{')) {
      const variable = tokens.word('a name');
      patterns.push({ kind: tokens.accept('=**') ? 'many' : 'one', variable });
      tokens.expect('}');
    } else patterns.push({ kind: 'name', name: tokens.pathSegment() });
  }
  return patterns;
}

function parseAllow(tokens: Tokens): Allow {
  const operations: Operation[] = [];
  do {
    const { position } = tokens;
    const name = tokens.word('an operation');
    // An unknown name stops the parsing here, at the position taken before it was read.
    operations.push(...(OPERATIONS[name] ?? tokens.fail(`unknown operation "${name}"`, position)));
  } while (tokens.accept(','));
  let condition: Allow['condition'];
  // Without a colon the condition stays undefined, and matching then grants the operations
  // outright.
  if (tokens.accept(':')) {
    tokens.expect('if');
    condition = parseExpression(tokens);
  }
  tokens.accept(';');
  return { operations, condition };
}

function parseFunction(tokens: Tokens): RuleFunction {
  const parameters: string[] = [];
  tokens.expect('(');
  while (!tokens.accept(')')) {
    parameters.push(tokens.word('the name of a parameter'));
    // The comma may be left out before the closing bracket only, and one that stands there is
    // accepted too.
    if (!tokens.peek(')')) tokens.expect(',');
  }
  tokens.expect('{');
  const bindings: RuleFunction['bindings'] = [];
  // Bindings are kept as a list in the order of the file. The semicolon after each is required,
  // while the one after the returned value is optional.
  while (tokens.accept('let')) {
    const name = tokens.word('a name');
    tokens.expect('=');
    bindings.push({ name, value: parseExpression(tokens) });
    tokens.expect(';');
  }
  tokens.expect('return');
  const result = parseExpression(tokens);
  tokens.accept(';');
  tokens.expect('}');
  return { parameters, bindings, result };
}
