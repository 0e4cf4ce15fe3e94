/** What the phones' engine lacks is refused by the lint, and is missing where the tests run the bundles. */
import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Engine } from './engine';

const MISSING = [
  '[2, 1].toSorted()',
  '[[2, 1]].at(0)?.toSorted()',
  'Object.groupBy([1], String)',
  'Map.groupBy([1], String)',
  'Array.fromAsync([1])',
  'new Map().values().map(String)',
  'new Set().keys().toArray()',
  "'a'.matchAll(/a/g).find(Boolean)",
  'Iterator.from([1])',
  'crypto.randomUUID()',
  'globalThis.crypto.randomUUID()',
  'new Intl.PluralRules()',
  'new Intl.RelativeTimeFormat()',
  'new Intl.ListFormat()',
  'new Intl.Segmenter()',
  "new Intl.DisplayNames('fr', { type: 'region' })",
  "new Intl.Locale('fr')",
];
/** Node's own flag can't be taken away. The bytecode compiler refuses the literal as well. */
const FLAG_V = ['/[a]/gv', "new RegExp('[a]', 'v')"];
/**
 * Close neighbours of the refused forms, to catch a rule that is too broad: `map` on a spread
 * array rather than on an iterator, or a `v` inside a pattern rather than among its flags.
 */
const PRESENT = [
  '[2, 1].toReversed()',
  '[...new Map().values()].map(String)',
  'Object.keys({}).map(String)',
  'new Intl.NumberFormat().format(1)',
  'new Intl.Collator()',
  '/[v]/gu',
];

/** Those of the expressions that the project's lint refuses in a file of this name. */
function refusedIn(file: string, expressions: string[]): string[] {
  const project = join(__dirname, '../..');
  const copy = mkdtempSync(join(tmpdir(), 'korvel-lint-'));
  try {
    // The copy needs `scripts` beside the configuration because the rule for built-ins,
    // phoneBuiltIns.grit, lives there.
    for (const part of ['biome.json', 'scripts']) cpSync(join(project, part), join(copy, part), { recursive: true });
    mkdirSync(join(copy, 'src/platform'), { recursive: true });
    // One expression per line, so that a reported line number leads back to its expression.
    writeFileSync(join(copy, file), expressions.map(expression => `void ${expression};\n`).join(''));
    const biome = join(project, 'node_modules/@biomejs/biome/bin/biome');
    // The exit status is ignored, as findings are expected here. Lifting the limit on diagnostics
    // keeps long lists complete.
    const { stdout } = spawnSync(
      process.execPath,
      [biome, 'lint', '--reporter=github', '--max-diagnostics=none', file],
      { cwd: copy, encoding: 'utf8' },
    );
    const lines = [...stdout.matchAll(/^::error title=plugin,.*?,line=(\d+)/gm)].map(([, line]) => Number(line));
    return expressions.filter((_, index) => lines.includes(index + 1));
  } finally {
    rmSync(copy, { recursive: true });
  }
}

test('the lint refuses each missing built-in in the application, except in a browser twin', () => {
  const all = [...MISSING, ...FLAG_V, ...PRESENT];
  expect(refusedIn('src/platform/sample.ts', all)).toEqual([...MISSING, ...FLAG_V]);
  expect(refusedIn('src/platform/sample.web.ts', all)).toEqual([]);
});

test('the stand-in engine lacks the same', () => {
  const engine = new Engine();
  // `call` turns a thrown error into a fault. Faults accumulate in the engine, so they are cleared
  // before each expression, or one failure would taint all that follow.
  const fails = (expression: string) => {
    engine.faults.clear();
    engine.call(() => engine.evaluate(expression));
    return engine.faults.size > 0;
  };
  expect([...MISSING, ...PRESENT].filter(fails)).toEqual(MISSING);
});
