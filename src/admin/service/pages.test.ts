/*
 * Checks what `readPage` does when the backend refuses a sorted query for want of an index: it
 * warns, reads by id instead and still reaches the last row.
 */
import { startKit } from '@tests/kit';
import { and, where } from 'firebase/firestore';
import { readPage } from './pages';

// A deployment takes a while to build its indexes.
const kit = startKit({ indexes: '{ "indexes": [], "fieldOverrides": [] }' });
afterEach(() => jest.restoreAllMocks());

test('while its index is missing, a list is complete, in no order', async () => {
  // Keeps the expected warning out of the test output and lets the last line check that it was
  // given.
  const warning = jest.spyOn(console, 'warn').mockImplementation();
  await kit.signIn('admin');
  for (const id of ['a', 'b', 'c'])
    kit.backend.records.set(`community_reels/${id}`, { status: 'pending', created_at: new Date(), author_uid: 'lea' });
  const pending = { filter: and(where('status', '==', 'pending')), by: 'created_at', read: (id: string) => id };
  const first = await readPage('community_reels', { ...pending, size: 2 });
  // Three records in pages of two: the second page must carry on by id after 'b', without
  // repeating or losing a row.
  expect([first.rows, (await first.next?.())?.rows]).toEqual([['a', 'b'], ['c']]);
  expect(warning).toHaveBeenCalled();
});
