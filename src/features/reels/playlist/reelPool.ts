import { isHiddenReel } from '@/services/reels/hiddenReels';
import { dedupeSeeds, filterSeedsForPole, type ReelPole, type ReelSeed, seedKey } from '@/services/reels/reelSeeds';
import { filterSeedsByTheme, type ReelThemeChoice } from '@/services/reels/reelThemes';

export interface PoolChoice {
  pole: ReelPole;
  theme: ReelThemeChoice;
  rankSeeds?: (seeds: readonly ReelSeed[]) => readonly ReelSeed[];
}

/** Each reel that can play and that the viewer hasn't hidden, once. */
export const playableSeeds = (seeds: readonly ReelSeed[], hidden: ReadonlySet<string>): readonly ReelSeed[] =>
  dedupeSeeds(seeds).filter(
    seed => seed.directVideoUrl?.trim() && !isHiddenReel(hidden, { ...seed, bookmarkKey: seedKey(seed) }),
  );

/**
 * What the lists are drawn from, in an order of no importance: pages are drawn at random. Hidden reels have gone by
 * now, so that a filter which is left with nothing falls back to reels that may be shown.
 */
export function preparePool(seeds: readonly ReelSeed[], { pole, theme, rankSeeds }: PoolChoice): readonly ReelSeed[] {
  const chosen = filterSeedsByTheme(filterSeedsForPole(seeds, pole), theme);
  return rankSeeds?.(chosen) ?? chosen;
}

/** Equal for pools of the same reels. */
export const poolKey = (pool: readonly ReelSeed[]): string =>
  pool
    .map(seed => `${seedKey(seed)} ${seed.directVideoUrl}`)
    .sort()
    .join('\n');
