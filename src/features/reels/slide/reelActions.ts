import type { ReelPlayback } from '@/services/reels/reelPlayback';

/** What a viewer can do with a reel. None of these ever rejects. */
export interface ReelActions {
  like: (reel: ReelPlayback, wanted: boolean) => void;
  save: (reel: ReelPlayback) => void;
  /** From the list of favourites. */
  unsave: (bookmarkKey: string) => void;
  follow: (reel: ReelPlayback) => void;
  share: (reel: ReelPlayback) => void;
  openComments: (reel: ReelPlayback) => void;
  openAuthor: (reel: ReelPlayback) => void;
  openSource: (reel: ReelPlayback) => void;
  /** Asks first. */
  report: (reel: ReelPlayback) => void;
  /** The source, and the report. */
  openMenu: (reel: ReelPlayback) => void;
  retry: (reel: ReelPlayback) => void;
}
