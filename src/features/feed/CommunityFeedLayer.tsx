import { useSessionProfile } from '@/core/session/useSessionProfile';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import { FeedCommunityPage } from './FeedCommunityPage';

/** The feed above the tabs, for the roles whose own feed tab shows something else. */
export function CommunityFeedLayer({ onClose }: { onClose: () => void }) {
  const profile = useSessionProfile();
  if (!profile) return null;
  return (
    <FullScreenLayer label="Fil de la communauté" onRequestClose={onClose}>
      <FeedCommunityPage profile={profile} onBack={onClose} />
    </FullScreenLayer>
  );
}
