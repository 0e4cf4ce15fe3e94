import { useEffect, useState } from 'react';
import type { ReelPlayback } from '@/services/reels/reelPlayback';
import { embedUrlForReel, playbackSourceForReel } from '@/services/reels/reelSources';

/** An outside video that isn't there by then is shown by its platform's own player, which has as long to start. */
const PATIENCE_MS = 5000;

/** Which player shows a reel: its file's, then that of the outside platform, then none. */
export function useReelPlayer(reel: ReelPlayback, isActive: boolean) {
  const { loading, failed = false } = reel;
  const [way, setWay] = useState<'file' | 'embed' | 'none'>('file');
  const [attempt, setAttempt] = useState(0);
  const [readyAttempt, setReadyAttempt] = useState<number>();
  const embedUrl = embedUrlForReel(reel);
  const source = loading || failed ? undefined : playbackSourceForReel(reel);

  const hasStalled = way === 'file' && failed && embedUrl !== undefined;
  const isWaiting = way === 'embed' || (way === 'file' && loading && embedUrl !== undefined);
  useEffect(() => {
    if (!isActive || !(hasStalled || isWaiting)) return;
    const next = way === 'file' ? 'embed' : 'none';
    const timer = setTimeout(() => setWay(next), hasStalled ? 0 : PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isActive, hasStalled, isWaiting, way]);

  // A page that is left loses its player, which starts over when the viewer comes back.
  useEffect(() => {
    if (!isActive) setReadyAttempt(undefined);
  }, [isActive]);

  const hasFailed = way === 'none' || (way === 'file' && failed);
  return {
    /** Changes with each attempt: use it as the player's key. */
    attempt,
    source: isActive && way === 'file' ? source : undefined,
    /** A platform's player that doesn't answer stays under the failure. */
    embedUrl: isActive && way !== 'file' ? embedUrl : undefined,
    hasFailed,
    isPlaying: isActive && !hasFailed && (way === 'embed' || readyAttempt === attempt),
    onReady: () => setReadyAttempt(attempt),
    onError: () => setWay(way === 'file' && embedUrl ? 'embed' : 'none'),
    restart() {
      setWay('file');
      setAttempt(attempt + 1);
    },
  };
}
