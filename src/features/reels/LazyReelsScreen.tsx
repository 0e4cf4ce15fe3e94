import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { JoueurUnavailableScreen } from '@/kits/player/JoueurUnavailableScreen';
import { ReelsFeed } from './ReelsFeed';

/** Only a player's tab has to know whether the reels are open: the other shells replace a closed one themselves. */
export function LazyReelsScreen() {
  const role = useSessionProfile()?.role;
  const { productLine } = useProductLine();
  const { loading, isEnabled, disabledCopy } = usePlatformFeatureFlags();
  if (role === 'player' && !loading && !isEnabled('community_reels'))
    return <JoueurUnavailableScreen {...disabledCopy('community_reels')} icon="videocam" />;
  return <ReelsFeed productLine={productLine} />;
}
