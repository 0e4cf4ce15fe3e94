/**
 * An upload in a single request: the description of a file, then its content, each between two
 * boundaries.
 */
import { badRequest } from '../http.ts';
import { type JsonObject, parseObject } from '../json.ts';

const LONGEST_TEXT = 1 << 20;
const END_OF_HEADERS = '\r\n\r\n';

/** Splits a stream at its boundaries without buffering more than one chunk. */
class Marked {
  private rest = Buffer.alloc(0);

  constructor(private readonly parts: AsyncIterator<Buffer>) {}

  /** Yields what comes before the next boundary; the boundary itself is dropped. */
  async *upTo(mark: string): AsyncGenerator<Buffer, void> {
    for (;;) {
      const at = this.rest.indexOf(mark);
      const certain = at < 0 ? Math.max(0, this.rest.length - mark.length + 1) : at;
      if (certain) yield this.rest.subarray(0, certain);
      this.rest = this.rest.subarray(at < 0 ? certain : at + mark.length);
      if (at >= 0) return;
      const next = await this.parts.next();
      if (next.done) throw badRequest('The upload ends before its last mark');
      this.rest = Buffer.concat([this.rest, next.value]);
    }
  }

  async textUpTo(mark: string): Promise<string> {
    const parts: Buffer[] = [];
    let size = 0;
    for await (const part of this.upTo(mark)) {
      size += part.length;
      if (size > LONGEST_TEXT) throw badRequest('The description is too long');
      parts.push(part);
    }
    return Buffer.concat(parts).toString();
  }
}

export async function readMultipart(
  contentType: string | undefined,
  parts: AsyncIterator<Buffer>,
): Promise<{ description: JsonObject; content: AsyncIterable<Buffer> }> {
  const boundary = /;\s*boundary="?([^";]+)/i.exec(contentType ?? '')?.[1];
  if (!boundary) throw badRequest('The upload names no boundary');
  const body = new Marked(parts);
  await body.textUpTo(`--${boundary}`);
  await body.textUpTo(END_OF_HEADERS);
  const description = parseObject(await body.textUpTo(`\r\n--${boundary}`));
  await body.textUpTo(END_OF_HEADERS);
  return { description, content: body.upTo(`\r\n--${boundary}`) };
}
