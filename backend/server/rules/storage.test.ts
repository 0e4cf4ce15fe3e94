/*
 * Runs StorageRules on small rules files, with a stored picture and a handful of documents kept in
 * memory. The table checks what a condition can see of the upload, of the file it replaces and of
 * documents, up to the limit on reads. The other tests cover folders and a pattern that is costly
 * for some engines.
 */
import type { Doc } from '../documents/store.ts';
import { StorageRules, type StoredFile } from './storage.ts';

/**
 * The given lines stand inside the bucket's block, so their paths begin below it, and their
 * conditions can use the variable bucket.
 */
const rules = (lines: string) => `rules_version = '2';
service firebase.storage {
  match /b/{bucket}/o {
    ${lines}
  }
}`;
const ann = { uid: 'ann', token: {} };
const picture: StoredFile = {
  name: 'clubs/c1/logo.png',
  bucket: 'files',
  size: 2048,
  contentType: 'image/png',
  metadata: { season: '2026' },
  timeCreated: '2026-01-01T00:00:00.000Z',
  updated: '2026-01-02T00:00:00.000Z',
  md5Hash: 'x',
};
/**
 * A document without fields still exists: c2 and c3 hold an empty object, which is truthy, so
 * read() returns them. A path that isn't listed gives undefined.
 */
const documents: Record<string, Doc['fields']> = {
  'clubs/c1': { owner_uid: { stringValue: 'ann' } },
  'clubs/c2': {},
  'clubs/c3': {},
};
const read = (path: string): Doc | undefined => {
  const fields = documents[path];
  const time = '2026-01-01T00:00:00Z';
  return (
    fields && { name: `projects/p/databases/(default)/documents/${path}`, fields, createTime: time, updateTime: time }
  );
};
const exists = (club: string) => `firestore.exists(/databases/(default)/documents/clubs/${club})`;

it.each([
  [
    'the size and type of what is sent',
    'request.resource.size == 2048 && request.resource.contentType == "image/png"',
    true,
  ],
  ['what the application adds', 'request.resource.metadata.season == "2026"', true],
  ['the place', 'request.resource.name == "clubs/c1/logo.png" && bucket == "files" && club == "c1"', true],
  ['the file that is replaced', 'resource.updated < request.time && resource.size == 1024', true],
  [
    'a document',
    'firestore.get(/databases/(default)/documents/clubs/$(club)).data.owner_uid == request.auth.uid',
    true,
  ],
  ['a missing document', exists('none'), false],
  ['two documents', `${exists('c1')} && ${exists('c2')}`, true],
  [
    'a third document, which the hosted service refuses',
    `${exists('c1')} && ${exists('c2')} && ${exists('c3')}`,
    false,
  ],
])('knows %s', (_what, condition, allowed) => {
  // No clock is passed, so request.time is the real time. Each case has its own instance, and
  // allows() starts a new count of reads.
  const storage = new StorageRules(rules(`match /clubs/{club}/{file} { allow create: if ${condition}; }`), read);
  // Differs from the picture in size alone, 1024 against 2048, so a condition shows whether it
  // sees resource or request.resource.
  const before = { ...picture, size: 1024 };
  expect(storage.allows('create', picture.name, 'files', ann, before, picture)).toBe(allowed);
});

it('judges a folder by its own path', () => {
  const storage = new StorageRules(
    rules('match /feed/{uid}/{rest=**} { allow list: if uid == request.auth.uid; }'),
    read,
  );
  // The empty part after the last slash is dropped, which leaves feed and ann. The wildcard
  // {rest=**} then stands for no parts at all.
  expect(storage.allows('list', 'feed/ann/', 'files', ann)).toBe(true);
  // Only feed is left here, so {uid} has nothing to stand for and the block doesn't fit.
  expect(storage.allows('list', 'feed/', 'files', ann)).toBe(false);
  // The path fits and the uid is right, but the line allows list and not get.
  expect(storage.allows('get', 'feed/ann/a.png', 'files', ann, picture)).toBe(false);
});

it('answers a pattern that would keep other engines busy for ever', () => {
  // With one repetition inside another, an engine that backtracks tries exponentially many ways to
  // divide the letters before it gives up. RE2 needs time that grows with the length of the text.
  const storage = new StorageRules(rules('match /{file} { allow get: if !file.matches("(a+)+b"); }'), read);
  // Without a b there is no match, so the negated condition holds. An error in the pattern would
  // have given false, so true also shows that it was really evaluated.
  expect(storage.allows('get', 'a'.repeat(5000), 'files', ann)).toBe(true);
});
