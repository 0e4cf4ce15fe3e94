import { usersService } from '@/core/accounts/usersService';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import type { CommunityReel } from './communityReel';
import { communityReelsService } from './communityReelsService';
import { highlightSeeds } from './highlightSeeds';
import { dedupeSeeds, type ReelSeed } from './reelSeeds';

const MOST_REELS = 30;
/** The newest people of each role, whose profiles may hold clips. */
const MOST_OF_ROLE = 20;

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

/** All that the reels can show: what the operators have approved, and then the clips of profiles. */
export async function fetchActorReelSeeds(line: ProductLine, audience: ReelAudience): Promise<ReelSeed[]> {
  const listNewest = (role: UserRole) => usersService.listByRole(role, '', MOST_OF_ROLE);
  const [reels, ...people] = await Promise.all([
    communityReelsService.listApproved(MOST_REELS),
    ...(audience === 'guest' ? [] : [listNewest('player'), listNewest('coach'), listNewest('club')]),
  ]);
  return dedupeSeeds([...reels.map(communityReelToSeed), ...highlightSeeds(people.flat(), line, audience === 'minor')]);
}
