/** Ordered messages both ways over plain HTTP requests, in the protocol of the client SDK's browser and phone builds. */
import { randomUUID } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import type { Call } from '../http.ts';
import { type JsonObject, parseObject } from '../json.ts';
import { failureOf } from './failure.ts';

const KEEPALIVE_MS = 30_000;
const BEAT_MS = KEEPALIVE_MS - 5_000;
/** A client that hasn't come back for this long is gone. */
const PATIENCE_MS = 2 * KEEPALIVE_MS;
/** A streamed answer stays in the page's memory until it ends. */
const LONGEST_ANSWER = 4 << 20;
const PROTOCOL_VERSION = 8;
const SERVER_VERSION = 12;

const STREAM_HEADERS = {
  'Content-Type': 'text/plain; charset=utf-8',
  'Cache-Control': 'no-store',
  'X-Content-Type-Options': 'nosniff',
};

/** The length counts UTF-16 units, as the reader slices a string. */
function frame(content: unknown): string {
  const text = JSON.stringify(content);
  return `${text.length}\n${text}`;
}

function answer(res: ServerResponse, content: unknown): void {
  const text = frame(content);
  res.writeHead(200, { ...STREAM_HEADERS, 'Content-Length': Buffer.byteLength(text) });
  res.end(text);
}

/** What happens at the server's end of a channel. */
export interface Peer {
  /** What this throws reaches the client and ends the exchange. */
  onMessage(message: JsonObject): void;
  onClose(): void;
}

interface Outgoing {
  number: number;
  content: unknown;
}

export class Channel {
  readonly id = randomUUID();
  private readonly peer: Peer;
  /** How many messages of the client have been handled. */
  private received = 0;
  private lastNumber = 0;
  /** Not yet confirmed by the client. */
  private unconfirmed: Outgoing[] = [];
  /** The open request through which messages reach the client. */
  private outlet: ServerResponse | undefined;
  /** Some clients see an answer only once it ends. */
  private streaming = true;
  private lastWritten = 0;
  private charactersWritten = 0;
  private flushing = false;
  private failed = false;
  private closed = false;
  private readonly beat: NodeJS.Timeout;
  private patience: NodeJS.Timeout | undefined;

  constructor(
    connect: (channel: Channel) => Peer,
    /** Runs the given function once everything that it may report is on disk. */
    private readonly stored: (tell: () => void) => void,
    private readonly onEnd: () => void,
  ) {
    this.beat = setInterval(() => this.push(['noop']), BEAT_MS);
    this.beat.unref?.(); // in a test environment that resembles a page, timers are numbers
    this.awaitClient();
    this.peer = connect(this);
  }

  private awaitClient(): void {
    clearTimeout(this.patience);
    this.patience = setTimeout(() => this.close(), PATIENCE_MS);
    this.patience.unref?.();
  }

  open({ req, res }: Call): void {
    // A browser opens six connections per host for all its tabs, and each channel holds one. Browsers take
    // every name below localhost for this machine, so each channel's held request gets a name of its own.
    const usesNames =
      /^localhost(:|$)/.test(req.headers.host ?? '') && /Chrome|Firefox/.test(req.headers['user-agent'] ?? '');
    const hostPrefix = usesNames ? `c${this.id.slice(0, 8)}` : '';
    res.setHeader('X-HTTP-Session-Id', this.id);
    answer(res, [[0, ['c', this.id, hostPrefix, PROTOCOL_VERSION, SERVER_VERSION, KEEPALIVE_MS]]]);
  }

  receive(form: URLSearchParams): void {
    const first = Number(form.get('ofs')) || 0;
    for (let index = 0; ; index++) {
      const text = form.get(`req${index}___data__`);
      if (text === null || this.closed || this.failed) return;
      if (first + index < this.received) continue; // the client has sent this request again
      this.received = first + index + 1;
      try {
        this.peer.onMessage(parseObject(text));
      } catch (error) {
        this.fail(error);
      }
    }
  }

  /**
   * The channel's last message. The client resends later messages in a new channel, so none of them
   * is handled here.
   */
  fail(error: unknown): void {
    const { httpStatus: code, status, message } = failureOf(error);
    this.send({ error: { code, status, message } });
    this.failed = true;
  }

  acknowledge({ res, url }: Call): void {
    this.confirm(url);
    answer(res, [this.outlet ? 1 : 0, this.lastNumber, this.unconfirmed.length]);
  }

  /** The request tells up to which number the client has everything. */
  private confirm(url: URL): number {
    const confirmed = Number(url.searchParams.get('AID')) || 0;
    this.unconfirmed = this.unconfirmed.filter(({ number }) => number > confirmed);
    return confirmed;
  }

  attach({ res, url }: Call): void {
    this.lastWritten = this.confirm(url);
    this.endAnswer();
    clearTimeout(this.patience);
    this.streaming = url.searchParams.get('CI') !== '1';
    this.outlet = res;
    this.charactersWritten = 0;
    res.writeHead(200, { ...STREAM_HEADERS, 'X-Accel-Buffering': 'no' });
    res.on('close', () => {
      if (this.outlet === res) this.detach();
    });
    // A client that sees no byte within a few round trips takes the path for a buffering proxy.
    if (this.streaming && !this.unconfirmed.length) this.push(['noop']);
    else this.flush();
  }

  private detach(): void {
    this.endAnswer();
    this.awaitClient();
  }

  private endAnswer(): void {
    const { outlet } = this;
    this.outlet = undefined; // first, because ending it fires its listener
    outlet?.end();
  }

  send(message: object): void {
    this.push([message]);
  }

  private push(content: unknown): void {
    if (this.closed || this.failed) return;
    this.unconfirmed.push({ number: ++this.lastNumber, content });
    this.flush();
  }

  /** Whatever is sent in one turn travels together. */
  private flush(): void {
    if (this.flushing) return;
    this.flushing = true;
    queueMicrotask(() =>
      this.stored(() => {
        this.flushing = false;
        this.write();
      }),
    );
  }

  private write(): void {
    const messages = this.unconfirmed.filter(({ number }) => number > this.lastWritten);
    if (!this.outlet || !messages.length) return;
    const text = frame(messages.map(({ number, content }) => [number, content]));
    this.lastWritten = this.lastNumber;
    this.charactersWritten += text.length;
    this.outlet.write(text);
    if (this.streaming && this.charactersWritten <= LONGEST_ANSWER) return;
    this.detach();
  }

  close(): void {
    if (this.closed) return;
    this.closed = true;
    clearInterval(this.beat);
    clearTimeout(this.patience);
    this.endAnswer();
    this.peer.onClose();
    this.onEnd();
  }
}
