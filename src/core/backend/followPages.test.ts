/*
 * Runs followPages on five posts ranked 50 down to 10, in pages of two. The helper keeps the
 * latest reported list; load resolves without waiting for rows, so the tests wait through shows or
 * until before they go on.
 */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { collection, orderBy, query } from 'firebase/firestore';
import type { LivePages } from '../useLivePages';
import { requireDb } from './documents';
import { followPages } from './followPages';

const kit = startKit({ documentRules: undefined });
const store = (id: string, rank: number) => kit.backend.records.set(`posts/${id}`, { rank });

/** Pages of two, highest rank first. */
function follow() {
  let list: LivePages<string> = { rows: [] };
  const ranked = query(collection(requireDb(), 'posts'), orderBy('rank', 'desc'));
  const stop = followPages(ranked, { first: 2, further: 2 }, id => id, {
    onChange: latest => {
      list = latest;
    },
    // Only a failure of the first page arrives here; that of a further page is put into
    // more.error.
    onFailure: failure => {
      throw failure;
    },
  });
  const shows = (...rows: string[]) => until(() => expect(list.rows).toEqual(rows));
  // more is a function because each change replaces the list, and a stored value would go stale.
  return { stop, shows, more: () => list.more };
}

beforeEach(() => {
  for (const [id, rank] of Object.entries({ a: 50, b: 40, c: 30, d: 20, e: 10 })) store(id, rank);
});

test('a list grows by a page at a time, and ends', async () => {
  const { stop, shows, more } = follow();
  await shows('a', 'b');
  void more()?.load();
  // Ignored, because the first call has already set the coming page before it returned.
  void more()?.load(); // a double tap
  expect(more()?.isLoading).toBe(true);
  await shows('a', 'b', 'c', 'd');
  // Only e is left: one row in a page of two marks the end, so more disappears.
  await more()?.load();
  await shows('a', 'b', 'c', 'd', 'e');
  expect(more()).toBeUndefined();
  stop();
});

test('all pages stay live while rows come, move and go', async () => {
  const { stop, shows, more } = follow();
  await shows('a', 'b');
  await more()?.load();
  await shows('a', 'b', 'c', 'd');

  store('new', 60); // pushes b out of the first page
  await shows('new', 'a', 'b', 'c', 'd');
  // The first page has grown to four by now and becomes d, new, a, b; the second, which starts
  // after b, becomes c, e.
  store('d', 70);
  await shows('d', 'new', 'a', 'b', 'c', 'e');
  kit.backend.records.delete('posts/b');
  await shows('d', 'new', 'a', 'c', 'e');
  stop();
});

test('a row that new ones push out stays, also before an empty page', async () => {
  for (const id of ['c', 'd', 'e']) kit.backend.records.delete(`posts/${id}`);
  const { stop, shows, more } = follow();
  await shows('a', 'b');
  await more()?.load();
  // The first page is full with a and b, so only an empty second page shows that the list has
  // ended.
  await until(() => expect(more()).toBeUndefined());
  store('new', 60);
  await shows('new', 'a', 'b');
  stop();
});

test('without a network a further page fails and can be asked for again', async () => {
  const { stop, shows, more } = follow();
  await shows('a', 'b');
  await kit.goOffline();
  await more()?.load();
  await until(() =>
    expect(more()).toMatchObject({ isLoading: false, error: { message: expect.stringContaining('réseau') } }),
  );
  await kit.goOnline();
  await more()?.load();
  await shows('a', 'b', 'c', 'd');
  stop();
});
