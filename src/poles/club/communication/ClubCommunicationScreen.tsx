import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { MessagesScreen } from '@/features/messages/MessagesScreen';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { ScreenStack } from '@/motion/ScreenStack';
import { lazyScreens } from '@/navigation/lazyScreens';
import { useHostedHeader } from '../chrome/useHostedHeader';

const { ClubAnnouncementsScreen } = lazyScreens(() => import('@/features/clubs/ClubAnnouncementsScreen'));

/** The club's conversations, with the way to its announcements. */
export function ClubCommunicationScreen() {
  const profile = useSessionProfile();
  const title = useHostedHeader('Communication', 'Équipes · coachs · parents');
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
      <MessagesScreen
        header={
          <>
            {title}
            <View style={styles.announcements}>
              <ClubActionRow
                icon="notifications"
                label="Annonces club"
                hint="Publier une information à tous les membres"
                onPress={() => setShowsAnnouncements(true)}
              />
            </View>
          </>
        }
      />
    </ScreenStack>
  );
}

const styles = StyleSheet.create({ announcements: { paddingHorizontal: clubSpace.md } });
