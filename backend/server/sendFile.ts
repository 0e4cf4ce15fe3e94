/** Sends a file from disk. */
import { closeSync, createReadStream, fstatSync, openSync } from 'node:fs';
import type { OutgoingHttpHeaders } from 'node:http';
import { pipeline } from 'node:stream/promises';
import { createGzip } from 'node:zlib';
import { hasCode } from './errorCode.ts';
import { type Exchange, RequestError } from './http.ts';

/**
 * Answers a request with a file, whole, in part or compressed. The file is opened before any
 * header is written, so that a missing one can still become a NOT_FOUND error. Size and content
 * come from the same descriptor and thus from the same file, even if the path is replaced
 * meanwhile. The read stream closes the descriptor when it is done; a branch that answers without
 * a stream has to close it itself.
 */
function openFile(path: string): { fd: number; size: number } {
  try {
    const fd = openSync(path, 'r');
    return { fd, size: fstatSync(fd).size };
  } catch {
    throw new RequestError('NOT_FOUND', 'Not Found.');
  }
}

async function transfer(...streams: (NodeJS.ReadableStream | NodeJS.WritableStream)[]): Promise<void> {
  try {
    await pipeline(streams);
  } catch (error) {
    if (!hasCode(error, 'ERR_STREAM_PREMATURE_CLOSE')) throw error; // media players read a part and disconnect
  }
}

/** Undefined for the whole file, which is also the answer to a range that makes no sense. */
function readRange(header: string | undefined, size: number): { start: number; end: number } | undefined {
  // For 1000 bytes, "bytes=-200" gives 800 to 999, "bytes=500-" gives 500 to 999, and
  // "bytes=0-5000" is cut to 0 to 999. A list of several ranges doesn't match and gets the whole
  // file.
  const [, first = '', last = ''] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (!size || (first === '' && last === '')) return undefined;
  if (first === '') return { start: Math.max(0, size - Number(last)), end: size - 1 };
  if (last !== '' && Number(last) < Number(first)) return undefined;
  return { start: Number(first), end: last === '' ? size - 1 : Math.min(Number(last), size - 1) };
}

/** The whole file, or the part that media players and resumed downloads ask for. */
export async function sendFile({ req, res }: Exchange, path: string, headers: OutgoingHttpHeaders): Promise<void> {
  const { fd, size } = openFile(path);
  const range = readRange(req.headers.range, size);
  // Both ends are inclusive. An empty file gets an end of -1, which makes the Content-Length below
  // 0.
  const { start, end } = range ?? { start: 0, end: size - 1 };
  if (range && start >= size) {
    closeSync(fd);
    res.writeHead(416, { 'Content-Range': `bytes */${size}` }).end();
    return;
  }
  res.writeHead(range ? 206 : 200, {
    ...headers,
    'Accept-Ranges': 'bytes',
    'Content-Length': end + 1 - start,
    'X-Content-Type-Options': 'nosniff',
    ...(range && { 'Content-Range': `bytes ${start}-${end}/${size}` }),
  });
  // HEAD gets the same headers as GET, without the body; an empty file has no last byte that a
  // stream could read up to.
  if (!size || req.method === 'HEAD') {
    closeSync(fd);
    res.end();
    return;
  }
  // With a descriptor given, the stream ignores its path.
  await transfer(createReadStream('', { fd, start, end }), res);
}

/**
 * Serves no ranges and sends no Content-Length, as the compressed size is known only at the end.
 * `Vary` keeps caches from giving the compressed form to a client that didn't ask for it.
 */
export async function sendCompressed({ res }: Exchange, path: string, headers: OutgoingHttpHeaders): Promise<void> {
  const { fd } = openFile(path);
  res.writeHead(200, { ...headers, 'Content-Encoding': 'gzip', Vary: 'Origin, Accept-Encoding' });
  await transfer(createReadStream('', { fd }), createGzip(), res);
}
