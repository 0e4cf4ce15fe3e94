import { useKorvelNotificationRouter } from '@/features/messages/notices/useKorvelNotificationRouter';
import { useParentShell } from '@/kits/parent/ParentShell';
import type { ParentNavId } from '@/kits/parent/parentNav';
import type { DashboardView } from '@/navigation/tabNavigation';
import type { LinkedChild } from '@/services/guardians/linkedChildren';

const PAGES: Partial<Record<DashboardView | 'feed', ParentNavId>> = {
  announcements: 'annonces',
  members: 'enfant',
  join_club: 'enfant',
};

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
    // A parent can't answer for the child here, but sees whom it is about.
    openMercato: view => setActiveTab(view === 'club' ? 'enfant' : 'home'),
    openDashboard: view => setActiveTab(PAGES[view] ?? 'home'),
    setActiveTab: goHome,
  });
  return null;
}
