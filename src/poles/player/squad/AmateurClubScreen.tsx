import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ClubAnnouncementsScreen } from '@/features/clubs/ClubAnnouncementsScreen';
import { JoinClubScreen } from '@/features/clubs/JoinClubScreen';
import { usePendingTargetOf } from '@/kits/panes/usePendingTargetOf';
import { useTabCommands } from '@/navigation/tabNavigation';

/** What a player's club has announced, or the way into a club. */
export function AmateurClubScreen() {
  const profile = useSessionProfile();
  const { setActiveTab } = useTabCommands();
  usePendingTargetOf('recrutement');
  if (!profile) return null;
  const leave = () => setActiveTab('home');
  return profile.profile.club_id ? (
    <ClubAnnouncementsScreen profile={profile} onBack={leave} />
  ) : (
    <JoinClubScreen profile={profile} onBack={leave} onJoined={() => undefined} />
  );
}
