/** Where reels come from, and the addresses of those on outside platforms. */
import { withProFamilyRecord } from '@/core/lines/productLines';
import { ORIGINS, type OutsidePlatform, PHONE_BROWSER } from './outside/platforms';
import type { ReelPlayback } from './reelPlayback';
import type { ReelSource } from './reelSeeds';

export const REEL_SOURCE_LABEL: Record<ReelSource, string> = {
  instagram: 'Instagram',
  tiktok: 'TikTok',
  youtube: 'Shorts',
  pexels: 'Pexels',
  korvel: 'Korvel',
};

/** For each line, how its reels are called. */
export const REEL_UNIVERSE_LABEL = withProFamilyRecord({
  homme: 'Foot masculin',
  woman: 'Foot féminin',
  amateur: 'Pôle Joueur',
  supporter: 'Tribune supporter',
  pro: 'Foot pro & staff',
  sante: 'Santé & performance',
});

/**
 * What a player needs to open the file itself; `embedUrlForReel` gives a page instead.
 */
export interface ReelPlaybackSource {
  uri: string;
  /** What an outside platform's files ask for. */
  headers?: Record<string, string>;
}

/**
 * Only the file's address is certain. The rest is there when the platform's page names it.
 */
export interface ResolvedReelVideo {
  videoUrl: string;
  width?: number;
  height?: number;
  posterUrl?: string;
  caption?: string;
  authorHandle?: string;
  authorName?: string;
}

/**
 * Also narrows the type, which lets the functions below look the source up in `ORIGINS`.
 */
const isOutside = (source: ReelSource): source is OutsidePlatform => Object.hasOwn(ORIGINS, source);
/**
 * Ids and handles go into addresses encoded, so that a "/" or "?" in one can't change the path.
 */
const part = encodeURIComponent;

/**
 * The handle is an extra step in the path: with "ana" it is `/ana/reel/x/`, without one
 * `/reel/x/`.
 */
export const instagramUrlForShortCode = (shortCode: string, handle?: string): string =>
  `${ORIGINS.instagram}${handle ? `/${part(handle)}` : ''}/reel/${part(shortCode)}/`;

export const tiktokUrlForVideo = (handle: string, videoId: string): string =>
  `${ORIGINS.tiktok}/@${part(handle)}/video/${part(videoId)}`;

export const youtubeShortsUrl = (videoId: string): string => `${ORIGINS.youtube}/shorts/${part(videoId)}`;

/**
 * Undefined for a source that has no embedded page here.
 */
export function embedUrlForReel({ source, shortCode }: ReelPlayback): string | undefined {
  const id = part(shortCode);
  if (source === 'instagram') return `${ORIGINS.instagram}/reel/${id}/embed/?autoplay=1`;
  if (source === 'tiktok') return `${ORIGINS.tiktok}/embed/v2/${id}?autoplay=1`;
  if (source !== 'youtube') return undefined;
  // YouTube loops a single video only when `playlist` names that video again.
  const options = `autoplay=1&playsinline=1&loop=1&controls=0&modestbranding=1&playlist=${id}`;
  return `${ORIGINS.youtube}/embed/${id}?${options}`;
}

export function authorProfileUrl({ source, authorHandle }: ReelPlayback): string | undefined {
  const handle = authorHandle.replace(/^@/, '');
  if (!isOutside(source) || !handle) return undefined;
  return source === 'instagram' ? `${ORIGINS.instagram}/${part(handle)}/` : `${ORIGINS[source]}/@${part(handle)}`;
}

export function playbackSourceForReel({ source, videoUrl }: ReelPlayback): ReelPlaybackSource | undefined {
  // The address is empty until it has been obtained, and there is nothing to play before that.
  if (!videoUrl) return undefined;
  if (!isOutside(source)) return { uri: videoUrl };
  return { uri: videoUrl, headers: { Referer: `${ORIGINS[source]}/`, 'User-Agent': PHONE_BROWSER } };
}
