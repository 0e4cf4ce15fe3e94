/*
 * Finds the playable video for a reel by handing it to the resolver of its source. A reel from
 * elsewhere has to bring its own video address.
 */
import { resolveInstagramReelVideo } from './outside/instagram';
import { resolveTikTokReelVideo } from './outside/tiktok';
import { resolveYoutubeShortVideo } from './outside/youtube';
import type { ReelPlayback } from './reelPlayback';
import type { ResolvedReelVideo } from './reelSources';

/** The video file behind a reel. Undefined when there is none. Never rejects. */
export async function resolveReelPlayback(
  reel: ReelPlayback,
  forceRefresh = false,
): Promise<ResolvedReelVideo | undefined> {
  const { source, shortCode, authorHandle, videoUrl, posterUrl, caption } = reel;
  // Only this resolver is told of forceRefresh; for the other sources the flag changes nothing.
  if (source === 'instagram') return resolveInstagramReelVideo(shortCode, forceRefresh);
  if (source === 'tiktok') return resolveTikTokReelVideo(authorHandle, shortCode);
  if (source === 'youtube') return resolveYoutubeShortVideo(shortCode);
  // An empty address counts as no video, just like a missing one.
  return videoUrl ? { videoUrl, posterUrl, caption } : undefined;
}
