/*
 * Checks how the pool is narrowed before a playlist is drawn from it: hidden and unplayable reels
 * go first, then the pole and theme are applied. It also checks the key that tells one pool from
 * another.
 */
import type { ReelSeed } from '@/services/reels/reelSeeds';
import { playableSeeds, poolKey, preparePool } from './reelPool';

const seedOf = (externalId: string, tags: string[], directVideoUrl = 'https://videos.test/a.mp4'): ReelSeed => ({
  source: 'korvel',
  externalId,
  authorHandle: 'ana',
  authorName: 'Ana',
  tags,
  directVideoUrl,
});
const idsOf = (seeds: readonly ReelSeed[]) => seeds.map(({ externalId }) => externalId);

test('a pole whose only reel is hidden falls back to the reels that may be shown', () => {
  // The address of `mute` is a single space, which counts as none; otherwise it would appear
  // beside `goal` below.
  const seeds = [seedOf('tactics', ['#mercato']), seedOf('goal', ['#match']), seedOf('mute', ['#match'], ' ')];
  const hidden = new Set(['korvel-tactics-ana']);
  // With `tactics` hidden, `mercato` has nothing left, so the pole gives way instead of leaving an
  // empty stage.
  expect(idsOf(preparePool(playableSeeds(seeds, hidden), { pole: 'mercato', theme: 'all' }))).toEqual(['goal']);
  expect(idsOf(preparePool(playableSeeds(seeds, new Set()), { pole: 'mercato', theme: 'all' }))).toEqual(['tactics']);
});

test('a pool is the same in another order, and another once a video has changed', () => {
  const [a, b] = [seedOf('a', []), seedOf('b', [])];
  expect(poolKey([a, b])).toBe(poolKey([b, a]));
  expect(poolKey([a])).not.toBe(poolKey([{ ...a, directVideoUrl: 'https://videos.test/b.mp4' }]));
});
