/**
 * A file's content while it is being written. It is invisible until a file's metadata refers to it.
 */
import { createHash, randomUUID } from 'node:crypto';
import { type FileHandle, open, rm } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { syncFolder } from '../journal.ts';

async function writeAt(file: FileHandle, part: Buffer, position: number): Promise<void> {
  for (let at = 0; at < part.length; ) at += (await file.write(part, at, part.length - at, position + at)).bytesWritten;
}

export class Draft {
  readonly name = randomUUID();
  /** What has arrived so far, also when a connection broke. */
  size = 0;
  private readonly md5 = createHash('md5');
  private readonly path: string;

  constructor(folder: string) {
    this.path = join(folder, this.name);
  }

  async append(parts: AsyncIterable<Buffer>): Promise<void> {
    const file = await open(this.path, this.size ? 'r+' : 'w', 0o600);
    try {
      for await (const part of parts) {
        await writeAt(file, part, this.size);
        this.md5.update(part);
        this.size += part.length;
      }
    } finally {
      await file.close();
    }
  }

  /** Returns the checksum of what is now on disk for good. */
  async finish(): Promise<string> {
    const file = await open(this.path, 'a', 0o600); // an empty content has no file yet
    await file.sync();
    await file.close();
    syncFolder(dirname(this.path));
    return this.md5.copy().digest('base64');
  }

  discard(): Promise<void> {
    return rm(this.path, { force: true });
  }
}
