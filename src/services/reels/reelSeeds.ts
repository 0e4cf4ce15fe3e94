/** Short videos as they are known before playback. */
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';

export type ReelSource = 'korvel' | 'instagram' | 'tiktok' | 'youtube' | 'pexels';

export interface ReelSeed {
  source: ReelSource;
  /** The video's id within its source. */
  externalId: string;
  authorHandle: string;
  authorName: string;
  /** Each starts with "#". */
  tags: string[];
  themes?: string[];
  directVideoUrl?: string;
  posterUrl?: string;
  sourceUrl?: string;
  caption?: string;
  actorUid?: string;
  actorRole?: UserRole;
  clubId?: string;
}

/** No video is built in: members bring them all. */
export const seedsForUniverse = (_line: ProductLine): ReelSeed[] => [];

/** Two seeds with the same key are the same reel. Bookmarks and reports are stored under it. */
export const seedKey = ({ source, externalId, authorHandle }: ReelSeed): string =>
  `${source}-${externalId}-${authorHandle}`;

/** The member's reel behind a key. Undefined for a clip of somebody's profile and for a video from elsewhere. */
export function parseReelIdFromBookmark(key = ''): string | undefined {
  const [source, id] = key.split('-');
  return source === 'korvel' && id !== 'highlight' ? id || undefined : undefined;
}
