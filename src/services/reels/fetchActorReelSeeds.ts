import { cards } from '@/core/accounts/accountRecords';
import { filterRealUsers } from '@/core/accounts/syntheticUsers';
import type { ProductLine } from '@/core/lines/productLines';
import { listClipOwners } from './clipOwners';
import type { CommunityReel } from './communityReel';
import { communityReelsService } from './communityReelsService';
import { highlightSeeds } from './highlightSeeds';
import { dedupeSeeds, parseClipOwnerFromBookmark, parseReelIdFromBookmark, type ReelSeed, seedKey } from './reelSeeds';

const MOST_REELS = 24;

/** Guests and minors see fewer clips than other members. */
export type ReelAudience = 'guest' | 'minor' | 'member';

export const communityReelToSeed = (reel: CommunityReel): ReelSeed => ({
  source: 'korvel',
  externalId: reel.id,
  authorHandle: reel.author_uid.slice(0, 10),
  authorName: reel.author_name,
  tags: [`#${reel.theme}`, '#korvel', '#football', '#highlight'],
  themes: [reel.theme],
  directVideoUrl: reel.video_url,
  sourceUrl: reel.video_url,
  posterUrl: reel.poster_url,
  caption: reel.caption,
  actorUid: reel.author_uid,
  clubId: reel.club_id,
});

/** What the reels show this time: what the operators have approved, and then clips of profiles. */
export async function fetchActorReelSeeds(line: ProductLine, audience: ReelAudience): Promise<ReelSeed[]> {
  const isForMinor = audience === 'minor';
  const [reels, people] = await Promise.all([
    communityReelsService.listApproved(MOST_REELS),
    audience === 'guest' ? [] : listClipOwners(line, isForMinor),
  ]);
  return dedupeSeeds([...reels.map(communityReelToSeed), ...highlightSeeds(people, isForMinor)]);
}

/**
 * A reel that somebody has watched before, which newer ones may have pushed out of the list. Undefined once it is taken
 * down, and when this audience isn't shown it. A profile's clips change their numbers, so `sourceUrl` tells them apart.
 */
export async function findReelSeed(
  { bookmarkKey, sourceUrl }: { bookmarkKey: string; sourceUrl?: string },
  audience: ReelAudience,
): Promise<ReelSeed | undefined> {
  const reelId = parseReelIdFromBookmark(bookmarkKey);
  if (reelId) {
    const reel = await communityReelsService.getApproved(reelId);
    return reel && communityReelToSeed(reel);
  }
  const ownerUid = parseClipOwnerFromBookmark(bookmarkKey);
  const owner = ownerUid && audience !== 'guest' ? await cards.get(ownerUid) : undefined;
  if (!owner?.is_active) return undefined;
  const clips = highlightSeeds(filterRealUsers([owner]), audience === 'minor');
  return clips.find(clip => (sourceUrl ? clip.sourceUrl === sourceUrl : seedKey(clip) === bookmarkKey));
}
