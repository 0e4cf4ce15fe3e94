/*
 * Puts one of two club screens in a full-screen layer for the signed-in person. Closing goes
 * through the same `onClose` from the layer and from either screen's back button.
 */
import { useAuth } from '@/core/session/useAuth';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import { ClubAnnouncementsScreen } from './ClubAnnouncementsScreen';
import { JoinClubScreen } from './JoinClubScreen';

interface Props {
  view: 'announcements' | 'join_club';
  onClose: () => void;
}

/** The club's announcements, or the invitations that wait for an answer, above the tabs. */
export function ClubLayer({ view, onClose }: Props) {
  const { refreshProfile } = useAuth();
  const profile = useSessionProfile();
  // Both screens need a profile, so nothing is drawn until the session has one.
  if (!profile) return null;
  const isReading = view === 'announcements';
  return (
    <FullScreenLayer label={isReading ? 'Annonces club' : 'Rejoindre un club'} onRequestClose={onClose}>
      {isReading ? (
        <ClubAnnouncementsScreen profile={profile} onBack={onClose} />
      ) : (
        <JoinClubScreen
          profile={profile}
          onBack={onClose}
          onJoined={() => {
            // The layer closes without waiting for the profile to be read again.
            onClose();
            void refreshProfile();
          }}
        />
      )}
    </FullScreenLayer>
  );
}
