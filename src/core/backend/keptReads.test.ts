/*
 * Measures kept reads by their price: open() lists the posts and counts the documents charged
 * meanwhile. A followed list costs 0 to open again, while a dropped one is charged in full, which
 * is how the tests tell the two apart.
 */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { orderBy } from 'firebase/firestore';
import { fakeForeground } from '@/platform/foreground.fake';
import { startKeepingReads } from './keptReads';
import { RecordSet } from './recordSet';
import { markStale } from './staleReads';
import { transact } from './writes';

const kit = startKit({ documentRules: undefined });
const posts = new RecordSet('posts', id => id);

/** What the list shows, and how many documents that was charged as. */
async function open(): Promise<[shown: string, read: number]> {
  let read = 0;
  // Replaced at each call, so that reads after this point count towards this opening only.
  kit.backend.meter.onReads = ({ count }) => {
    read += count;
  };
  const shown = (await posts.find(orderBy('rank'))).join(' ');
  return [shown, read];
}

beforeEach(() => {
  for (const [rank, id] of ['a', 'b', 'c'].entries()) kit.backend.records.set(`posts/${id}`, { rank });
});

test('a list that is opened again costs only what has changed since', async () => {
  const { uid } = await kit.signIn('player');
  expect([await open(), await open()]).toEqual([
    ['a b c', 3],
    ['a b c', 3],
  ]);
  const stop = startKeepingReads(uid);
  expect([await open(), await open()]).toEqual([
    ['a b c', 3],
    ['a b c', 0],
  ]);
  kit.backend.records.set('posts/d', { rank: 9 });
  // Tried again until the listener has heard of d; from then on the four rows cost nothing.
  await until(async () => expect(await open()).toEqual(['a b c d', 0]));
  stop();
  // Stopping has ended the listeners, so all four documents are charged again.
  expect(await open()).toEqual(['a b c d', 4]);
});

test.each<[string, () => unknown, string]>([
  ['after a write of this device', () => transact(async tx => tx.set(posts.at('d'), { rank: 9 })), 'a b c d'],
  ['after a write elsewhere', () => transact(async tx => tx.set(new RecordSet('x', id => id).at('y'), {})), 'kept'],
  [
    'back from the background',
    () => {
      // Going to the background drops nothing; the return does.
      fakeForeground.set(false);
      fakeForeground.set(true);
    },
    'a b c',
  ],
  ['after somebody has asked for what is new', () => markStale(), 'a b c'],
  ['for the next account', () => kit.signIn('coach'), 'a b c'],
])('%s, a list is as new as the server’s', async (_, happens, expected) => {
  const { uid } = await kit.signIn('player');
  const stop = startKeepingReads(uid);
  // Pays for the three rows and starts following them, so that there is a kept list to lose.
  await open();
  await happens();
  // 'kept' stands for the same rows at no charge. Otherwise each id shown must have been charged
  // once: 'a b c d' means 4.
  expect(await open()).toEqual(expected === 'kept' ? ['a b c', 0] : [expected, expected.split(' ').length]);
  stop();
});
