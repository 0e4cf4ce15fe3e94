/**
 * Measures the backend, and kills it under load to see whether anything acknowledged gets lost: npm run bench
 * Ends with 1 when something was.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import fs, { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Plain, type PlainRecord, toFields, toWire } from './server/documents/records.ts';
import { start } from './server/index.ts';
import { isObject, type JsonObject } from './server/json.ts';
import { openChannel } from './server/wire/channelClient.ts';
import { settings } from './start.ts';

const PROJECT = 'bench';
const ROOT = `projects/${PROJECT}/databases/(default)/documents`;
const WRITERS = 50;

interface Report {
  port: number;
  megabytes: number;
}

/** Keeps changes waiting on their way to disk, where a kill then finds whatever was acknowledged too early. */
function slowDownDisk(): void {
  const { writeSync } = fs;
  const pause = new Int32Array(new SharedArrayBuffer(4));
  Object.assign(fs, {
    writeSync(...given: Parameters<typeof writeSync>) {
      Atomics.wait(pause, 0, 0, 3);
      return writeSync(...given);
    },
  });
}

/** The server in a process of its own, so that it can be killed. Anybody may write to it. */
async function serve(dir: string): Promise<void> {
  const { port } = await start(settings({ project: PROJECT, dir, documentRules: undefined, indexes: undefined }));
  const report = () => process.send?.({ port, megabytes: process.memoryUsage().rss / 2 ** 20 } satisfies Report);
  process.on('message', report);
  process.on('disconnect', () => process.exit());
  report();
}

class Child {
  private constructor(
    private readonly child: ChildProcess,
    readonly port: number,
  ) {}

  static async start(dir: string, disk: 'fast' | 'slow' = 'fast'): Promise<Child> {
    const child = fork(__filename, ['serve', dir, disk], { execArgv: ['-r', join(__dirname, 'register.cjs')] });
    return new Child(child, (await Child.reportOf(child)).port);
  }

  private static async reportOf(child: ChildProcess): Promise<Report> {
    const report: Report = (await once(child, 'message'))[0];
    return report;
  }

  async megabytes(): Promise<number> {
    const report = Child.reportOf(this.child);
    this.child.send('report');
    return (await report).megabytes;
  }

  async end(signal: 'SIGTERM' | 'SIGKILL' = 'SIGTERM'): Promise<void> {
    const ended = once(this.child, 'exit');
    this.child.kill(signal);
    await ended;
  }

  async call(method: string, body: object): Promise<unknown> {
    const answer = await fetch(`http://127.0.0.1:${this.port}/v1/${ROOT}:${method}`, {
      method: 'POST',
      body: JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(await answer.text());
    return answer.json();
  }

  async write(records: Record<string, PlainRecord>): Promise<void> {
    const writes = Object.entries(records).map(([path, data]) => ({
      update: { name: `${ROOT}/${path}`, fields: toFields(data) },
    }));
    await this.call('commit', { writes });
  }

  /** Those of the given documents that don't exist. */
  async missing(paths: string[]): Promise<string[]> {
    const answers = await this.call('batchGet', { documents: paths.map(path => `${ROOT}/${path}`) });
    return Array.isArray(answers) ? answers.flatMap(({ missing }) => missing ?? []) : paths;
  }

  /** Tells of every document that is or comes into a collection; resolves once all present ones are told. */
  watch(collectionId: string, tell: (path: string) => void): Promise<void> {
    return new Promise((watching, failed) => {
      const hear = ({ documentChange, targetChange }: JsonObject) => {
        const document = isObject(documentChange) ? documentChange.document : undefined;
        if (isObject(document)) tell(String(document.name).slice(ROOT.length + 1));
        if (isObject(targetChange) && targetChange.targetChangeType === 'CURRENT') watching();
      };
      const query = { parent: ROOT, structuredQuery: { from: [{ collectionId }] } };
      openChannel(this.port, 'Listen', hear)
        .then(channel => channel.send({ addTarget: { targetId: 1, query } }))
        .catch(failed);
    });
  }
}

async function inFolder<T>(work: (dir: string) => Promise<T>): Promise<T> {
  const dir = mkdtempSync(join(tmpdir(), 'bench-'));
  try {
    return await work(dir);
  } finally {
    rmSync(dir, { recursive: true });
  }
}

const EVENTS = 100_000;
/** In an order of their own, as people don't plan one after the other. */
const eventAt = (index: number): PlainRecord => ({
  title: `Entraînement ${index}`,
  club_id: `club${index % 2000}`,
  kind: ['match', 'training', 'meeting'][index % 3],
  invited: [`player${index % 5000}`, `player${(index * 3) % 5000}`],
  starts_at: new Date(Date.UTC(2026, 0, 1) + ((index * 7717) % EVENTS) * 60_000),
});

/** Writers that each wait for their answer before they write again, until the time is over or the server gone. */
async function writeFor(
  milliseconds: number,
  child: Child,
  collection: string,
  acknowledged: (path: string) => void,
): Promise<void> {
  const end = performance.now() + milliseconds;
  let number = 0;
  const writer = async () => {
    while (performance.now() < end) {
      const path = `${collection}/${number++}`;
      await child.write({ [path]: eventAt(number) });
      acknowledged(path);
    }
  };
  await Promise.allSettled(Array.from({ length: WRITERS }, writer));
}

/** Kills a server again and again right after an answer, and looks afterwards for whatever clients were told. */
export const killUnderLoad = (kills: number): Promise<{ told: number; lost: string[] }> =>
  inFolder(async dir => {
    const told = new Set<string>();
    for (let kill = 0; kill < kills; kill++) {
      const child = await Child.start(dir, 'slow');
      const collection = `kill${kill}`;
      await child.watch(collection, path => told.add(path));
      let left = 50 + Math.floor(Math.random() * 50);
      let killed: Promise<void> | undefined;
      await writeFor(20_000, child, collection, path => {
        told.add(path);
        if (--left === 0) killed = child.end('SIGKILL');
      });
      await killed;
    }
    const child = await Child.start(dir);
    const lost = await child.missing([...told]);
    await child.end();
    return { told: told.size, lost };
  });

const say = (what: string, result: string | number) => process.stdout.write(`  ${what.padEnd(40)}${result}\n`);
const title = (text: string) => process.stdout.write(`\n${text}\n`);
const inMilliseconds = (time: number | undefined = 0) => `${time.toFixed(time < 10 ? 1 : 0)} ms`;

/** How long the middle one of many takes. */
async function median(action: (index: number) => Promise<unknown>): Promise<string> {
  const times: number[] = [];
  for (let index = 0; index < 200; index++) {
    const before = performance.now();
    await action(index);
    times.push(performance.now() - before);
  }
  return inMilliseconds(times.sort((a, b) => a - b)[times.length / 2]);
}

async function timedStart(dir: string): Promise<Child> {
  const before = performance.now();
  const child = await Child.start(dir);
  say('Start', inMilliseconds(performance.now() - before));
  say('Memory', `${(await child.megabytes()).toFixed(0)} MB`);
  return child;
}

const where = (fieldPath: string, op: string, value: Plain) => ({
  where: { fieldFilter: { field: { fieldPath }, op, value: toWire(value) } },
});
const soonest = { orderBy: [{ field: { fieldPath: 'starts_at' } }], limit: 20 };
const latest = { orderBy: [{ field: { fieldPath: 'starts_at' }, direction: 'DESCENDING' }], limit: 20 };
const QUERIES: [string, object][] = [
  ['Events of a club', where('club_id', 'EQUAL', 'club7')],
  ['Next 20 of a club', { ...where('club_id', 'EQUAL', 'club7'), ...soonest }],
  ['Events of five clubs', where('club_id', 'IN', ['club1', 'club2', 'club3', 'club4', 'club5'])],
  ['Events of a player', where('invited', 'ARRAY_CONTAINS', 'player9')],
  ['Next 20 from a day on', { ...where('starts_at', 'GREATER_THAN', new Date(Date.UTC(2026, 1, 1))), ...soonest }],
  ['Last 20 matches', { ...where('kind', 'EQUAL', 'match'), ...latest }],
];

async function measureSmall(dir: string): Promise<void> {
  await (await Child.start(dir)).end(); // compiles what has changed
  title('Empty');
  const child = await timedStart(dir);
  say('One write, on disk', await median(index => child.write({ [`single/${index}`]: eventAt(index) })));
  say('One read', await median(index => child.missing([`single/${index}`])));
  let hear = () => {};
  await child.watch('watched', () => hear());
  const seen = (index: number) =>
    new Promise<void>((done, failed) => {
      hear = done;
      child.write({ [`watched/${index}`]: eventAt(index) }).catch(failed);
    });
  say('A change, seen by somebody else', await median(seen));
  const seconds = 5;
  let written = 0;
  await writeFor(seconds * 1000, child, 'many', () => written++);
  say(`Writes by ${WRITERS} clients, all on disk`, `${Math.round(written / seconds)} per second`);
  await child.end();
}

async function measureBig(dir: string): Promise<void> {
  const filling = await Child.start(dir);
  const step = 500;
  for (let first = 0; first < EVENTS; first += step) {
    const part = Array.from({ length: step }, (_, index) => [`events/${first + index}`, eventAt(first + index)]);
    await filling.write(Object.fromEntries(part));
  }
  await filling.end();
  title(`With ${EVENTS} events`);
  const child = await timedStart(dir);
  for (const [what, query] of QUERIES) {
    const structuredQuery = { from: [{ collectionId: 'events' }], ...query };
    say(what, await median(() => child.call('runQuery', { structuredQuery })));
  }
  const structuredQuery = { from: [{ collectionId: 'events' }], ...where('kind', 'EQUAL', 'match') };
  const count = { structuredAggregationQuery: { structuredQuery, aggregations: [{ count: {} }] } };
  say('Number of all matches', await median(() => child.call('runAggregationQuery', count)));
  await child.end();
}

async function measure(): Promise<void> {
  await inFolder(measureSmall);
  await inFolder(measureBig);
  const kills = 5;
  title(`Killed ${kills} times while clients write`);
  const { told, lost } = await killUnderLoad(kills);
  say('Writes that clients knew of', told);
  say('Lost', lost.length);
  process.exitCode = lost.length || !told ? 1 : 0;
}

if (require.main === module) {
  const [, , task, dir, disk] = process.argv;
  if (disk === 'slow') slowDownDisk();
  void (task === 'serve' && dir ? serve(dir) : measure());
}
