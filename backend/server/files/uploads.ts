/** Resumable uploads, sent in chunks. */
import { randomUUID } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { badRequest, bodyParts, type Exchange, RequestError } from '../http.ts';
import type { Session } from '../session.ts';
import type { Draft } from './draft.ts';
import { type Description, type FileFacts, toResource } from './facts.ts';

/**
 * 24 hours, counted from the start of an upload and not from its last piece.
 */
const PATIENCE_MS = 24 * 3_600_000;

/** What a request is about, and who asks. */
export interface Place {
  bucket: string;
  name: string;
  session: Session | null;
}
export interface Target extends Place {
  description: Description;
  /** Which checksum the content must have, if the sender knows it. */
  md5Hash?: string;
}

interface Upload {
  target: Target;
  draft: Draft;
  startedAt: number;
  /** Once everything has arrived. */
  facts?: FileFacts;
  /** The request that is being answered. */
  request?: IncomingMessage;
  /** Ends with the last request so far. */
  turn: Promise<unknown>;
}

export const uploadHeader = ({ headers }: IncomingMessage, name: string): string =>
  String(headers[`x-goog-upload-${name}`] ?? '');

/**
 * Keeps open uploads in memory under random ids, so a restart forgets them. The requests of one
 * upload run one after the other through its turn. A finished upload stays known, so that a client
 * can ask again.
 */
export class Uploads {
  private readonly uploads = new Map<string, Upload>();

  constructor(private readonly keep: (draft: Draft, target: Target) => Promise<FileFacts>) {}

  start(target: Target, draft: Draft): string {
    const now = Date.now();
    // Old uploads are removed whenever a new one starts; there is no timer.
    for (const [id, { startedAt }] of this.uploads) if (startedAt < now - PATIENCE_MS) this.end(id);
    const id = randomUUID();
    this.uploads.set(id, { target, draft, startedAt: now, turn: Promise.resolve() });
    return id;
  }

  private end(id: string): void {
    const upload = this.uploads.get(id);
    this.uploads.delete(id);
    // Once there are facts, the content belongs to a stored file and must not be discarded.
    if (upload && !upload.facts) void upload.draft.discard();
  }

  async continue(id: string, exchange: Exchange): Promise<object> {
    const upload = this.uploads.get(id);
    if (!upload) throw new RequestError('NOT_FOUND', 'Unknown upload');
    upload.request?.destroy(); // a new request means that the client has abandoned this one
    upload.request = exchange.req;
    // Waits for the abandoned request to end, so that draft.size is settled before the offset is
    // compared.
    const turn = upload.turn.then(() => this.step(id, upload, exchange));
    const done = () => {
      if (upload.request === exchange.req) upload.request = undefined;
    };
    // Handles success and failure alike, so turn never rejects and a failed piece doesn't block
    // the next. done clears the request only if no newer one has taken its place.
    upload.turn = turn.then(done, done);
    return turn;
  }

  private async step(id: string, upload: Upload, { req, res }: Exchange): Promise<object> {
    const commands = uploadHeader(req, 'command').split(/,\s*/);
    if (commands.includes('cancel')) {
      this.end(id);
      res.setHeader('X-Goog-Upload-Status', 'cancelled');
      return {};
    }
    const { draft } = upload;
    if (commands.includes('upload') && !upload.facts) {
      // A piece must start where the content ends: after 3 bytes, offset 2 would repeat one and
      // offset 4 leave a gap.
      if (uploadHeader(req, 'offset') !== String(draft.size))
        throw badRequest(`${draft.size} bytes have arrived so far`);
      await draft.append(bodyParts(req));
    }
    // One request may both upload and finalize, in this order. A repeated finalize skips this and
    // gets the same facts.
    if (commands.includes('finalize') && !upload.facts) await this.finish(id, upload);
    res.setHeader('X-Goog-Upload-Status', upload.facts ? 'final' : 'active');
    res.setHeader('X-Goog-Upload-Size-Received', draft.size);
    return upload.facts ? toResource(upload.facts) : {};
  }

  private async finish(id: string, upload: Upload): Promise<void> {
    try {
      upload.facts = await this.keep(upload.draft, upload.target);
    } catch (refused) {
      // Content that was refused can't be mended by further pieces, so the upload ends and its
      // draft goes.
      this.end(id);
      throw refused;
    }
  }

  clear(): void {
    for (const id of [...this.uploads.keys()]) this.end(id);
  }
}
