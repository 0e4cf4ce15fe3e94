/** Joins the files under documents/ into the one rules file that is tested and deployed. */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseRules } from '../server/rules/parser.ts';
import type { Match } from '../server/rules/syntax.ts';
import { RulesSyntaxError } from '../server/rules/tokens.ts';

/** The hosted service refuses a larger file. */
export const MAX_BYTES = 256_000;

export interface RulesSource {
  name: string;
  text: string;
}

const HEAD = "rules_version = '2'; service cloud.firestore { match /databases/{database}/documents {";
const TAIL = '} }';
// Strings are matched too, so that the "//" of an address is not taken for a comment.
const STRING_OR_COMMENT = /('(?:\\.|[^'\\\n])*'|"(?:\\.|[^"\\\n])*")|\/\/.*|\/\*[\s\S]*?\*\//g;

/** The lines that hold code, each with the place it came from. */
function codeLines({ name, text }: RulesSource) {
  return text
    .replace(STRING_OR_COMMENT, (found, string?: string) => string ?? found.replace(/[^\n]+/g, ' '))
    .split('\n')
    .map((line, index) => ({ code: line.trim(), place: `${name}:${index + 1}` }))
    .filter(({ code }) => code !== '');
}

function parseLines(lines: ReturnType<typeof codeLines>): { text: string; root: Match } {
  const text = `${[HEAD, ...lines.map(({ code }) => code), TAIL].join('\n')}\n`;
  try {
    return { text, root: parseRules(text).root };
  } catch (error) {
    if (!(error instanceof RulesSyntaxError)) throw error;
    const line = lines[error.line - 2] ?? lines.at(-1); // HEAD is line 1
    throw new Error(`Access rules, ${line?.place}: ${error.problem}`);
  }
}

const WILDCARDS = { one: '*', many: '**' };

/** The full path of every block, with "*" for a wildcard whatever its name. */
function pathsIn(block: Match, parent = ''): string[] {
  const path = parent + block.path.map(part => `/${part.kind === 'name' ? part.name : WILDCARDS[part.kind]}`).join('');
  return [path, ...block.matches.flatMap(inner => pathsIn(inner, path))];
}

/** Two blocks for one collection add up their rights, so reading either alone would mislead. */
function refuseSecondMatch(sources: RulesSource[]): void {
  const owners = new Map<string, string>();
  for (const source of sources) {
    const lines = codeLines(source);
    // Parsed alone, so that a missing brace is reported in its own file.
    const blocks = lines.length === 0 ? [] : parseLines(lines).root.matches.flatMap(({ matches }) => matches);
    for (const path of blocks.flatMap(block => pathsIn(block))) {
      const owner = owners.get(path);
      if (owner) throw new Error(`Access rules, ${source.name}: ${path} already has a match in ${owner}`);
      owners.set(path, source.name);
    }
  }
}

export function joinRules(sources: RulesSource[]): string {
  refuseSecondMatch(sources);
  const { text } = parseLines(sources.flatMap(codeLines));
  const bytes = Buffer.byteLength(text);
  if (bytes > MAX_BYTES) throw new Error(`Access rules: ${bytes} bytes, and the hosted service takes ${MAX_BYTES}`);
  return text;
}

export function ruleSources(): RulesSource[] {
  const folder = join(__dirname, 'documents');
  const names = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(name => name.endsWith('.rules'));
  return names.sort().map(name => ({ name, text: readFileSync(join(folder, name), 'utf8') }));
}

/** Joined from the sources at every call, so nobody can get a stale copy. */
export const documentRules = (): string => joinRules(ruleSources());

// `npm run rules`, which the deployment runs first (firebase.json).
if (require.main === module) {
  const text = documentRules();
  writeFileSync(join(__dirname, '../firestore.rules'), text);
  process.stdout.write(`backend/firestore.rules: ${Buffer.byteLength(text)} of ${MAX_BYTES} bytes\n`);
}
