import type { ReelPlayback } from './reelPlayback';
import type { ResolvedReelVideo } from './reelSources';

/** The video file behind a reel. Undefined when there is none. */
export async function resolveReelPlayback(
  { source, videoUrl, posterUrl, caption }: ReelPlayback,
  _forceRefresh = false,
): Promise<ResolvedReelVideo | undefined> {
  if (source !== 'korvel' && source !== 'pexels') return undefined;
  return videoUrl ? { videoUrl, posterUrl, caption } : undefined;
}
