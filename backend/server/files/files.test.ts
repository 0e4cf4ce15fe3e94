/*
 * Runs the file storage of a started backend through the official storage SDK, and through bare
 * HTTP where a test needs headers or a broken connection that the SDK hides. The variables dir,
 * backend and phone are shared and renewed before each test: open starts a server on the current
 * dir and connects a client, close ends both. Calling close and then open within a test is
 * therefore a restart on the same data. Besides the answers, several tests look into the contents
 * folder, to see that refused, replaced or abandoned uploads leave nothing there.
 */
import { randomBytes } from 'node:crypto';
import { once } from 'node:events';
import { mkdtempSync, readdirSync, rmSync, statSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { until } from '@tests/until';
import {
  deleteObject,
  getBytes,
  getDownloadURL,
  getMetadata,
  list,
  listAll,
  ref,
  updateMetadata,
  uploadBytes,
  uploadBytesResumable,
  uploadString,
} from 'firebase/storage';
import { type Backend, type Options, start } from '../index.ts';
import { connectClient, type TestClient } from '../testClient.ts';

let dir: string;
let backend: Backend;
let phone: TestClient;
async function open(options: Partial<Options> = {}): Promise<void> {
  backend = await start({ project: 'files', dir, passwordCost: 16, ...options });
  phone = connectClient(backend);
}
/**
 * The client goes first, while its server still runs. The folder stays, so that a following open
 * finds the same data.
 */
async function close(): Promise<void> {
  await phone.close();
  await backend.close();
}
beforeEach(() => {
  dir = mkdtempSync(join(tmpdir(), 'files-test-'));
  return open();
});
afterEach(async () => {
  await close();
  rmSync(dir, { recursive: true });
});

const file = (path: string) => ref(phone.storage, path);
/**
 * Throws while the folder doesn't exist, so use it only after an upload has begun: that is when
 * FileStore makes it.
 */
const onDisk = () => readdirSync(join(dir, 'files'));
/**
 * Turns a rejection into its error code and a success into 'done', so that an attempt that wrongly
 * succeeds fails the comparison instead of passing unnoticed.
 */
const code = (attempt: Promise<unknown>) =>
  attempt.then(
    () => 'done',
    error => error.code,
  );

test('a file keeps its content and what is said about it', async () => {
  // Holds a line break with two dashes, as a multipart boundary begins, a two-byte letter and a
  // zero byte: content that a parser working on text or on half a mark would damage.
  const content = Buffer.from('\r\n--é\0');
  const metadata = { contentType: 'image/png', customMetadata: { season: '2026', team: 'U13' } };
  const { metadata: stored } = await uploadBytes(file('a b/é.png'), content, metadata);
  expect(stored).toMatchObject({ ...metadata, fullPath: 'a b/é.png', size: content.length });

  // The custom metadata is merged by key: season changes while team, which isn't mentioned,
  // survives. The content and its checksum stay, and metageneration goes from 1 to 2.
  await updateMetadata(file('a b/é.png'), { cacheControl: 'no-store', customMetadata: { season: '2027' } });
  expect(await getMetadata(file('a b/é.png'))).toMatchObject({
    contentType: 'image/png',
    cacheControl: 'no-store',
    customMetadata: { season: '2027', team: 'U13' },
    md5Hash: stored.md5Hash,
    metageneration: '2',
  });
  expect(Buffer.from(await getBytes(file('a b/é.png')))).toEqual(content);
  await deleteObject(file('a b/é.png'));
  expect(await code(getMetadata(file('a b/é.png')))).toBe('storage/object-not-found');
  expect(onDisk()).toEqual([]);
});

// The SDK uploads in pieces above 256 KiB (262,144 bytes). So 300,000 bytes need a second piece,
// while an empty file goes in a single request.
test.each([0, 300_000, 3_000_000])('%i bytes arrive in pieces as they were', async size => {
  const content = randomBytes(size);
  const task = uploadBytesResumable(file('video.mp4'), content, { contentType: 'video/mp4' });
  const { metadata } = await task;
  expect(metadata).toMatchObject({ size, contentType: 'video/mp4' });
  expect(Buffer.from(await getBytes(file('video.mp4'))).equals(content)).toBe(true);
});

test('a content that changed on its way is refused', async () => {
  // Not the checksum of "x", so the upload fails only after its content has been written, and the
  // draft has to be removed again.
  const md5Hash = Buffer.alloc(16).toString('base64');
  expect(await code(uploadBytes(file('a'), Buffer.from('x'), { md5Hash }))).toBe('storage/unknown');
  expect(onDisk()).toEqual([]);
});

test('folders are listed page by page', async () => {
  // The name top/b is both a file and a folder. The server tells them apart as top/b and top/b/,
  // and the SDK drops the last slash, which is why top/b shows up twice below.
  for (const name of ['c', 'a/1', 'a/2', 'b/x/1', 'b']) await uploadString(file(`top/${name}`), name);
  await uploadString(file('other'), '');
  const names = (found: { fullPath: string }[]) => found.map(({ fullPath }) => fullPath);
  const { items, prefixes } = await listAll(file('top'));
  expect([names(prefixes), names(items)]).toEqual([
    ['top/a', 'top/b'],
    ['top/b', 'top/c'],
  ]);
  // In sorted order the entries are top/a/, top/b, top/b/ and top/c. The first page ends between
  // the file and the folder of the same name, so its token must not skip the folder.
  const first = await list(file('top'), { maxResults: 2 });
  const second = await list(file('top'), { maxResults: 2, pageToken: first.nextPageToken });
  expect([...names([...first.prefixes, ...first.items]), ...names([...second.prefixes, ...second.items])]).toEqual([
    'top/a',
    'top/b',
    'top/b',
    'top/c',
  ]);
  // The second page takes the last two entries; with nothing left after them there is no token.
  expect(second.nextPageToken).toBeUndefined();
});

describe('an upload in pieces', () => {
  const send = (url: string, command: string, offset = 0, body?: string) =>
    fetch(url, {
      method: 'POST',
      headers: { 'X-Goog-Upload-Command': command, 'X-Goog-Upload-Offset': String(offset) },
      body,
    });
  const state = ({ status, headers }: Response) => [
    status,
    headers.get('X-Goog-Upload-Status'),
    headers.get('X-Goog-Upload-Size-Received'),
  ];
  // Starts an upload of the file "v" and returns the address for its pieces. No length is
  // announced.
  async function begin(): Promise<string> {
    const answer = await fetch(`http://127.0.0.1:${backend.port}/v0/b/files.files/o?name=v`, {
      method: 'POST',
      headers: { 'X-Goog-Upload-Protocol': 'resumable', 'X-Goog-Upload-Command': 'start' },
      body: '{}',
    });
    return answer.headers.get('X-Goog-Upload-URL') ?? '';
  }

  test('goes on where a connection broke, even if the server hasn’t noticed', async () => {
    const url = await begin();
    // Announces 100 bytes but sends three, so the server keeps waiting for the rest.
    const broken = request(url, {
      method: 'POST',
      headers: { 'X-Goog-Upload-Command': 'upload', 'X-Goog-Upload-Offset': '0', 'Content-Length': 100 },
    });
    // Listen before the query below makes the server drop this connection: an 'error' event
    // without a listener would be thrown.
    const ended = once(broken, 'error');
    broken.write('abc');
    // Without this wait, the query could overtake the three bytes and report 0.
    await until(() => expect(onDisk().map(name => statSync(join(dir, 'files', name)).size)).toEqual([3]));
    expect(state(await send(url, 'query'))).toEqual([200, 'active', '3']);
    await ended;

    // Three bytes have arrived, so a piece that starts at 2 is refused. The upload itself stays
    // open.
    expect((await send(url, 'upload', 2, 'x')).status).toBe(400);
    expect(await code(getMetadata(file('v')))).toBe('storage/object-not-found');
    expect(state(await send(url, 'upload, finalize', 3, 'def'))).toEqual([200, 'final', '6']);
    // Asking again after the end gives the same answer, for a client that missed the first one.
    expect(state(await send(url, 'query'))).toEqual([200, 'final', '6']);
    expect(Buffer.from(await getBytes(file('v'))).toString()).toBe('abcdef');
  });

  test('leaves nothing behind when it is given up', async () => {
    const url = await begin();
    await send(url, 'upload', 0, 'abc');
    expect(state(await send(url, 'cancel'))[1]).toBe('cancelled');
    expect((await send(url, 'query')).status).toBe(404);

    // This upload is neither finished nor cancelled. After the restart no stored facts refer to
    // its content, so the store removes it.
    await send(await begin(), 'upload', 0, 'abc');
    expect(onDisk()).toHaveLength(1);
    await close();
    await open();
    expect(onDisk()).toEqual([]);
  });
});

test('a new content takes the place of the old one, and both outlive a restart', async () => {
  await uploadString(file('kept'), 'one');
  await uploadString(file('changed'), 'one');
  const address = await getDownloadURL(file('changed'));
  await uploadString(file('changed'), 'two');
  // Each new content gets its own token, so the old address stops matching.
  expect(await getDownloadURL(file('changed'))).not.toBe(address);
  await close();
  await open();
  const texts = await Promise.all(['kept', 'changed'].map(async path => Buffer.from(await getBytes(file(path)))));
  expect(texts.map(String)).toEqual(['one', 'two']);
  // One content for each file: the replaced "one" is gone.
  expect(onDisk()).toHaveLength(2);
});

// The content has the positions 0 to 5. An end beyond them is cut to 5, "-1" means the last byte,
// a start at 6 can't be met, and a range that ends before it starts is ignored, so the whole file
// comes with 200.
test.each([
  [undefined, 200, 'abcdef', null],
  ['bytes=0-1', 206, 'ab', 'bytes 0-1/6'],
  ['bytes=4-', 206, 'ef', 'bytes 4-5/6'],
  ['bytes=-1', 206, 'f', 'bytes 5-5/6'],
  ['bytes=2-99', 206, 'cdef', 'bytes 2-5/6'],
  ['bytes=6-', 416, '', 'bytes */6'],
  ['bytes=3-1', 200, 'abcdef', null],
])('a player that asks for %s gets %i %s', async (range, status, text, contentRange) => {
  await uploadString(file('a'), 'abcdef');
  const answer = await fetch(await getDownloadURL(file('a')), { headers: range ? { range } : {} });
  expect([answer.status, await answer.text(), answer.headers.get('Content-Range')]).toEqual([
    status,
    text,
    contentRange,
  ]);
});

test.each([
  ['image/jpeg', false],
  ['video/mp4', false],
  ['application/pdf', false],
  ['image/svg+xml', true],
  ['text/html', true],
  ['application/xhtml+xml', true],
])('%s opened as a page is kept in a sandbox: %s', async (contentType, sandboxed) => {
  await uploadString(file('a'), '<script>', undefined, { contentType });
  const { headers } = await fetch(await getDownloadURL(file('a')));
  expect(headers.get('Content-Type')).toBe(contentType);
  expect(headers.get('X-Content-Type-Options')).toBe('nosniff');
  expect(headers.get('Content-Security-Policy')?.startsWith('sandbox') ?? false).toBe(sandboxed);
});

describe('under rules', () => {
  // The outer beforeEach has already opened a server without rules. It is replaced by one with
  // rules on the same folder.
  beforeEach(async () => {
    await close();
    await open({
      storageRules: `rules_version = '2'; service firebase.storage { match /b/{bucket}/o {
        match /small/{name} { allow create: if request.resource.size < 300000; }
        match /own/{name} { allow read, write: if request.auth != null; }
      } }`,
    });
  });

  test('what is too big is refused before it is sent, or once a smaller size turns out to be a lie', async () => {
    expect(await code(uploadBytesResumable(file('small/a'), randomBytes(299_999)).then())).toBe('done');
    // Above 256 KiB the SDK first announces the size, so the refusal comes before any content is
    // sent.
    const refused = uploadBytesResumable(file('small/b'), randomBytes(300_000));
    expect(await code(refused.then())).toBe('storage/unauthorized');
    expect(refused.snapshot.bytesTransferred).toBe(0);
    // A single request is judged by the size that arrived, once its content is in the draft. That
    // draft is then discarded, leaving just small/a in the folder.
    expect(await code(uploadBytes(file('small/b'), randomBytes(2_000_000)))).toBe('storage/unauthorized');
    expect(onDisk()).toHaveLength(1);
  });

  test('a download address needs no session, a guessed one does', async () => {
    const email = 'ana@club.fr';
    backend.accounts.create({ email, password: 'secret1' });
    const { signInWithEmailAndPassword } = await import('firebase/auth');
    await signInWithEmailAndPassword(phone.auth, email, 'secret1');
    await uploadString(file('own/a'), 'x');
    const address = await getDownloadURL(file('own/a'));
    const status = async (url: string, headers = {}) => (await fetch(url, { headers })).status;
    expect(await status(address)).toBe(200);
    // With a wrong token the rules decide, and they see no session.
    expect(await status(address.replace(/token=.*/, 'token=guessed'))).toBe(403);
    // There is no own/b, yet the answer is 403 and not 404, which would tell a stranger which
    // files exist.
    expect(await status(address.replace('own%2Fa', 'own%2Fb'))).toBe(403);
    // The session is checked before the token, so a bad one fails even at a valid address.
    expect(await status(address, { Authorization: 'Firebase forged' })).toBe(401);
  });
});
