/*
 * Runs readList down each of its paths: the indexed query, the simpler one that is filtered,
 * ordered and cut on the device, and a failure. Both collections get the same four rows before
 * each test, so posts and drafts differ only in the index. The later tests each change one
 * condition and look at the rows or the failure that comes out.
 */
import { startKit } from '@tests/kit';
import { collection, doc, limit, orderBy, query, setDoc, where } from 'firebase/firestore';
import { requireDb } from './documents';
import { readList } from './queries';

/** Posts have their index; drafts are still without one. */
const indexes = JSON.stringify({
  indexes: [
    {
      collectionGroup: 'posts',
      queryScope: 'COLLECTION',
      fields: [
        { fieldPath: 'open', order: 'ASCENDING' },
        { fieldPath: 'likes', order: 'DESCENDING' },
      ],
    },
  ],
});
const kit = startKit({ documentRules: undefined, indexes });

/** The two most liked open ones. */
function listMostLiked(name: 'posts' | 'drafts') {
  const open = query(collection(requireDb(), name), where('open', '==', true));
  return readList({
    indexed: query(open, orderBy('likes', 'desc'), limit(2)),
    simpler: open,
    read: (id, data) => ({ id, likes: Number(data.likes) }),
    keep: row => row.likes < 9,
    order: (a, b) => b.likes - a.likes,
    max: 2,
  });
}

let log: jest.SpyInstance;
afterEach(() => jest.restoreAllMocks());
beforeEach(() => {
  log = jest.spyOn(console, 'warn').mockImplementation();
  for (const name of ['posts', 'drafts'])
    for (const [id, likes] of Object.entries({ a: 1, b: 7, c: 0, d: 5 }))
      kit.backend.records.set(`${name}/${id}`, { likes, open: true });
});

const mostLiked = [
  { id: 'b', likes: 7 },
  { id: 'd', likes: 5 },
];

test('a list comes as the backend orders it', async () => {
  expect(await listMostLiked('posts')).toEqual(mostLiked);
  expect(log).not.toHaveBeenCalled(); // nothing was refused
});

test('without its index the same list is made on the device, and the log names what is missing', async () => {
  // This row would lead the list if the filter were skipped or ran after the cut: of 1, 7, 0, 5
  // and 9 likes, 9 < 9 is false and drops out, then 7 and 5 are kept.
  kit.backend.records.set('drafts/e', { likes: 9, open: true });
  expect(await listMostLiked('drafts')).toEqual(mostLiked);
  expect(String(log.mock.lastCall)).toContain('index');
});

test('when both queries are refused, the failure reaches the caller in French', async () => {
  // This code is one that leads to the simpler query, so that one has to be refused too before the
  // caller hears of it.
  kit.refuseQuery('posts', 'PERMISSION_DENIED');
  await expect(listMostLiked('posts')).rejects.toMatchObject({
    message: 'Accès refusé aux données. Réessayez ou contactez le support.',
    code: 'permission-denied',
  });
});

test('offline, the records that the phone happens to hold are not taken for the list', async () => {
  // Leaves the record in the client's cache, from which an ordinary read could answer offline with
  // a list of one.
  await setDoc(doc(requireDb(), 'posts/a'), { likes: 1, open: true });
  await kit.goOffline();
  await expect(listMostLiked('posts')).rejects.toThrow('Pas de réseau. Vérifiez votre connexion.');
});
