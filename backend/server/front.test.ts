/*
 * Checks how a started backend treats plain HTTP requests: which origins and hosts it answers, how
 * functions receive their data and report errors, and which files of the site it serves. One
 * backend on a temporary site folder serves the whole run, so an account created in one test is
 * still there in later ones. Requests go through ask, which collects the raw answer; call builds
 * on it for functions and parses the JSON.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { type OutgoingHttpHeaders, request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Backend, FunctionError, start } from './index.ts';

const site = mkdtempSync(join(tmpdir(), 'site-'));
let backend: Backend;
beforeAll(async () => {
  mkdirSync(join(site, 'assets'));
  // Doesn't contain the "korvel-local-backend" that is expected of pages below: the server has to
  // add it.
  writeFileSync(join(site, 'index.html'), '<html><head><title>K</title></head></html>');
  writeFileSync(join(site, 'assets/app.js'), 'run()');
  backend = await start({
    project: 'front',
    site,
    origins: ['https://korvel.test'],
    pages: { hello: ({ method }) => ({ html: method }) },
    functions: {
      here: {
        echo: (data, { auth, origin }) => ({ data, uid: auth?.uid ?? null, origin }),
        nothing: () => undefined,
        refuse() {
          throw new FunctionError('FAILED_PRECONDITION', 'Trop tard', { since: 1 });
        },
        fail() {
          throw new Error('a secret');
        },
        // There is no such record, so the error comes from the backend's own code and not from the
        // function.
        change: (_data, { backend }) => backend.records.update('none/none', { a: 1 }),
      },
    },
  });
});
afterAll(async () => {
  await backend.close();
  rmSync(site, { recursive: true });
});

interface Answer {
  status: number | undefined;
  headers: Record<string, unknown>;
  text: string;
}
/** Unlike fetch, this sends any header. */
const ask = (path: string, { method = 'GET', body = '', ...headers }: OutgoingHttpHeaders = {}): Promise<Answer> =>
  new Promise((answered, failed) => {
    // Without a host this goes to localhost. The path is sent as written, whereas fetch would
    // resolve the ".." first.
    request({ port: backend.port, path, method: String(method), headers }, async res => {
      let text = '';
      // Decoding in the stream keeps a letter whole when its bytes fall into two chunks.
      for await (const part of res.setEncoding('utf8')) text += part;
      answered({ status: res.statusCode, headers: res.headers, text });
    })
      .on('error', failed)
      .end(body);
  });
const call = async (name: string, body: string, headers = {}) => {
  const { status, text } = await ask(`/front/here/${name}`, { method: 'POST', body, ...headers });
  return [status, JSON.parse(text)];
};

// The name "localhost" counts only at the end of a host, not at its beginning. "null" is what a
// browser sends for a page without an origin of its own, such as a sandboxed one.
test.each([
  ['http://localhost:8081', 200],
  ['http://c1234.localhost:9000', 200],
  ['https://korvel.test', 200],
  ['https://stranger.example', 403],
  ['http://localhost.stranger.example', 403],
  ['http://192.0.2.7', 403],
  ['null', 403],
])('a page of %s gets %i', async (Origin, status) => {
  for (const method of ['OPTIONS', 'GET', 'POST']) {
    const answer = await ask('/hello', { method, Origin });
    // An allowed preflight is answered with 204 and no content; a stranger gets 403 for each
    // method.
    expect(answer.status).toBe(method === 'OPTIONS' && status === 200 ? 204 : status);
    expect(answer.headers['access-control-allow-origin']).toBe(status === 200 ? Origin : undefined);
  }
});

// No Origin is sent here, so the Host header decides alone. "%" can't be read as a host at all,
// hence 400 and not 403.
test.each([
  ['localhost', 200],
  ['c1234.localhost', 200],
  ['127.0.0.1', 200],
  ['10.0.2.2', 200],
  ['[::1]', 200],
  ['stranger.example', 403],
  ['localhost.stranger.example', 403],
  ['%', 400],
])('whoever takes this server for %s gets %i', async (host, status) => {
  expect((await ask('/hello', { Host: `${host}:80` })).status).toBe(status);
});

test('a page of this server may post to it under any address', async () => {
  const own = { method: 'POST', Host: '10.0.2.2:8790' }; // how an Android emulator reaches the machine
  expect((await ask('/hello', { ...own, Origin: 'http://10.0.2.2:8790' })).text).toBe('POST');
  // Differs from the Host in one digit, so the page isn't the server's own.
  expect((await ask('/hello', { ...own, Origin: 'http://10.0.2.3:8790' })).status).toBe(403);
});

describe('functions', () => {
  test('hear who calls and where', async () => {
    const uid = backend.accounts.create({ email: 'ana@club.fr', password: 'secret1' });
    const path = '/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword';
    const signedIn = await ask(path, { method: 'POST', body: '{"email":"ana@club.fr","password":"secret1"}' });
    const Authorization = `Bearer ${JSON.parse(signedIn.text).idToken}`;
    const origin = `http://localhost:${backend.port}`;
    expect(await call('echo', '{"data":1}', { Authorization })).toEqual([200, { result: { data: 1, uid, origin } }]);
    // JSON has no undefined, so a function that returns nothing answers null.
    expect(await call('nothing', '{"data":null}')).toEqual([200, { result: null }]);
  });

  // Each plain object inherits a "constructor", so a lookup that isn't limited to the functions'
  // own names would find something to call.
  test.each([
    ['refuse', '{"data":1}', {}, 400, 'FAILED_PRECONDITION', 'Trop tard'],
    ['echo', '{"data":1}', { Authorization: 'Bearer forged' }, 401, 'UNAUTHENTICATED', 'The token is invalid'],
    ['echo', '{"data"', {}, 400, 'INVALID_ARGUMENT', 'Invalid JSON payload received'],
    ['echo', '{}', {}, 400, 'INVALID_ARGUMENT', 'The request holds no data'],
    ['none', '{"data":1}', {}, 404, 'NOT_FOUND', 'Nothing answers to POST /front/here/none'],
    ['constructor', '{"data":1}', {}, 404, 'NOT_FOUND', 'Nothing answers to POST /front/here/constructor'],
  ])('%s with %s and %j', async (name, body, headers, code, status, message) => {
    const [http, { error }] = await call(name, body, headers);
    expect([http, error]).toMatchObject([code, { status, message }]);
  });

  // A FunctionError reaches the caller with its message, as "refuse" shows. Other errors become a
  // bare INTERNAL, and the reason goes to the log.
  test.each(['fail', 'change'])('keep to themselves why they failed: %s', async name => {
    // Keeps the expected error out of the test output and counts it.
    const log = jest.spyOn(console, 'error').mockImplementation(() => {});
    expect(await call(name, '{"data":1}')).toEqual([
      500,
      { error: { code: 500, status: 'INTERNAL', message: 'INTERNAL' } },
    ]);
    expect(log).toHaveBeenCalledTimes(1);
    log.mockRestore();
  });
});

test('what is too long is refused once it has been sent', async () => {
  // 31 << 20 is 32,505,856 letters. The answer has to wait for the end of the body: if the
  // connection closed earlier, the client could see a broken connection instead of the 413.
  const answer = await ask('/front/here/echo', { method: 'POST', body: `{"data":"${'x'.repeat(31 << 20)}"}` });
  expect(answer.status).toBe(413);
});

// A path without a file gets the page, so that the application can route it, but a missing script
// gets 404 and not HTML. Climbing out of the site fails with plain and with encoded slashes, and
// "%E0" is an incomplete UTF-8 sequence that can't be decoded.
test.each([
  ['/', 200, 'korvel-local-backend'],
  ['/club/reds', 200, 'korvel-local-backend'],
  ['/assets/app.js', 200, 'run()'],
  ['/assets/old.js', 404, 'NOT_FOUND'],
  ['/../../../../etc/host.conf', 404, 'NOT_FOUND'],
  ['/..%2f..%2f..%2f..%2fetc%2fhost.conf', 404, 'NOT_FOUND'],
  ['/%E0.js', 400, 'INVALID_ARGUMENT'],
])('the application at %s: %i', async (path, status, part) => {
  const answer = await ask(path);
  expect([answer.status, answer.text]).toEqual([status, expect.stringContaining(part)]);
});
