import { useKorvelNotificationRouter } from '@/features/messages/notices/useKorvelNotificationRouter';
import { useParentShell } from '@/kits/parent/ParentShell';
import type { LinkedChild } from '@/services/guardians/linkedChildren';

const ABOUT_CLUB: readonly string[] = ['announcements', 'members', 'join_club'];

/** Follows taps on notices to the parent's own pages, with the child whom the notice is about. */
export function ParentNoticeTaps() {
  const { children, selected, setSelectedUid, openEvent, setActiveTab } = useParentShell();
  const goHome = () => setActiveTab('home');
  useKorvelNotificationRouter({
    chooseChild({ playerUid, clubId }) {
      const isInClub = ({ profile }: LinkedChild) => profile.profile.club_id === clubId;
      const concerned =
        children.find(({ uid }) => uid === playerUid) ??
        (clubId && !(selected && isInClub(selected)) ? children.find(isInClub) : undefined);
      if (concerned) setSelectedUid(concerned.uid);
    },
    openMatchs: link => (link?.eventId ? openEvent(link.eventId) : setActiveTab('agenda')),
    openChat: () => setActiveTab('messages'),
    openProfile: () => setActiveTab('reglages'),
    openMercato: view => setActiveTab(view === 'club' ? 'annonces' : 'home'),
    openDashboard: view => setActiveTab(ABOUT_CLUB.includes(view) ? 'annonces' : 'home'),
    setActiveTab: goHome,
  });
  return null;
}
