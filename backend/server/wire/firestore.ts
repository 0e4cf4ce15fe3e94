/** Answers the official document SDK: two streamed calls (Listen and Write) and the plain ones. */
import { AuthError } from '../accounts/error.ts';
import { Indexes } from '../documents/indexes.ts';
import type { Documents } from '../documents/store.ts';
import { badRequest, type Call, RequestError, sendError, sendJson } from '../http.ts';
import { parseObject } from '../json.ts';
import type { Rules } from '../rules/contract.ts';
import type { Session } from '../session.ts';
import { Access, type Faults } from './access.ts';
import { Calls } from './calls.ts';
import { Channel, type Peer } from './channel.ts';
import { ListenStream } from './listenStream.ts';
import { Meter } from './meter.ts';
import { WriteStream } from './writeStream.ts';

/** Who sends this Authorization header; null without one. */
export type Authenticate = (header: string | undefined) => Session | null;

export interface Restrictions {
  /** The text of the deployed indexes file. Without it, every query finds its index. */
  indexes?: string;
  faults?: Faults;
  meter?: Meter;
}

/** For a channel whose client only gets the error. */
const NOBODY: Peer = { onMessage() {}, onClose() {} };

/**
 * Keeps the open channels and answers the plain calls. Both ways go through the same Access and
 * the same Meter, so restrictions and counting agree whether a client streams or not.
 */
export class FirestoreServer {
  /**
   * By session ID. A channel takes itself out when it ends, whether the client, its patience or
   * the server ended it.
   */
  private readonly channels = new Map<string, Channel>();
  private readonly access: Access;
  private readonly calls: Calls;
  private readonly meter: Meter;

  constructor(
    private readonly documents: Documents,
    private readonly authenticate: Authenticate,
    rules: Rules | undefined,
    { indexes, faults = {}, meter = new Meter() }: Restrictions = {},
  ) {
    // Without the text there is no Indexes object at all, which differs from a file that lists
    // none: that one refuses queries.
    this.access = new Access(rules, indexes === undefined ? undefined : new Indexes(indexes), faults, meter);
    this.calls = new Calls(documents, this.access, meter);
    this.meter = meter;
  }

  close(): void {
    // Each close removes its channel from the map, so the loop goes over a copy.
    for (const channel of [...this.channels.values()]) channel.close();
  }

  /**
   * Turns a refused token into an error that the client can read. Whatever else goes wrong in
   * authenticating is passed on unchanged.
   */
  private sessionOf(header: string | undefined): Session | null {
    try {
      return this.authenticate(header);
    } catch (error) {
      if (!(error instanceof AuthError)) throw error;
      // Only this status makes the client fetch a new token.
      const status = error.message === 'TOKEN_EXPIRED' ? 'UNAUTHENTICATED' : 'INVALID_ARGUMENT';
      throw new RequestError(status, 'The token is invalid');
    }
  }

  /** /google.firestore.v1.Firestore/{Listen|Write}/channel */
  channel(call: Call, method: string): void {
    const { url, res, req, body } = call;
    // Parsed only where it is needed, as a GET has no form.
    const form = () => new URLSearchParams(body.toString());
    const id = url.searchParams.get('SID');
    if (!id) {
      this.openChannel(call, method, form());
      return;
    }
    const channel = this.channels.get(id);
    if (url.searchParams.get('TYPE') === 'terminate') {
      // A channel that is already gone gets the same 200, so a client may repeat its goodbye.
      channel?.close();
      res.writeHead(200).end();
    } else if (!channel) res.writeHead(400, { 'Content-Type': 'text/plain' }).end('Unknown SID');
    else if (req.method === 'GET') channel.attach(call);
    else {
      // Handled before the acknowledgement, so that its counts include the replies that the
      // messages caused at once.
      channel.receive(form());
      channel.acknowledge(call);
    }
  }

  private openChannel(call: Call, method: string, form: URLSearchParams): void {
    // The client puts its headers into a form field, one to a line: 'Authorization:Bearer x' gives
    // 'Bearer x'.
    const header = /^authorization:(.*)$/im.exec(form.get('headers') ?? '')?.[1]?.trim();
    // The constructor calls connect before this variable has a value, which is why the channel is
    // handed over as opened. The last function runs only when the channel ends, and by then the
    // variable is set.
    const channel = new Channel(
      opened => this.connect(opened, method, header),
      this.documents.stored,
      () => this.channels.delete(channel.id),
    );
    this.channels.set(channel.id, channel);
    channel.open(call);
    // Messages may come with the opening request. Replies to them wait in the channel until the
    // client attaches a request for them.
    channel.receive(form);
  }

  private connect(channel: Channel, method: string, header: string | undefined): Peer {
    try {
      const session = this.sessionOf(header);
      return method === 'Write'
        ? new WriteStream(channel, this.documents, this.access.guardFor(session))
        : new ListenStream(channel, { documents: this.documents, access: this.access, meter: this.meter, session });
    } catch (error) {
      // The error is queued and reaches the client once it listens. Throwing instead would leave
      // the constructor without a channel to carry it.
      channel.fail(error);
      return NOBODY;
    }
  }

  /** POST /v1/projects/…/databases/…/documents[/path]:method */
  call({ req, res, url, body }: Call): void {
    try {
      // Splits at the last colon: /v1/projects/test/databases/(default)/documents:commit gives the
      // parent projects/test/databases/(default)/documents and the method commit.
      const [, parent, method] = /^\/v1\/(.*):(\w+)$/.exec(decodePath(url.pathname)) ?? [];
      if (parent === undefined || method === undefined) throw new RequestError('NOT_FOUND', 'Unknown address');
      const session = this.sessionOf(req.headers.authorization);
      const answer = this.calls.answer(method, parent, parseObject(body.toString()), session);
      // Even a read may show what is not on disk yet.
      this.documents.stored(() => sendJson(res, 200, answer));
    } catch (error) {
      // Errors go out at once; only answers wait for the disk.
      sendError(res, error);
    }
  }
}

/**
 * A broken escape such as %zz makes decodeURIComponent throw, and the client gets a bad request
 * instead of an internal error.
 */
function decodePath(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    throw badRequest('Malformed address');
  }
}
