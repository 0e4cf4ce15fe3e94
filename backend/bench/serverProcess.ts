/** A server in a process of its own, and the plain calls by which it is measured. */
import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import fs, { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type PlainRecord, toFields } from '../server/documents/records.ts';
import { start } from '../server/index.ts';
import { isObject, type JsonObject } from '../server/json.ts';
import { openChannel } from '../server/wire/channelClient.ts';
import { settings } from '../start.ts';

const PROJECT = 'bench';
const ROOT = `projects/${PROJECT}/databases/(default)/documents`;

/**
 * What the server's process tells its parent: once after starting, then in answer to each message.
 */
interface Report {
  port: number;
  megabytes: number;
}

/** Delays writes to disk, so that a kill exposes anything that was acknowledged too early. */
function slowDownDisk(): void {
  // Kept before the replacement goes in; otherwise the new function would call itself without end.
  const { writeSync } = fs;
  const pause = new Int32Array(new SharedArrayBuffer(4));
  Object.assign(fs, {
    writeSync(...given: Parameters<typeof writeSync>) {
      // The value stays 0 and nobody wakes the thread, so this blocks it for the full 3 ms before
      // writing. An answer sent ahead of its write leaves that long for a kill to hit.
      Atomics.wait(pause, 0, 0, 3);
      return writeSync(...given);
    },
  });
}

/** The server in a process of its own, so that it can be killed. Anybody may write to it. */
async function serve(dir: string): Promise<void> {
  const { port } = await start(settings({ project: PROJECT, dir, documentRules: undefined, indexes: undefined }));
  const report = () => process.send?.({ port, megabytes: process.memoryUsage().rss / 2 ** 20 } satisfies Report);
  // The content of the message doesn't matter; any message is a request for a report.
  process.on('message', report);
  // The channel closes when the parent ends, so a broken-off measurement leaves no server running.
  process.on('disconnect', () => process.exit());
  report();
}

export class Child {
  private constructor(
    private readonly child: ChildProcess,
    readonly port: number,
  ) {}

  /**
   * Forks this same file, whose last lines then start the server. Resolves with the first report,
   * so the port is known and the server is up when the caller gets the child.
   */
  static async start(dir: string, disk: 'fast' | 'slow' = 'fast'): Promise<Child> {
    const child = fork(__filename, [dir, disk], { execArgv: ['-r', join(__dirname, '../register.cjs')] });
    return new Child(child, (await Child.reportOf(child)).port);
  }

  private static async reportOf(child: ChildProcess): Promise<Report> {
    const report: Report = (await once(child, 'message'))[0];
    return report;
  }

  async megabytes(): Promise<number> {
    // Listening begins before the request goes out, so the answer can't slip by. The next message
    // is taken as the answer, so ask once at a time.
    const report = Child.reportOf(this.child);
    this.child.send('report');
    return (await report).megabytes;
  }

  async end(signal: 'SIGTERM' | 'SIGKILL' = 'SIGTERM'): Promise<void> {
    // Also registered before the signal is sent. The process must still be running: its exit is
    // announced once, and waiting for it afterwards would not end.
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

  /**
   * All records go into one commit, so one answer acknowledges them together.
   */
  async write(records: Record<string, PlainRecord>): Promise<void> {
    const writes = Object.entries(records).map(([path, data]) => ({
      update: { name: `${ROOT}/${path}`, fields: toFields(data) },
    }));
    await this.call('commit', { writes });
  }

  /** Those of the given documents that don't exist. */
  async missing(paths: string[]): Promise<string[]> {
    const answers = await this.call('batchGet', { documents: paths.map(path => `${ROOT}/${path}`) });
    // An answer that is no list counts as all documents missing, so a failed check can't pass for
    // a good result.
    return Array.isArray(answers) ? answers.flatMap(({ missing }) => missing ?? []) : paths;
  }

  /**
   * Reports every document that is in or enters a collection; resolves once the existing ones are
   * reported.
   */
  watch(collectionId: string, tell: (path: string) => void): Promise<void> {
    return new Promise((watching, failed) => {
      const hear = ({ documentChange, targetChange }: JsonObject) => {
        const document = isObject(documentChange) ? documentChange.document : undefined;
        // Cuts the root and its slash off the full name, so the caller hears "kill0/7", the same
        // form that write takes.
        if (isObject(document)) tell(String(document.name).slice(ROOT.length + 1));
        // CURRENT follows the documents that already existed. Later ones still reach `tell`, as
        // the channel stays open.
        if (isObject(targetChange) && targetChange.targetChangeType === 'CURRENT') watching();
      };
      const query = { parent: ROOT, structuredQuery: { from: [{ collectionId }] } };
      openChannel(this.port, 'Listen', hear)
        .then(channel => channel.send({ addTarget: { targetId: 1, query } }))
        .catch(failed);
    });
  }
}

export async function inFolder<T>(work: (dir: string) => Promise<T>): Promise<T> {
  const dir = mkdtempSync(join(tmpdir(), 'bench-'));
  try {
    // The await matters: without it the folder would be removed while the work still runs. It is
    // removed after a failure too, so the work should have ended its servers by then.
    return await work(dir);
  } finally {
    rmSync(dir, { recursive: true });
  }
}

// True in the forked process but not when another module imports Child, so an import starts no
// server.
if (require.main === module) {
  const [, , dir, disk] = process.argv;
  // Must come before serve, so that the server's first writes are slow as well.
  if (disk === 'slow') slowDownDisk();
  if (dir) void serve(dir);
}
