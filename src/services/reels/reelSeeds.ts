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

/** The first of each. */
export function dedupeSeeds(seeds: readonly ReelSeed[]): ReelSeed[] {
  const keys = seeds.map(seedKey);
  return seeds.filter((_, place) => keys.indexOf(keys[place] ?? '') === place);
}

const POLE_WORDS = {
  foot: ['skills', 'football', 'highlight', 'joueur', 'match', 'korvel'],
  mercato: ['mercato', 'coaching', 'tactique', 'club', 'carrière', 'coach', 'équipe'],
  sante: ['nutrition', 'recovery', 'récup', 'santé', 'prévention', 'mobilité', 'kiné'],
} as const;

/** A choice of subjects in the reels. */
export type ReelPole = keyof typeof POLE_WORDS;

export function polesForUniverse(line?: ProductLine): ReelPole[] {
  if (line === 'pro') return ['foot', 'mercato'];
  return line === 'sante' ? ['sante'] : ['foot', 'mercato', 'sante'];
}

/** Those that mention the pole's subjects, or all of them when none does. */
export function filterSeedsForPole(seeds: readonly ReelSeed[], pole: ReelPole): readonly ReelSeed[] {
  const matching = seeds.filter(({ tags, themes = [], caption = '', actorRole = '' }) => {
    const text = [...tags, ...themes, caption, actorRole].join(' ').toLowerCase();
    return POLE_WORDS[pole].some(word => text.includes(word));
  });
  return matching.length > 0 ? matching : seeds;
}

/** Whose profile holds the clip behind a key. Undefined for every other reel. */
export const parseClipOwnerFromBookmark = (key: string): string | undefined =>
  /^korvel-highlight-(.+)-\d+-/.exec(key)?.[1];

/** The member's reel behind a key. Undefined for a clip of somebody's profile and for a video from elsewhere. */
export function parseReelIdFromBookmark(key = ''): string | undefined {
  const [source, id] = key.split('-');
  return source === 'korvel' && id !== 'highlight' ? id || undefined : undefined;
}
