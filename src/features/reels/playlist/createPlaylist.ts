/** The endless list of one pool of reels. Another pool, pole, theme or place to resume gets a list of its own. */
import type { ProductLine } from '@/core/lines/productLines';
import { createStore } from '@/core/store';
import type { ReelPlayback } from '@/services/reels/reelPlayback';
import type { ReelSeed } from '@/services/reels/reelSeeds';
import type { ResolvedReelVideo } from '@/services/reels/reelSources';
import { seedToPlaceholder } from './reelPages';
import { shuffle } from './shuffle';

const FIRST_BATCH = 12;
const NEXT_BATCH = 10;
/** How close to the end the viewer comes before pages are added. */
const NEAR_END = 6;
/** The viewed page and those after it whose address is obtained in advance. */
const LOOKED_AHEAD = 3;
const MOST_REPLACEMENTS = 3;

export type ResolveReel = (reel: ReelPlayback, forceRefresh: boolean) => Promise<ResolvedReelVideo | undefined>;

interface PlaylistInput {
  pool: readonly ReelSeed[];
  universe: ProductLine;
  /** Where the list opens: it may be outside the pool. */
  resumed?: ReelSeed;
  resolve: ResolveReel;
}

let listsMade = 0;

export function createPlaylist({ pool, universe, resumed, resolve }: PlaylistInput) {
  let undrawn = shuffle(pool.filter(seed => seed !== resumed));
  let pagesMade = 0;
  const resolving = new Set<string>();

  /** Every reel comes once before any comes again. */
  function draw(): ReelSeed | undefined {
    if (undrawn.length === 0) undrawn = shuffle(pool);
    return undrawn.pop();
  }

  const pageOf = (seed: ReelSeed) => seedToPlaceholder(seed, universe, `reel-${pagesMade++}`);

  const batch = (size: number): ReelPlayback[] =>
    Array.from({ length: size }, draw)
      .filter(seed => seed !== undefined)
      .map(pageOf);

  const opening = resumed ? [pageOf(resumed)] : [];
  const pages = createStore<readonly ReelPlayback[]>([...opening, ...batch(FIRST_BATCH - opening.length)]);

  const pageWith = (id: string) => pages.get().find(page => page.id === id);
  const replace = (id: string, next: ReelPlayback) =>
    pages.set(pages.get().map(page => (page.id === id ? next : page)));

  /** Reels of our own carry their address; those of other platforms ask for it, and make way for another in vain. */
  async function obtain(page: ReelPlayback, isForced: boolean): Promise<void> {
    const { id } = page;
    if (page.source === 'korvel' || resolving.has(id)) return;
    resolving.add(id);
    let tried = page;
    for (let replacements = 0; ; replacements++) {
      const found = await resolve(tried, isForced || replacements > 0);
      const seed = found || replacements === MOST_REPLACEMENTS ? undefined : draw();
      if (!seed) {
        replace(id, found ? playable(tried, found) : { ...tried, loading: false, failed: true });
        break;
      }
      tried = seedToPlaceholder(seed, universe, id);
      replace(id, tried);
      if (tried.source === 'korvel') break;
    }
    resolving.delete(id);
  }

  function lookAhead(from: number): void {
    const ahead = pages.get().slice(from, from + LOOKED_AHEAD);
    for (const [place, page] of ahead.entries())
      if (!page.failed && (place === 0 || !page.videoUrl)) void obtain(page, place === 0);
  }

  lookAhead(0);

  return {
    /** Tells this list from every other. */
    key: `list-${listsMade++}`,
    subscribe: pages.subscribe,
    get: pages.get,
    /** The viewer has reached this page. */
    view(index: number) {
      const { length } = pages.get();
      if (length > 0 && index >= length - NEAR_END) pages.set([...pages.get(), ...batch(NEXT_BATCH)]);
      lookAhead(index);
    },
    /** Starts a page over. */
    retryReel(id: string) {
      const page = pageWith(id);
      if (!page) return;
      const isOurs = page.source === 'korvel';
      const fresh = { ...page, failed: false, loading: !isOurs, videoUrl: isOurs ? page.videoUrl : '' };
      replace(id, fresh);
      void obtain(fresh, true);
    },
  };
}

const playable = (page: ReelPlayback, found: ResolvedReelVideo): ReelPlayback => ({
  ...page,
  videoUrl: found.videoUrl,
  posterUrl: found.posterUrl ?? page.posterUrl,
  caption: found.caption ?? page.caption,
  authorHandle: found.authorHandle ?? page.authorHandle,
  authorName: found.authorName ?? page.authorName,
  width: found.width,
  height: found.height,
  loading: false,
  failed: false,
});
