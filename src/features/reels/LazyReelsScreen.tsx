/*
 * Shows the reels feed of the current product line, or a notice page when the community_reels flag
 * is off.
 */
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { useProductLine } from '@/core/session/useProductLine';
import { JoueurUnavailableScreen } from '@/kits/player/JoueurUnavailableScreen';
import { ReelsFeed } from './ReelsFeed';

export function LazyReelsScreen() {
  const { productLine } = useProductLine();
  const { loading, isEnabled, disabledCopy } = usePlatformFeatureFlags();
  // While the flags are loading the feed is shown, so the notice never flashes up before the
  // answer is known.
  if (!loading && !isEnabled('community_reels'))
    return <JoueurUnavailableScreen {...disabledCopy('community_reels')} icon="videocam" />;
  return <ReelsFeed productLine={productLine} />;
}
