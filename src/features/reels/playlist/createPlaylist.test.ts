/*
 * Checks the endless list without a screen: its growth, its order, where it opens and what it does
 * when an address can't be obtained. The reels are shuffled, so the tests compare whole rounds,
 * counts and page ids rather than a fixed sequence.
 */
import type { ReelSeed, ReelSource } from '@/services/reels/reelSeeds';
import type { ResolvedReelVideo } from '@/services/reels/reelSources';
import { createPlaylist, type ResolveReel } from './createPlaylist';

const seedOf = (externalId: string, source: ReelSource = 'korvel'): ReelSeed => ({
  source,
  externalId,
  authorHandle: 'ana',
  authorName: 'Ana',
  tags: [],
  directVideoUrl: `https://videos.test/${externalId}.mp4`,
});

/**
 * By default no address is found, which leaves `korvel` reels untouched as they don't ask for one.
 */
const listOf = (pool: ReelSeed[], over: { resumed?: ReelSeed; resolve?: ResolveReel } = {}) =>
  createPlaylist({ pool, universe: 'amateur', resolve: async () => undefined, ...over });
const codesOf = ({ get }: ReturnType<typeof createPlaylist>) => get().map(({ shortCode }) => shortCode);

test('each reel comes once before any comes again, without end', () => {
  const list = listOf(['a', 'b', 'c', 'd', 'e'].map(id => seedOf(id)));
  expect(list.get()).toHaveLength(12);
  // Page 5 is still short of the last six of 12, so nothing is added. Page 6 is among them and
  // brings ten more.
  list.view(5);
  expect(list.get()).toHaveLength(12);
  list.view(6);
  const codes = codesOf(list);
  expect(codes).toHaveLength(22);
  // Four full rounds of five; the last two of the 22 pages begin a fifth.
  for (const start of [0, 5, 10, 15]) expect(codes.slice(start, start + 5).sort()).toEqual(['a', 'b', 'c', 'd', 'e']);
  // Reels repeat but page ids must not, as pages are found and replaced by id.
  expect(new Set(list.get().map(({ id }) => id)).size).toBe(22);
});

test('the list opens at the resumed reel, and an empty pool gives none', () => {
  // `z` isn't in the pool, so it opens the list and doesn't come round again.
  expect(codesOf(listOf([seedOf('a')], { resumed: seedOf('z') })).slice(0, 3)).toEqual(['z', 'a', 'a']);
  const empty = listOf([]);
  empty.view(0);
  expect(empty.get()).toEqual([]);
});

test('a video of another platform makes way for three others, then says that it failed', async () => {
  let found: ResolvedReelVideo | undefined;
  const tried: string[] = [];
  const resolve = jest.fn<ReturnType<ResolveReel>, Parameters<ResolveReel>>(async ({ id, shortCode }) => {
    if (id === 'reel-0') tried.push(shortCode);
    return found;
  });
  const list = listOf(
    ['a', 'b', 'c', 'd', 'e'].map(id => seedOf(id, 'tiktok')),
    { resolve },
  );
  // Runs after the pending promises, so the whole chain of tries has ended by then.
  await new Promise(setImmediate);
  // The reel itself and three replacements, all under the same page id.
  expect(tried).toHaveLength(4);
  expect(list.get()[0]).toMatchObject({ id: 'reel-0', failed: true, loading: false });

  found = { videoUrl: 'https://videos.test/fresh.mp4', authorName: 'Léo' };
  list.retryReel('reel-0');
  expect(list.get()[0]).toMatchObject({ failed: false, loading: true, videoUrl: '' });
  await new Promise(setImmediate);
  // The answer names no handle, so the page keeps its own, while the name found replaces `Ana`.
  expect(list.get()[0]).toMatchObject({ ...found, authorHandle: 'ana', loading: false });
});
