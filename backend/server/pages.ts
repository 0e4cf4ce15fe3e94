/** Small pages beside the application: the outbox, the links in its mails, the payment page. */
import { type Call, sendJson } from './http.ts';
import type { Backend } from './index.ts';
import { sendFile } from './sendFile.ts';

export interface PageRequest {
  method: string;
  /** What follows the page's own name, without a leading slash. */
  rest: string;
  query: URLSearchParams;
  /** The fields of a submitted form. */
  form: URLSearchParams;
  /** The same as it was sent, for a request that isn't a form. */
  body: string;
  /** The address under which this server was reached. */
  origin: string;
  /** By the connection itself, which no header can fake. */
  isFromThisMachine: boolean;
  backend: Backend;
}
export type PageAnswer =
  | { status?: number; html: string }
  | { status?: number; json: unknown }
  | { file: string; type: string }
  | { redirect: string }
  | { status: number };
export type Page = (request: PageRequest) => PageAnswer | Promise<PageAnswer>;
/** By the first part of their path: `outbox` answers /outbox and all below it. */
export type Pages = Record<string, Page>;

/** Framing is forbidden, against clickjacking. */
const HEADERS = {
  'Cache-Control': 'no-store',
  'Content-Security-Policy': "frame-ancestors 'none'",
  'Referrer-Policy': 'same-origin',
  'X-Content-Type-Options': 'nosniff',
};

const LOOPBACK = /^(::ffff:)?127\.|^::1$/;

export async function answerPage(page: Page, call: Call, backend: Backend): Promise<void> {
  const { req, res, url, body } = call;
  const answer = await page({
    method: req.method ?? 'GET',
    rest: url.pathname.split('/').slice(2).join('/'),
    query: url.searchParams,
    form: new URLSearchParams(body.toString()),
    body: body.toString(),
    origin: url.origin,
    isFromThisMachine: LOOPBACK.test(req.socket.remoteAddress ?? ''),
    backend,
  });
  await new Promise<void>(backend.docs.stored);
  if ('file' in answer) await sendFile(call, answer.file, { 'Content-Type': answer.type });
  else if ('redirect' in answer) res.writeHead(303, { Location: answer.redirect }).end();
  else if ('json' in answer) sendJson(res, answer.status ?? 200, answer.json);
  else if ('html' in answer)
    res.writeHead(answer.status ?? 200, { ...HEADERS, 'Content-Type': 'text/html; charset=utf-8' }).end(answer.html);
  else res.writeHead(answer.status).end();
}

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
export const escapeHtml = (text: string): string => text.replace(/[&<>"']/g, sign => ENTITIES[sign] ?? sign);

/** `body` is trusted markup; everything that people have written goes through escapeHtml first. */
export const layout = (title: string, body: string): string => `<!doctype html>
<html lang="fr">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  :root { color-scheme: dark }
  body { margin: 0 auto; max-width: 40rem; padding: 2rem 1rem; background: #000000; color: #f4f5f7; font: 1rem/1.5 system-ui, sans-serif }
  h1 { line-height: 1.2 }
  a, button { color: #f4f5f7 }
  button, .button { display: inline-block; min-height: 44px; padding: 0 1.25rem; border: 1px solid #4a4f5b; border-radius: 999px; background: #1b1e25; font: inherit; line-height: 42px; text-decoration: none; cursor: pointer }
  .main { background: #f4f5f7; color: #000000 }
  input { min-height: 44px; padding: 0 .75rem; border: 1px solid #4a4f5b; border-radius: 12px; background: #111318; color: inherit; font: inherit }
  article { padding: 1rem 0; border-top: 1px solid #2a2e37; white-space: pre-wrap; overflow-wrap: anywhere }
  small { color: #a5abb8 }
</style>
<body>
<h1>${escapeHtml(title)}</h1>
${body}
</body>
</html>
`;
