import { useState } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ClubPurposePane } from '@/kits/club/chrome/ClubPurposePane';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { usePendingTargetOf } from '@/kits/panes/usePendingTargetOf';
import { ScreenStack } from '@/motion/ScreenStack';
import { lazyScreens } from '@/navigation/lazyScreens';

const { ClubAnnouncementsScreen } = lazyScreens(() => import('@/features/clubs/ClubAnnouncementsScreen'));

export function ClubCommunicationScreen() {
  usePendingTargetOf('messages');
  const profile = useSessionProfile();
  const [showsAnnouncements, setShowsAnnouncements] = useState(false);
  const close = () => setShowsAnnouncements(false);
  return (
    <ScreenStack
      onBack={close}
      pushed={
        showsAnnouncements && profile ? (
          <ClubAnnouncementsScreen canManage profile={profile} onBack={close} />
        ) : undefined
      }
    >
      <ClubPurposePane
        id="communication"
        text="Vous trouverez ici les conversations du club et ses annonces aux licenciés."
      >
        <ClubSectionCard>
          <ClubActionRow
            icon="notifications"
            label="Annonces club"
            hint="Publier une information à tous les membres"
            onPress={() => setShowsAnnouncements(true)}
          />
        </ClubSectionCard>
      </ClubPurposePane>
    </ScreenStack>
  );
}
