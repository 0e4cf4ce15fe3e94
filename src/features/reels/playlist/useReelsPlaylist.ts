import { useMemo, useSyncExternalStore } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import { type ReelSeed, seedKey } from '@/services/reels/reelSeeds';
import { resolveReelPlayback } from '@/services/reels/resolveReelPlayback';
import { createPlaylist } from './createPlaylist';
import { type PoolChoice, playableSeeds, poolKey, preparePool } from './reelPool';

interface PlaylistOptions extends PoolChoice {
  universe: ProductLine;
  extraSeeds: readonly ReelSeed[];
  hiddenKeys: ReadonlySet<string>;
  /** Where the list opens. Another object opens a new list there. */
  resume?: { bookmarkKey?: string };
}

/**
 * The pages of the reels. They are drawn anew when the pole, the theme, the place to resume or the reels themselves
 * change, and not when only their ranking does.
 */
export function useReelsPlaylist({
  universe,
  extraSeeds,
  hiddenKeys,
  resume,
  pole,
  theme,
  rankSeeds,
}: PlaylistOptions) {
  const playable = useMemo(() => playableSeeds(extraSeeds, hiddenKeys), [extraSeeds, hiddenKeys]);
  const pool = useMemo(() => preparePool(playable, { pole, theme, rankSeeds }), [playable, pole, theme, rankSeeds]);
  const reels = useMemo(() => poolKey(pool), [pool]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `reels` stands for the pool
  const playlist = useMemo(() => {
    const resumed = resume && playable.find(seed => seedKey(seed) === resume.bookmarkKey);
    return createPlaylist({ pool, universe, resumed, resolve: resolveReelPlayback });
  }, [reels, universe, pole, theme, resume]);

  return { playlist, pages: useSyncExternalStore(playlist.subscribe, playlist.get) };
}
