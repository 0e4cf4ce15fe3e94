/** The entry point of every request: the origin check, routing, and error responses. */
import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http';
import type { Accounts } from './accounts/index.ts';
import type { Callables } from './callables.ts';
import type { Files } from './files/index.ts';
import { badRequest, type Call, type Exchange, RequestError, readBody, sendError, sendJson } from './http.ts';
import type { Backend } from './index.ts';
import type { Origins } from './origins.ts';
import { answerPage, type Page } from './pages.ts';
import { serveSite } from './site.ts';
import type { FirestoreServer } from './wire/firestore.ts';

/** Ten megabytes of documents, which arrive percent-encoded. */
const LARGEST_BODY = 30 << 20;
/**
 * The captured word, Listen or Write, goes on to documents.channel. Anything after /channel makes
 * the path fall through to the later branches of route.
 */
const STREAM = /^\/google\.firestore\.v1\.Firestore\/(Listen|Write)\/channel$/;
const ACCOUNTS = /^\/(identitytoolkit|securetoken)\.googleapis\.com\//;

export interface Parts {
  origins: Origins;
  documents: FirestoreServer;
  accounts: Accounts;
  files: Files;
  callables: Callables;
  pages: Map<string, Page>;
  site?: string;
  backend: Backend;
}

/**
 * The Host header supplies the origin, so admit compares against the name that the client used.
 */
function addressOf({ url, headers }: IncomingMessage): URL {
  try {
    return new URL(`http://${headers.host}${url}`);
  } catch {
    throw badRequest('Malformed address');
  }
}

/** Lets a page of the application read the answer. With credentials, browsers refuse '*'. */
function openTo(origin: string, req: IncomingMessage, res: ServerResponse): void {
  res.setHeader('Access-Control-Allow-Origin', origin);
  res.setHeader('Access-Control-Allow-Credentials', 'true');
  res.setHeader(
    'Access-Control-Expose-Headers',
    'X-HTTP-Session-Id, X-Goog-Upload-URL, X-Goog-Upload-Status, X-Goog-Upload-Size-Received',
  );
  if (req.method !== 'OPTIONS') return;
  res.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE');
  // Echoes the names the browser asks about, since '*' is no wildcard for requests with
  // credentials.
  res.setHeader('Access-Control-Allow-Headers', req.headers['access-control-request-headers'] ?? '');
  res.setHeader('Access-Control-Max-Age', '7200');
}

export function createFront({ backend, origins, pages, site, ...parts }: Parts): RequestListener {
  const admit = ({ req, res, url }: Exchange): void => {
    if (!origins.answersTo(url)) throw new RequestError('PERMISSION_DENIED', `This server isn't ${url.host}`);
    const { origin } = req.headers;
    // Set before the early return below, so that a cache also keeps answers to requests without an
    // Origin apart.
    res.setHeader('Vary', 'Origin');
    if (origin === undefined) return;
    if (!origins.allows(origin, url.origin))
      throw new RequestError('PERMISSION_DENIED', `Pages of ${origin} may not ask here`);
    // Set ahead of routing, these headers also go out with later errors, which the page can then
    // read.
    openTo(origin, req, res);
  };

  /** Respond only once the data is on disk, so that a power cut can't undo it. */
  const tell = async (call: Call, answer: unknown): Promise<void> => {
    await new Promise<void>(backend.docs.stored);
    sendJson(call.res, 200, answer);
  };

  const route = async (exchange: Exchange): Promise<void> => {
    const { req, url } = exchange;
    const path = url.pathname;
    // Files get the request with its body still unread, so LARGEST_BODY isn't applied here.
    if (path.startsWith('/v0/b/')) return parts.files.handle(exchange);
    const call: Call = { ...exchange, body: await readBody(req, LARGEST_BODY) };
    const stream = STREAM.exec(path)?.[1];
    if (stream) return parts.documents.channel(call, stream);
    if (path.startsWith('/v1/projects/')) return parts.documents.call(call);
    if (ACCOUNTS.test(path)) return tell(call, parts.accounts.answer(call));
    // For /outbox/3 the split gives '', 'outbox' and '3', so the key is 'outbox'. Pages win over a
    // site folder of the same name.
    const page = pages.get(path.split('/')[1] ?? '');
    if (page) return answerPage(page, call, backend);
    if (site && (req.method === 'GET' || req.method === 'HEAD')) return serveSite(site, exchange);
    // Without a site, a GET can end here too. The answer is awaited before tell, so changes made
    // by then are covered by its wait for the disk.
    return tell(call, await parts.callables.answer(call));
  };

  const handle = async (req: IncomingMessage, res: ServerResponse): Promise<void> => {
    try {
      const exchange = { req, res, url: addressOf(req) };
      admit(exchange);
      // A preflight ends here, after admit has set its headers. Without the await, a rejection of
      // route would escape the catch and leave the request unanswered.
      if (req.method === 'OPTIONS') res.writeHead(204).end();
      else await route(exchange);
    } catch (error) {
      sendError(res, error);
    }
  };
  return (req, res) => void handle(req, res);
}
