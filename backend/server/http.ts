/** What every part of the server shares about requests and answers. */
import type { IncomingMessage, ServerResponse } from 'node:http';

export interface Exchange {
  req: IncomingMessage;
  res: ServerResponse;
  /** As the client named it, so its origin is the address under which this server was reached. */
  url: URL;
}
export interface Call extends Exchange {
  body: Buffer;
}

export const HTTP_OF: Record<string, number> = {
  INVALID_ARGUMENT: 400,
  FAILED_PRECONDITION: 400,
  OUT_OF_RANGE: 400,
  UNAUTHENTICATED: 401,
  PERMISSION_DENIED: 403,
  NOT_FOUND: 404,
  ABORTED: 409,
  ALREADY_EXISTS: 409,
  RESOURCE_EXHAUSTED: 429,
  CANCELLED: 499,
  INTERNAL: 500,
  DATA_LOSS: 500,
  UNKNOWN: 500,
  UNIMPLEMENTED: 501,
  UNAVAILABLE: 503,
  DEADLINE_EXCEEDED: 504,
};
export const RPC_OF: Record<string, number> = {
  CANCELLED: 1,
  UNKNOWN: 2,
  INVALID_ARGUMENT: 3,
  DEADLINE_EXCEEDED: 4,
  NOT_FOUND: 5,
  ALREADY_EXISTS: 6,
  PERMISSION_DENIED: 7,
  RESOURCE_EXHAUSTED: 8,
  FAILED_PRECONDITION: 9,
  ABORTED: 10,
  OUT_OF_RANGE: 11,
  UNIMPLEMENTED: 12,
  INTERNAL: 13,
  UNAVAILABLE: 14,
  DATA_LOSS: 15,
  UNAUTHENTICATED: 16,
};

/** A refusal that the caller is told of. Any other error stays in the server's own log. */
export class RequestError extends Error {
  constructor(
    readonly status: string,
    message: string,
    readonly details?: unknown,
    readonly httpStatus = HTTP_OF[status] ?? 500,
  ) {
    super(message);
  }
}

export const badRequest = (message: string): RequestError => new RequestError('INVALID_ARGUMENT', message);
const brokenOff = () => new RequestError('CANCELLED', 'The request was broken off');

/** Whatever exceeds the limit is read and dropped, since a client that is cut off never sees the answer. */
export function readBody(req: IncomingMessage, limit: number): Promise<Buffer> {
  return new Promise((resolve, reject) => {
    const parts: Buffer[] = [];
    let size = 0;
    req
      .on('data', (part: Buffer) => {
        size += part.length;
        if (size <= limit) parts.push(part);
        else parts.length = 0;
      })
      .on('end', () =>
        size <= limit
          ? resolve(Buffer.concat(parts))
          : reject(new RequestError('INVALID_ARGUMENT', `More than ${limit} bytes`, undefined, 413)),
      )
      .on('error', () => reject(brokenOff()));
  });
}

/**
 * The body in pieces, for what is too big to keep in memory. Whatever nobody takes is dropped, since a client that is
 * cut off never sees the answer.
 */
export async function* bodyParts(req: IncomingMessage): AsyncGenerator<Buffer, void> {
  try {
    yield* req.iterator({ destroyOnReturn: false });
  } catch {
    throw brokenOff();
  } finally {
    req.resume();
  }
}

export function decodePath(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    throw badRequest('Malformed address');
  }
}

export function sendJson(res: ServerResponse, status: number, body: unknown): void {
  const text = JSON.stringify(body);
  res.writeHead(status, {
    'Content-Type': 'application/json; charset=utf-8',
    'Content-Length': Buffer.byteLength(text),
    'X-Content-Type-Options': 'nosniff',
  });
  res.end(text);
}

export function sendError(res: ServerResponse, error: unknown): void {
  const known = error instanceof RequestError ? error : new RequestError('INTERNAL', 'INTERNAL');
  if (known !== error) console.error(error);
  if (res.headersSent) {
    res.destroy(); // half an answer must not look like a whole one
    return;
  }
  const { httpStatus: code, status, message, details } = known;
  sendJson(res, code, { error: { code, status, message, details } });
}
