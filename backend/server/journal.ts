/**
 * Keeps records on disk: one appended line for each turn, synced before it is acknowledged.
 * Everything is read at start.
 */
import {
  closeSync,
  fdatasyncSync,
  fstatSync,
  fsyncSync,
  ftruncateSync,
  mkdirSync,
  openSync,
  readSync,
  renameSync,
  writeSync,
} from 'node:fs';
import { dirname } from 'node:path';
import { lockFolder } from './lock.ts';

const LINE_FEED = 10;
const PIECE = 1 << 20;
/** A file with more outdated changes than this is written anew at the next start. */
const SPARE_CHANGES = 1000;

/** Without a value the record is removed. */
type Change = [key: string, value?: unknown];

const writeAll = (fd: number, text: string) => {
  const bytes = Buffer.from(text);
  for (let at = 0; at < bytes.length; ) at += writeSync(fd, bytes, at);
};

/** Makes a new or renamed file survive a power cut. */
export function syncFolder(folder: string): void {
  if (process.platform === 'win32') return; // where folders can't be opened
  const fd = openSync(folder, 'r');
  fsyncSync(fd);
  closeSync(fd);
}

/** Every whole line with the place where it ends. */
function* linesOf(fd: number): Generator<{ text: string; end: number }> {
  let rest = Buffer.alloc(0);
  let end = 0;
  for (;;) {
    const piece = Buffer.allocUnsafe(PIECE);
    const length = readSync(fd, piece, 0, PIECE, null);
    if (!length) return;
    rest = Buffer.concat([rest, piece.subarray(0, length)]);
    let start = 0;
    for (let feed = rest.indexOf(LINE_FEED); feed >= 0; feed = rest.indexOf(LINE_FEED, start)) {
      end += feed + 1 - start;
      yield { text: rest.toString('utf8', start, feed), end };
      start = feed + 1;
    }
    rest = rest.subarray(start);
  }
}

const isChange = (value: unknown): value is Change => Array.isArray(value) && typeof value[0] === 'string';

function readChanges(line: string): Change[] | undefined {
  try {
    const changes: unknown = JSON.parse(line);
    return Array.isArray(changes) && changes.every(isChange) ? changes : undefined;
  } catch {
    return undefined;
  }
}

export class Journal {
  readonly records = new Map<string, unknown>();
  private readonly unlock: () => void = () => {};
  private fd: number | undefined;
  /** Not on disk yet, each in the form in which it is written. */
  private changes: string[] = [];
  private waiting: (() => void)[] = [];

  /** Without a file, everything is forgotten at the end. */
  constructor(private readonly file?: string) {
    if (!file) return;
    mkdirSync(dirname(file), { recursive: true, mode: 0o700 });
    this.unlock = lockFolder(dirname(file));
    try {
      this.fd = this.open(file);
    } catch (error) {
      this.unlock();
      throw error;
    }
  }

  private open(file: string): number {
    const { count, end } = this.read(file);
    if (count > 2 * this.records.size + SPARE_CHANGES) return this.writeAnew(file);
    const fd = openSync(file, 'a', 0o600);
    ftruncateSync(fd, end); // a killed process's partial line, which was never acknowledged
    if (!end) syncFolder(dirname(file));
    return fd;
  }

  /** Tells how many changes there were, and where the last whole line ends. */
  private read(file: string): { count: number; end: number } {
    const fd = openSync(file, 'a+', 0o600);
    try {
      let [count, end, number] = [0, 0, 0];
      for (const line of linesOf(fd)) {
        number++;
        const changes = readChanges(line.text);
        if (!changes)
          throw new Error(`Line ${number} of ${file} is damaged. Remove it, or the whole file to start afresh.`);
        for (const change of changes) this.apply(change);
        count += changes.length;
        end = line.end;
      }
      return { count, end };
    } finally {
      closeSync(fd);
    }
  }

  private apply([key, value]: Change): void {
    if (value === undefined) this.records.delete(key);
    else this.records.set(key, value);
  }

  /** The old file stays whole until the new one is, so a kill at any moment loses nothing. */
  private writeAnew(file: string): number {
    const next = `${file}.next`;
    const fd = openSync(next, 'w', 0o600);
    let text = '';
    for (const record of this.records) {
      text += `[${JSON.stringify(record)}]\n`;
      if (text.length < PIECE) continue;
      writeAll(fd, text);
      text = '';
    }
    writeAll(fd, text);
    fsyncSync(fd);
    renameSync(next, file);
    syncFolder(dirname(file));
    return fd;
  }

  /** Only this server writes here, so a record has the type that it was stored with. */
  entries<T>(prefix: string): T[] {
    return [...this.records].filter(([key]) => key.startsWith(prefix)).map(([, value]) => value as T);
  }

  /** Without a value the record is removed. Changes of one turn reach the disk together or not at all. */
  put(key: string, value?: unknown): void {
    const change: Change = value === undefined ? [key] : [key, value];
    this.apply(change);
    if (this.fd === undefined) return; // no file, or closed: then the answer that would promise this is cut off too
    if (!this.changes.length) setImmediate(() => this.flush());
    this.changes.push(JSON.stringify(change));
  }

  clear(prefix: string): void {
    for (const key of [...this.records.keys()]) if (key.startsWith(prefix)) this.put(key);
  }

  /**
   * Runs `tell` once everything so far is on disk. Anything that reports a change waits for this.
   */
  stored(tell: () => void): void {
    if (this.changes.length) this.waiting.push(tell);
    else tell();
  }

  /** A failure here (a full disk) ends the process, with nothing acknowledged. */
  private flush(): void {
    const { fd } = this;
    if (fd === undefined || !this.changes.length) return;
    const { size } = fstatSync(fd);
    try {
      writeAll(fd, `[${this.changes.join()}]\n`);
      fdatasyncSync(fd);
    } catch (error) {
      this.fd = undefined;
      ftruncateSync(fd, size);
      closeSync(fd);
      throw new Error(`${this.file} can't be written`, { cause: error });
    }
    this.changes = [];
    for (const tell of this.waiting.splice(0)) tell();
  }

  close(): void {
    this.flush();
    if (this.fd !== undefined) closeSync(this.fd);
    this.fd = undefined;
    this.unlock();
  }
}
