/** The tokenizer of rules files, and a cursor over the tokens. */

/** Says where a rules file is broken. */
export class RulesSyntaxError extends Error {
  constructor(
    readonly problem: string,
    readonly line: number,
    readonly column: number,
  ) {
    super(`Access rules, line ${line}, column ${column}: ${problem}`);
  }
}

interface Token {
  kind: 'word' | 'number' | 'text' | 'sign' | 'end';
  /** As written; for a text, what its quotes hold. */
  text: string;
  /**
   * Offsets into the source, `end` being the first one after the token. For a text they include
   * the quotes and escapes, so their distance can differ from the length of `text`.
   */
  start: number;
  end: number;
}

/**
 * Like the patterns below it is sticky, so it matches only at `lastIndex`. The outer `*` lets it
 * match nothing at all; a failed match would set `lastIndex` back to 0 and send the tokenizer to
 * the start of the file.
 */
const BLANK = /(?:\s+|\/\/[^\n]*|\/\*[\s\S]*?\*\/)*/y;
/**
 * The first alternative that fits wins, so longer signs stand before their beginnings: with `<`
 * ahead of `<=`, the latter would fall into two tokens.
 */
const SIGN = /\$\(|=\*\*|==|!=|<=|>=|&&|\|\||[-+*/%<>!?:;,.(){}[\]=]/y;
const WORD = /[A-Za-z_]\w*/y;
/**
 * A point belongs to the number only if a digit follows, and a minus is a sign of its own.
 */
const NUMBER = /\d+(?:\.\d+)?/y;
// The hosted service takes a typographic quote of the same kind for a typo, and refuses the whole
// file.
const QUOTED = /'(?:\\.|[^'‘’\\\n])*'|"(?:\\.|[^"“”\\\n])*"/y;
const ESCAPE = /\\(?:u([0-9a-fA-F]{4})|x([0-9a-fA-F]{2})|(.))/g;
const ESCAPED: Record<string, string> = { n: '\n', r: '\r', t: '\t', b: '\b', f: '\f', '\\': '\\', "'": "'", '"': '"' };

export class Tokens {
  private readonly tokens: Token[] = [];
  private at = 0;

  /**
   * Reads the whole source at once, so an unreadable character or escape throws here, before a
   * parser has asked for the first token.
   */
  constructor(private readonly source: string) {
    for (let start = this.skipBlank(0); start < source.length; ) {
      const token = this.read(start);
      this.tokens.push(token);
      start = this.skipBlank(token.end);
    }
    // Nothing that moves the cursor accepts the kind "end", so the cursor stops on this token and
    // `current` finds one even in an empty file.
    this.tokens.push({ kind: 'end', text: 'the end of the file', start: source.length, end: source.length });
  }

  private skipBlank(from: number): number {
    BLANK.lastIndex = from;
    BLANK.test(this.source);
    return BLANK.lastIndex;
  }

  private read(start: number): Token {
    const matched = (pattern: RegExp) => {
      pattern.lastIndex = start;
      return pattern.exec(this.source)?.[0];
    };
    // `end` comes from the written form, not from the unescaped text; otherwise reading would go
    // on inside the quotes.
    const token = (kind: Token['kind'], written: string, text = written): Token => ({
      kind,
      text,
      start,
      end: start + written.length,
    });
    const word = matched(WORD);
    if (word) return token('word', word);
    const number = matched(NUMBER);
    if (number) return token('number', number);
    const quoted = matched(QUOTED);
    if (quoted) return token('text', quoted, this.unquote(quoted, start));
    const sign = matched(SIGN);
    if (sign) return token('sign', sign);
    throw this.error(`unexpected ${JSON.stringify(this.source[start])}`, start);
  }

  private unquote(quoted: string, start: number): string {
    // The slice drops the quotes. Exactly one of the three groups is set for each escape: `\x41`
    // arrives as the code "41" and becomes "A".
    return quoted.slice(1, -1).replace(ESCAPE, (written, unicode?: string, code?: string, letter?: string) => {
      const hex = unicode ?? code;
      if (hex) return String.fromCharCode(Number.parseInt(hex, 16));
      const character = ESCAPED[letter ?? ''];
      if (character === undefined) throw this.error(`unknown escape ${written} (a backslash is written \\\\)`, start);
      return character;
    });
  }

  private error(problem: string, offset: number): RulesSyntaxError {
    const before = this.source.slice(0, offset).split('\n');
    return new RulesSyntaxError(problem, before.length, (before.at(-1) ?? '').length + 1);
  }

  private get current(): Token {
    const token = this.tokens[this.at];
    if (!token) throw this.error('the file ends too early', this.source.length);
    return token;
  }

  /** Refuses the file at the present token, or at one read before (see `position`). */
  fail(problem: string, position = this.at): never {
    throw this.error(problem, (this.tokens[position] ?? this.current).start);
  }

  /**
   * A parser can note this before it reads on, and later hand it to `fail` to have the error point
   * back there.
   */
  get position(): number {
    return this.at;
  }

  private get name(): string {
    const { kind, text } = this.current;
    return kind === 'end' ? text : `"${text}"`;
  }

  /**
   * The kind counts as well, so that a quoted '(' isn't taken for a bracket, nor the description
   * of the end token for something written.
   */
  private is(text: string): boolean {
    const { kind } = this.current;
    return this.current.text === text && (kind === 'sign' || kind === 'word');
  }

  /**
   * Leaves the cursor where it is; `accept` is the variant that moves it.
   */
  peek<T extends string>(...texts: T[]): T | undefined {
    return texts.find(text => this.is(text));
  }

  /** Consumes the current token if it is one of these, and returns which. */
  accept<T extends string>(...texts: T[]): T | undefined {
    const found = this.peek(...texts);
    if (found) this.at++;
    return found;
  }

  expect(text: string): void {
    if (!this.accept(text)) this.fail(`expected "${text}", found ${this.name}`);
  }

  expectEnd(): void {
    if (this.current.kind !== 'end') this.fail(`expected the end of the file, found ${this.name}`);
  }

  /**
   * An empty text comes back as '', so callers must compare with undefined rather than test for
   * truth.
   */
  acceptKind(kind: 'word' | 'number' | 'text'): string | undefined {
    if (this.current.kind !== kind) return undefined;
    const { text } = this.current;
    this.at++;
    return text;
  }

  word(what: string): string {
    return this.acceptKind('word') ?? this.fail(`expected ${what}, found ${this.name}`);
  }

  /** Everything between a "/" and the next: a name that may hold hyphens, or "(default)". */
  pathSegment(): string {
    if (this.accept('(')) {
      const name = this.word('a name');
      this.expect(')');
      return `(${name})`;
    }
    let segment = '';
    // Blanks leave no token, so adjoining offsets are the only sign that two tokens were written
    // together. "my-files" is three tokens and one segment, while "my files" ends after "my".
    // Starting from the current token's own offset lets the first one through.
    let end = this.current.start;
    while (
      this.current.start === end &&
      (this.peek('-') || this.current.kind === 'word' || this.current.kind === 'number')
    ) {
      segment += this.current.text;
      end = this.current.end;
      this.at++;
    }
    return segment || this.fail(`expected a part of a path, found ${this.name}`);
  }
}
