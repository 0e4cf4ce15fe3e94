import type { ProductLine } from '@/core/lines/productLines';
import type { ReelSource } from './reelSeeds';

/** One page of the reels. */
export interface ReelPlayback {
  /** Unique within one list: a reel comes back under another id. */
  id: string;
  /** The key of its seed, under which favourites, likes, comments and reports are stored. */
  bookmarkKey: string;
  /** The video's id within its source. */
  shortCode: string;
  universe: ProductLine;
  source: ReelSource;
  /** Empty until the address is known. */
  videoUrl: string;
  posterUrl?: string;
  /** What the page opens and shares. */
  sourceUrl: string;
  /** Of a member of Korvel. */
  authorUid?: string;
  authorHandle: string;
  authorName: string;
  caption: string;
  tags: string[];
  /** The address is being obtained. */
  loading: boolean;
  failed?: boolean;
  width?: number;
  height?: number;
}
