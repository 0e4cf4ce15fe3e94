import { useSessionProfile } from '@/core/session/useSessionProfile';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import { FeedHomeScreen } from './FeedHomeScreen';

/** The feed above the tabs, for the roles whose own feed tab shows something else. */
export function CommunityFeedLayer({ onClose }: { onClose: () => void }) {
  const profile = useSessionProfile();
  if (!profile) return null;
  return (
    <FullScreenLayer label="Fil de la communauté" onRequestClose={onClose}>
      <FeedHomeScreen profile={profile} onBack={onClose} />
    </FullScreenLayer>
  );
}
