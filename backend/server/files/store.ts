/** All files: the facts in memory and in the journal, the contents in a folder. */
import { randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Journal } from '../journal.ts';
import { Draft } from './draft.ts';
import type { FileFacts } from './facts.ts';

const keyOf = (bucket: string, name: string) => `file:${bucket}/${name}`;

export class FileStore {
  private readonly files = new Map<string, FileFacts>();
  private readonly folder: string;

  constructor(
    private readonly journal: Journal,
    /** Without one, contents are gone at the end. */
    private readonly ownFolder: string | undefined,
  ) {
    this.folder = ownFolder ?? join(tmpdir(), `files-${randomUUID()}`);
    for (const facts of journal.entries<FileFacts>('file:')) this.files.set(keyOf(facts.bucket, facts.name), facts);
    this.removeStrays();
  }

  /** Uploads that a killed process hadn't finished, and contents that it had replaced. */
  private removeStrays(): void {
    if (!existsSync(this.folder)) return;
    const known = new Set([...this.files.values()].map(({ content }) => content));
    for (const name of readdirSync(this.folder)) if (!known.has(name)) rmSync(join(this.folder, name));
  }

  get(bucket: string, name: string): FileFacts | undefined {
    return this.files.get(keyOf(bucket, name));
  }

  in(bucket: string): FileFacts[] {
    return [...this.files.values()].filter(facts => facts.bucket === bucket);
  }

  /** What this person has uploaded: files lie at {folder}/{uid}/{name}. */
  of(uid: string): FileFacts[] {
    return [...this.files.values()].filter(({ name }) => name.split('/')[1] === uid);
  }

  pathOf({ content }: FileFacts): string {
    return join(this.folder, content);
  }

  begin(): Draft {
    mkdirSync(this.folder, { recursive: true, mode: 0o700 });
    return new Draft(this.folder);
  }

  put(facts: FileFacts): void {
    const before = this.get(facts.bucket, facts.name);
    this.keep(facts.bucket, facts.name, facts);
    if (before && before.content !== facts.content) this.drop(before);
  }

  remove(facts: FileFacts): void {
    this.keep(facts.bucket, facts.name);
    this.drop(facts);
  }

  private keep(bucket: string, name: string, facts?: FileFacts): void {
    const key = keyOf(bucket, name);
    if (facts) this.files.set(key, facts);
    else this.files.delete(key);
    this.journal.put(key, facts);
  }

  /**
   * Deletes the content only once the journal is on disk: after a kill, it could otherwise still
   * refer to it.
   */
  private drop(facts: FileFacts): void {
    this.journal.stored(() => rmSync(this.pathOf(facts), { force: true }));
  }

  clear(): void {
    for (const facts of this.files.values()) this.remove(facts);
  }

  close(): void {
    if (!this.ownFolder) rmSync(this.folder, { recursive: true, force: true });
  }
}
