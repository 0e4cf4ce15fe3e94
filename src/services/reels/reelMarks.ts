/** What a viewer likes, follows and has hidden. It stays on the device. */
import { deviceSet } from './deviceSet';
import { hiddenMarksOf } from './hiddenReels';

const likes = deviceSet('korvel:reel-likes');
const follows = deviceSet('korvel:reel-follows');
const hidden = deviceSet('korvel:reel-reports-hidden');

/** By bookmark key. */
export const loadReelLikes = likes.load;
export const toggleReelLike = likes.toggle;
export const isReelLiked = async (bookmarkKey: string): Promise<boolean> => (await likes.load()).has(bookmarkKey);

/** Whoever follows an author follows all their reels. */
export function reelAuthorKey({ authorHandle = '', authorName = '' }: { authorHandle?: string; authorName?: string }) {
  const handle = authorHandle.trim().toLowerCase();
  return handle ? `@${handle}` : authorName.trim().toLowerCase() || 'korvel';
}
/** By author key. */
export const loadReelFollows = follows.load;
export const toggleReelFollow = follows.toggle;
export const isFollowingAuthor = async (authorKey: string): Promise<boolean> => (await follows.load()).has(authorKey);

/** What a report has hidden for good; ask it with `isHiddenReel`. */
export const loadHiddenReels = hidden.load;
export const hideReelLocally = (reel: { bookmarkKey: string; sourceUrl?: string }): Promise<void> =>
  hidden.add(...hiddenMarksOf(reel));
