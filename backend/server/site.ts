/** Serves the exported web build beside the backend, so that one address is the whole application. */
import { readFileSync } from 'node:fs';
import { extname, join, normalize } from 'node:path';
import { decodePath, type Exchange } from './http.ts';
import { sendCompressed, sendFile } from './sendFile.ts';

const TEXTS: Record<string, string> = {
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
};
const OTHERS: Record<string, string> = {
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.mp3': 'audio/mpeg',
  '.m4a': 'audio/mp4',
  '.mp4': 'video/mp4',
  '.woff2': 'font/woff2',
};

/** Tells the application that its backend is the server that served the page. */
const MARK = '<meta name="korvel-local-backend">';

export async function serveSite(folder: string, exchange: Exchange): Promise<void> {
  const { req, res, url } = exchange;
  const path = decodePath(url.pathname);
  const kind = extname(path).toLowerCase();
  if (kind === '' || kind === '.html') {
    // Whatever isn't a file is a place inside the application.
    const page = readFileSync(join(folder, 'index.html'), 'utf8').replace(/<head[^>]*>/i, head => head + MARK);
    res.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-cache' }).end(page);
    return;
  }
  const file = join(folder, normalize(path)); // normalising an absolute path can't leave the folder
  const headers = {
    'Content-Type': TEXTS[kind] ?? OTHERS[kind] ?? 'application/octet-stream',
    // Names with a checksum never change their content.
    'Cache-Control': /[-.][0-9a-f]{8,}\.\w+$/.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
  };
  const compressed = kind in TEXTS && /\bgzip\b/.test(String(req.headers['accept-encoding']));
  await (compressed ? sendCompressed : sendFile)(exchange, file, headers);
}
