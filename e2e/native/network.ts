/** The native halves of XMLHttpRequest and fetch. Requests for the hosted services go to the local backend. */
import { type IncomingMessage, type RequestOptions, request } from 'node:http';
import { buffer } from 'node:stream/consumers';
import { functionPages } from '../../backend/functions/pages.ts';
import type { Engine } from './engine';
import { EventEmitter } from './standIns';

const PUSH_SERVICE = 'exp.host';
export const PUSH_TOKEN = 'ExponentPushToken[stand-in]';

type HeaderList = [string, string][];
interface Body {
  string?: string;
  base64?: string;
}
interface Query {
  method: string;
  url: string;
  headers: Record<string, string>;
  data?: Body;
  incrementalUpdates: boolean;
}

/** Where the local backend serves an address of the hosted one. */
function localPathOf({ host, pathname, search }: URL): string {
  // The first rule must stay ahead of the second, which would match its hosts too. The identity
  // hosts stay in the path as its first segment; other googleapis.com hosts lose theirs.
  const path = pathname + search;
  if (/^(identitytoolkit|securetoken)\.googleapis\.com$/.test(host)) return `/${host}${path}`;
  if (host.endsWith('.googleapis.com')) return path;
  // `europe-west1-demo.cloudfunctions.net/join?x=1` gives the region `europe-west1` and the
  // project `demo`, hence `/demo/europe-west1/join?x=1`. A name found in `functionPages` keeps its
  // plain path, `/join?x=1`.
  const [, region, project] = /^(\w+-\w+)-(.+)\.cloudfunctions\.net$/.exec(host) ?? [];
  // An unknown host is an error, so that no test reaches the real network by accident. Thrown
  // inside the promise of `send`, it arrives as a failed request.
  if (!region) throw new Error(`${host} can't be reached from a test`);
  return pathname.slice(1) in functionPages ? path : `/${project}/${region}${path}`;
}

/** Expo's response extends this class and reads its getters through `super`. */
class NativeResponse extends EventEmitter {
  /**
   * Stands until `start` replaces it. The answer for the push service relies on the status and
   * headers given here, as it sets the content alone.
   */
  answer: { status?: number; headers: object; content: Buffer } = {
    status: 200,
    headers: {},
    content: Buffer.alloc(0),
  };
  get status() {
    return this.answer.status;
  }
  get _rawHeaders() {
    return Object.entries(this.answer.headers);
  }
  async text() {
    return this.answer.content.toString();
  }
  async arrayBuffer() {
    // A Buffer can be a slice of a larger shared pool. The copy has a buffer of its own, which
    // holds this answer's bytes and no others.
    return Uint8Array.from(this.answer.content).buffer;
  }
}

export class Network {
  /**
   * Lets `abortRequest` find a request by its id. An id that isn't in the map is ignored.
   */
  private readonly open = new Map<number, AbortController>();
  private lastId = 0;

  constructor(
    private readonly engine: Engine,
    private readonly port: number,
  ) {}

  /** React Native's `Networking` module, whose arguments differ between the platforms. */
  xhrModule(platform: 'ios' | 'android') {
    // On iOS the native side picks the id and must tell it before the request starts, because
    // every later event carries it. On Android the caller brings its own id.
    const ios = (query: Query, tellId: (id: number) => void) => {
      tellId(++this.lastId);
      void this.answerXhr(this.lastId, query);
    };
    const android = (
      method: string,
      url: string,
      id: number,
      list: HeaderList,
      data: Body,
      _: string,
      incrementalUpdates: boolean,
    ) => void this.answerXhr(id, { method, url, headers: Object.fromEntries(list), data, incrementalUpdates });
    return { sendRequest: { ios, android }[platform], abortRequest: (id: number) => this.open.get(id)?.abort() };
  }

  /** Expo's `ExpoFetchModule`. Bodies arrive whole: nothing streams through fetch. */
  fetchModule() {
    const network = this;
    class NativeRequest {
      private readonly abort = new AbortController();
      constructor(private readonly response: NativeResponse) {}
      async start(url: string, init: { method?: string; headers: HeaderList }, body: Uint8Array | null) {
        // Answered on the spot, as the local backend has no place for this host and `localPathOf`
        // would refuse it.
        if (new URL(url).host === PUSH_SERVICE) {
          this.response.answer.content = Buffer.from(JSON.stringify({ data: { expoPushToken: PUSH_TOKEN } }));
          return;
        }
        const headers = Object.fromEntries(init.headers);
        const answer = await network.send(url, { method: init.method, headers, signal: this.abort.signal }, body);
        // Set only once the whole body has been read, so the response never shows a status with
        // half its content. The abort signal covers the reading as well.
        this.response.answer = { status: answer.statusCode, headers: answer.headers, content: await buffer(answer) };
      }
      cancel() {
        this.abort.abort();
      }
    }
    return { NativeRequest, NativeResponse };
  }

  /**
   * Plays one request as events, in the order response, data, completion. It handles its own
   * failures, so callers needn't wait for it.
   */
  private async answerXhr(id: number, { method, url, headers, data, incrementalUpdates }: Query): Promise<void> {
    const abort = new AbortController();
    this.open.set(id, abort);
    const emit = (event: string, ...details: unknown[]) => this.engine.emit(event, [id, ...details]);
    try {
      const body = data?.base64 ? Buffer.from(data.base64, 'base64') : data?.string;
      const answer = await this.send(url, { method, headers, signal: abort.signal }, body);
      emit('didReceiveNetworkResponse', answer.statusCode, answer.headers, url);
      // `setEncoding` holds back a character whose bytes are split between two chunks, which
      // decoding chunk by chunk would garble.
      if (incrementalUpdates)
        for await (const chunk of answer.setEncoding('utf8')) emit('didReceiveNetworkIncrementalData', chunk, 0, -1);
      else emit('didReceiveNetworkData', (await buffer(answer)).toString());
      emit('didCompleteNetworkResponse', '', false);
    } catch (error) {
      // An aborted request stays silent, because the bundle ended it itself. Other failures, an
      // unknown host among them, reach the bundle as a completion with an error text.
      if (!abort.signal.aborted) emit('didCompleteNetworkResponse', String(error), false);
    }
  }

  /**
   * Resolves when the headers arrive, with the body still to be read by the caller. An HTTP error
   * status resolves too; only a refused host, a broken connection or an abort rejects.
   */
  private send(url: string, options: RequestOptions, body?: Uint8Array | string | null): Promise<IncomingMessage> {
    return new Promise((resolve, reject) => {
      const path = localPathOf(new URL(url));
      // The local host, port and path come after the spread, so the options can't redirect the
      // request elsewhere.
      request({ ...options, host: '127.0.0.1', port: this.port, path }, resolve)
        .on('error', reject)
        .end(body ?? undefined);
    });
  }
}
