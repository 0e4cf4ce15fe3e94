/*
 * Turns a seed into the page that the playlist shows, and works out the address that the page
 * shares. The page's id comes from the caller, so a replacement can take over the id of the page
 * it replaces.
 */
import type { ProductLine } from '@/core/lines/productLines';
import type { ReelPlayback } from '@/services/reels/reelPlayback';
import { type ReelSeed, seedKey } from '@/services/reels/reelSeeds';
import { instagramUrlForShortCode, tiktokUrlForVideo, youtubeShortsUrl } from '@/services/reels/reelSources';

/** The address that a page opens and shares. */
export function sourceUrlForSeed({ source, sourceUrl, externalId, authorHandle, directVideoUrl = '' }: ReelSeed) {
  // An address given by the seed wins over one built from its source.
  if (sourceUrl) return sourceUrl;
  switch (source) {
    case 'tiktok':
      return tiktokUrlForVideo(authorHandle, externalId);
    case 'youtube':
      return youtubeShortsUrl(externalId);
    case 'instagram':
      // The code comes first here and the handle second, the reverse of the TikTok call.
      return instagramUrlForShortCode(externalId, authorHandle);
    // A `korvel` reel ends here and shares the video's own address.
    default:
      return directVideoUrl;
  }
}

/** The page of a reel, which waits for its address unless the seed brings one. */
export const seedToPlaceholder = (seed: ReelSeed, universe: ProductLine, id: string): ReelPlayback => ({
  id,
  bookmarkKey: seedKey(seed),
  shortCode: seed.externalId,
  universe,
  source: seed.source,
  videoUrl: seed.directVideoUrl ?? '',
  posterUrl: seed.posterUrl,
  sourceUrl: sourceUrlForSeed(seed),
  authorUid: seed.actorUid,
  authorHandle: seed.authorHandle,
  authorName: seed.authorName,
  caption: seed.caption ?? '',
  tags: seed.tags,
  loading: !seed.directVideoUrl,
});
