/**
 * `npm run rules:replay [test files]`: runs the rule tests against our server, asks the official emulator every request
 * that the rules judged there, and fails when one verdict differs.
 */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { documentRules, MAX_BYTES } from '../../rules/join.ts';
import { findEmulator, startEmulator } from '../emulator.ts';
import type { Project, Server } from '../server.ts';
import { ask, describeRequest } from './ask.ts';
import type { JudgedCall } from './judgedCall.ts';

/** Each has a project of its own in the emulator. */
const WORKERS = 4;
/** The emulator keeps every version of every document, so it is restarted before its memory is full. */
const DOCUMENTS_PER_START = 30_000;
const DEAREST_SHOWN = 5;

const say = (line: string) => process.stdout.write(`${line}\n`);

function record(tests: string[]): JudgedCall[] {
  const folder = mkdtempSync(join(tmpdir(), 'korvel-replay-'));
  try {
    const options = [
      '--selectProjects=logic',
      `--setupFilesAfterEnv=${join(__dirname, 'record.ts')}`,
      '--maxWorkers=2',
    ];
    const { status } = spawnSync(process.execPath, [require.resolve('jest/bin/jest'), ...options, '--', ...tests], {
      stdio: 'inherit',
      env: { ...process.env, REPLAY_FOLDER: folder },
    });
    if (status !== 0) throw new Error('The tests must pass before they are replayed.');
    return readdirSync(folder).flatMap(file =>
      readFileSync(join(folder, file), 'utf8')
        .trimEnd()
        .split('\n')
        .map(line => JSON.parse(line)),
    );
  } finally {
    rmSync(folder, { recursive: true });
  }
}

function* batchesOf(calls: JudgedCall[]): Generator<JudgedCall[]> {
  let batch: JudgedCall[] = [];
  let documents = 0;
  for (const call of calls) {
    if (documents >= DOCUMENTS_PER_START) {
      yield batch;
      batch = [];
      documents = 0;
    }
    batch.push(call);
    documents += call.documents.length;
  }
  yield batch;
}

/** Prints each difference, and returns how many there were. */
async function replay(emulator: Server, rules: string, calls: JudgedCall[]): Promise<number> {
  const queue = calls.values();
  let differences = 0;
  const work = async (project: Project) => {
    for (const call of queue) {
      const [ours, theirs] = [call.isAllowed ? 'allowed' : 'refused', await ask(project, call)];
      if (ours === theirs) continue;
      differences++;
      say(`${call.test}\n  ${describeRequest(call.request)}\n  ours: ${ours}; the emulator: ${theirs}`);
    }
  };
  const projects: Project[] = [];
  // One after the other: the emulator fails when it compiles large rules twice at a time.
  while (projects.length < WORKERS) projects.push(await emulator.open(rules));
  await Promise.all(projects.map(work));
  return differences;
}

function sayDearest(calls: JudgedCall[]): void {
  const allowed = calls.filter(call => call.isAllowed).sort((a, b) => b.expressions - a.expressions);
  say('The dearest allowed requests, of 1,000 expressions:');
  for (const { expressions, request, test } of allowed.slice(0, DEAREST_SHOWN))
    say(`  ${expressions}  ${describeRequest(request)} (${test})`);
}

async function run(tests: string[]): Promise<void> {
  const found = findEmulator();
  if ('missing' in found) throw new Error(`The replay needs the official document emulator: ${found.missing}.`);
  const rules = documentRules();
  const calls = record(tests.length > 0 ? tests : ['backend/rules']);
  if (calls.length === 0) throw new Error('These tests put no request to the deployed rules.');
  let differences = 0;
  for (const batch of batchesOf(calls)) {
    const emulator = await startEmulator(found);
    differences += await replay(emulator, rules, batch).finally(emulator.close);
  }
  sayDearest(calls);
  say(`The joined rules: ${Buffer.byteLength(rules)} of ${MAX_BYTES} bytes`);
  const refused = calls.filter(call => !call.isAllowed).length;
  say(`${calls.length} calls replayed (${refused} of them refused), ${differences} differences`);
  if (differences > 0) process.exitCode = 1;
}

run(process.argv.slice(2)).catch(error => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});
