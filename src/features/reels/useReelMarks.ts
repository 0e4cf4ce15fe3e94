import { loadedValue, useLatest } from '@/core/useLatest';
import { loadReelCommentCounts } from '@/services/reels/reelComments';
import { loadHiddenReels, loadReelFollows, loadReelLikes } from '@/services/reels/reelMarks';
import { loadReelBookmarkEntries, type ReelBookmarkEntry } from '@/services/reels/savedReels';

export interface ReelMarks {
  favourites: readonly ReelBookmarkEntry[];
  saved: ReadonlySet<string>;
  liked: ReadonlySet<string>;
  /** By author key. */
  followed: ReadonlySet<string>;
  hidden: ReadonlySet<string>;
  commentCounts: ReadonlyMap<string, number>;
}

const NONE: ReelMarks = {
  favourites: [],
  saved: new Set(),
  liked: new Set(),
  followed: new Set(),
  hidden: new Set(),
  commentCounts: new Map(),
};

async function loadMarks(): Promise<ReelMarks> {
  const [favourites, liked, followed, hidden, commentCounts] = await Promise.all([
    loadReelBookmarkEntries(),
    loadReelLikes(),
    loadReelFollows(),
    loadHiddenReels(),
    loadReelCommentCounts(),
  ]);
  const saved = new Set(favourites.map(({ bookmarkKey }) => bookmarkKey));
  return { favourites, saved, liked, followed, hidden, commentCounts };
}

/** What the viewers of this device have done with reels. Reload it after each change. */
export function useReelMarks() {
  const marks = useLatest(loadMarks);
  // A device that can't be read still plays reels.
  return { marks: loadedValue(marks) ?? NONE, isLoading: marks.status === 'loading', reload: marks.reload };
}
