/** Stored files, answering the official storage SDK under the deployed access rules. */
import { randomUUID } from 'node:crypto';
import { badRequest, bodyParts, decodePath, type Exchange, RequestError, readBody, sendJson } from '../http.ts';
import type { Journal } from '../journal.ts';
import { type JsonObject, optionalText, parseObject } from '../json.ts';
import type { StorageRules, StoredFile } from '../rules/storage.ts';
import type { Operation } from '../rules/syntax.ts';
import { sendFile } from '../sendFile.ts';
import type { Authenticate } from '../session.ts';
import type { Draft } from './draft.ts';
import { describe, type FileFacts, headersOf, toResource } from './facts.ts';
import { listFolder } from './listing.ts';
import { readMultipart } from './multipart.ts';
import { FileStore } from './store.ts';
import { type Place, type Target, Uploads, uploadHeader } from './uploads.ts';

/**
 * 1,048,576, the limit for the JSON that opens a resumable upload or changes a file. File contents
 * don't pass through it.
 */
const LONGEST_DESCRIPTION = 1 << 20;
/** In bytes. */
const LONGEST_NAME = 1024;

/**
 * These types can't run as a page of our origin. SVG can, and is excluded by the "+" in its type.
 */
const HARMLESS = /^((image|audio|video)\/[\w.-]+|application\/pdf)(;|$)/i;

export interface FilesOptions {
  journal: Journal;
  /** For the contents. Without one, they are gone at the end. */
  folder?: string;
  /** Without any, everything is allowed. */
  rules?: StorageRules;
  /**
   * Gets the Authorization header as it came. A request without one must end up as a null session,
   * since downloads by token come that way.
   */
  authenticate: Authenticate;
  now: () => number;
}

/**
 * Checks what an upload wants to create before its content is accepted. The name is measured in
 * UTF-8 bytes: 512 times "é" just fits.
 */
function readTarget(place: Place, given: JsonObject): Target {
  const { name } = place;
  if (!name || Buffer.byteLength(name) > LONGEST_NAME || /[\r\n]/.test(name)) throw badRequest('Invalid name');
  return { ...place, description: describe({}, given), md5Hash: optionalText(given, 'md5Hash') };
}

const missing = () => new RequestError('NOT_FOUND', 'Not Found.');

/**
 * Answers requests for buckets and files. handle sorts them by path, method and query; the store
 * holds the files, and Uploads tracks those that arrive in pieces. Both ways of uploading end in
 * keep, the one place where a new file is checked against the rules with its real size and becomes
 * visible.
 */
export class Files {
  private readonly store: FileStore;
  private readonly uploads: Uploads;

  constructor(private readonly options: FilesOptions) {
    this.store = new FileStore(options.journal, options.folder);
    this.uploads = new Uploads((draft, target) => this.keep(draft, target));
  }

  /** /v0/b/BUCKET/o[/NAME] */
  async handle(exchange: Exchange): Promise<void> {
    const { req, res, url } = exchange;
    // Without a match, bucket is undefined. The split happens before decoding, so an encoded slash
    // in a name can't shift the parts.
    const [, bucket, name = ''] = /^\/v0\/b\/([^/]+)\/o(?:\/(.*))?$/.exec(url.pathname) ?? [];
    if (bucket === undefined) throw missing();
    const session = this.options.authenticate(req.headers.authorization);
    const place: Place = { bucket: decodePath(bucket), name: decodePath(name), session };
    // A download writes its own response, so it must not reach the JSON answer below.
    if (place.name && url.searchParams.get('alt') === 'media') return this.download(exchange, place);
    const answer = await (place.name ? this.answerFile(exchange, place) : this.answerFolder(exchange, place));
    // Answers once the journal is on disk, so that a change the client has been told about
    // survives a restart.
    await new Promise<void>(done => this.options.journal.stored(done));
    if (answer) sendJson(res, 200, answer);
    else res.writeHead(204).end();
  }

  /**
   * Without rules everything passes. The rules compare the file as it is (before) with the file as
   * it would be (after); reading and deleting have no after.
   */
  private demand(operation: Operation, { bucket, name, session }: Place, before?: StoredFile, after?: StoredFile) {
    const { rules } = this.options;
    if (rules && !rules.allows(operation, name, bucket, session, before, after))
      throw new RequestError('PERMISSION_DENIED', 'Permission denied.');
  }

  /** Without the right to it, nobody learns whether a file exists. */
  private find(operation: Operation, place: Place): FileFacts {
    const facts = this.store.get(place.bucket, place.name);
    this.demand(operation, place, facts);
    if (!facts) throw missing();
    return facts;
  }

  private async answerFile({ req }: Exchange, place: Place): Promise<object | undefined> {
    if (req.method === 'GET') return toResource(this.find('get', place));
    if (req.method === 'DELETE') {
      this.store.remove(this.find('delete', place));
      return undefined;
    }
    if (req.method !== 'PATCH') throw new RequestError('UNIMPLEMENTED', `Files know no ${req.method}`);
    const given = parseObject((await readBody(req, LONGEST_DESCRIPTION)).toString());
    // Looked up after the body has been read. From here to put there is no await, so two changes
    // at once can't both count up from the same metageneration.
    const before = this.store.get(place.bucket, place.name);
    const after = before && {
      ...describe(before, given),
      updated: this.time(),
      metageneration: String(Number(before.metageneration) + 1),
    };
    this.demand('update', place, before, after);
    // Comes after the demand, as in find: whoever may not update gets the same refusal whether or
    // not the file exists.
    if (!after) throw missing();
    this.store.put(after);
    return toResource(after);
  }

  private async answerFolder(exchange: Exchange, place: Place): Promise<object> {
    const { req, url } = exchange;
    const { searchParams } = url;
    if (req.method === 'GET') {
      // A listing has no file name, so the rules are asked about the prefix, which is empty for
      // the whole bucket.
      this.demand('list', { ...place, name: searchParams.get('prefix') ?? '' });
      return listFolder(this.store.in(place.bucket), searchParams);
    }
    if (req.method !== 'POST') throw new RequestError('UNIMPLEMENTED', `Folders know no ${req.method}`);
    // Must be looked at first: the address given out by startUpload carries a name as well, and a
    // later piece would otherwise count as a new upload.
    const upload = searchParams.get('upload_id');
    if (upload !== null) return this.uploads.continue(upload, exchange);
    const named = { ...place, name: searchParams.get('name') ?? '' };
    return uploadHeader(req, 'protocol') === 'resumable'
      ? this.startUpload(exchange, named)
      : toResource(await this.receive(exchange, named));
  }

  private async startUpload({ req, res, url }: Exchange, place: Place): Promise<object> {
    const target = readTarget(place, parseObject((await readBody(req, LONGEST_DESCRIPTION)).toString()));
    // Check early, so that nobody uploads a whole video only to be refused.
    const announced = Number(uploadHeader(req, 'header-content-length')) || 0;
    // A missing or unreadable length counts as 0, so passing here settles nothing: keep asks the
    // rules again with the size that arrived.
    this.demand('create', place, this.store.get(place.bucket, place.name), this.arrival(target, announced));
    // The draft is begun after the check, so a refused start leaves nothing to clean up.
    const id = this.uploads.start(target, this.store.begin());
    const query = new URLSearchParams({ name: place.name, upload_id: id });
    res.setHeader('X-Goog-Upload-URL', `${url.origin}${url.pathname}?${query}`);
    res.setHeader('X-Goog-Upload-Status', 'active');
    return {};
  }

  /**
   * Takes an upload in a single request. The description comes first in the stream and is checked
   * before the content is written. Any failure, including a refusal by keep, discards the draft.
   */
  private async receive({ req, url }: Exchange, place: Place): Promise<FileFacts> {
    const draft = this.store.begin();
    const parts = bodyParts(req);
    try {
      const contentType = req.headers['content-type'];
      // A media upload is the bare content, which the application streams past the SDK.
      const { description, content } =
        url.searchParams.get('uploadType') === 'media'
          ? { description: { contentType }, content: parts }
          : await readMultipart(contentType, parts);
      const target = readTarget(place, description);
      await draft.append(content);
      return await this.keep(draft, target);
    } catch (error) {
      await draft.discard();
      throw error;
    } finally {
      // The multipart reader pulls chunks by hand and may stop halfway, so the iterator is closed
      // here in either case.
      await parts.return();
    }
  }

  private time(): string {
    return new Date(this.options.now()).toISOString();
  }

  /**
   * The file as the rules see it before it exists, with the announced size at the start and the
   * real one in keep. The description is spread first, so it can't replace bucket, name or size.
   */
  private arrival({ bucket, name, description }: Target, size: number) {
    const time = this.time();
    const contentType = description.contentType ?? 'application/octet-stream';
    return { ...description, contentType, bucket, name, size, timeCreated: time, updated: time };
  }

  /** From here on everybody sees the file. */
  private async keep(draft: Draft, target: Target): Promise<FileFacts> {
    // The size used below is the final one, as everything has been appended by now.
    const md5Hash = await draft.finish();
    // Throwing is enough here: the callers, receive and Uploads.finish, get rid of the draft.
    if (target.md5Hash && target.md5Hash !== md5Hash) throw badRequest('The content arrived with another checksum');
    const facts: FileFacts = {
      ...this.arrival(target, draft.size),
      md5Hash,
      generation: String(Date.now() * 1000),
      metageneration: '1',
      downloadTokens: randomUUID(),
      content: draft.name,
    };
    // Looks the old file up again, because another upload may have stored the same name since this
    // one began. No await may come between this check and put.
    this.demand('create', target, this.store.get(target.bucket, target.name), facts);
    this.store.put(facts);
    return facts;
  }

  private async download(exchange: Exchange, place: Place): Promise<void> {
    const token = exchange.url.searchParams.get('token');
    const known = this.store.get(place.bucket, place.name);
    // The right token stands in for the rules. Without a token, or with another one, find asks
    // them. A replaced file has a new token, so an old address gets no further than that.
    const facts = known && token === known.downloadTokens ? known : this.find('get', place);
    // Later entries win: a Cache-Control among the file's own headers replaces the default, and
    // the sandbox is added last. A file without a type is sandboxed too.
    await sendFile(exchange, this.store.pathOf(facts), {
      'Cache-Control': 'private, max-age=0',
      ...headersOf(facts),
      ...(!HARMLESS.test(facts.contentType ?? '') && { 'Content-Security-Policy': "sandbox; default-src 'none'" }),
    });
  }

  /** For a person who is forgotten. Whoever has kept an address finds nothing there any more. */
  deleteOf(uid: string): void {
    for (const facts of this.store.of(uid)) this.store.remove(facts);
  }

  clear(): void {
    // Open uploads go first, so that their ids are unknown before the files are removed.
    this.uploads.clear();
    this.store.clear();
  }

  close(): void {
    this.store.close();
  }
}
