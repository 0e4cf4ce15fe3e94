/** What the client SDK's browser and phone builds expect of their surroundings, for tests under Node. */
import { setInterval as each, setTimeout as later } from 'node:timers';
import { runInThisContext } from 'node:vm';

// The phone preset puts native modules in place of Node's own fetch; this is the original.
const ownFetch: typeof fetch = runInThisContext('fetch');

let connected = true;
const running = new Set<AbortController>();

/** Switches the network: going offline aborts running requests and refuses new ones. */
export function setConnected(value: boolean): void {
  connected = value;
  if (!value) for (const request of running) request.abort();
}

globalThis.fetch = async (input, init) => {
  if (!connected) throw new TypeError('Network request failed');
  const cut = new AbortController();
  init?.signal?.addEventListener('abort', () => cut.abort(init.signal?.reason));
  running.add(cut); // a streamed response continues after its headers, so it stays abortable
  return ownFetch(input, { ...init, signal: cut.signal });
};

/** Transactions and counts ask through this; live channels use fetch. */
class Request {
  readyState = 0;
  status = 0;
  statusText = '';
  responseText = '';
  onreadystatechange: (() => void) | null = null;
  private method = 'GET';
  private url = '';
  private readonly headers: Record<string, string> = {};
  private readonly stop = new AbortController();

  open(method: string, url: string): void {
    this.method = method;
    this.url = url;
  }
  setRequestHeader(name: string, value: string): void {
    this.headers[name] = value;
  }
  getResponseHeader(): null {
    return null;
  }
  getAllResponseHeaders(): string {
    return '';
  }
  abort(): void {
    this.stop.abort();
  }
  send(body: string): void {
    const { method, headers } = this;
    fetch(this.url, { method, headers, body, signal: this.stop.signal })
      .then(async answer => {
        this.responseText = await answer.text();
        this.status = answer.status;
      })
      .catch(() => {
        this.status = 0;
      })
      .finally(() => {
        this.readyState = 4;
        this.onreadystatechange?.();
      });
  }
}
Object.assign(globalThis, { XMLHttpRequest: Request });

/**
 * A test stands still while it compiles a screen, on a busy machine for longer than the client waits for an answer. Each
 * standstill counts as a second, so that the answers that came meanwhile are heard first.
 */
function afterListening(run: (...given: unknown[]) => void, ms: number, ...rest: unknown[]) {
  let left = Math.ceil(ms / 1000);
  const timer = each(() => {
    if (--left > 0) return;
    clearInterval(timer);
    run(...rest);
  }, 1000);
  return timer;
}

// Closing the client cancels neither a live channel's 45 s watchdog nor the pause before it tries a transaction again
// that failed offline. They must not keep the test process waiting.
const patient = (run: () => void, ms = 0, ...rest: unknown[]) => {
  const timer = (ms >= 10_000 ? afterListening : later)(run, ms, ...rest) as unknown as NodeJS.Timeout;
  if (ms >= 20_000 || !connected) timer.unref();
  return timer;
};
globalThis.setTimeout = Object.assign(patient, later) as typeof globalThis.setTimeout;
