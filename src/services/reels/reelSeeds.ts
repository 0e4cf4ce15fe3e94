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
