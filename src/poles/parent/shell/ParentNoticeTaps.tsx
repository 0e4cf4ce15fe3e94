import { useKorvelNotificationRouter } from '@/features/messages/notices/useKorvelNotificationRouter';
import { useParentShell } from '@/kits/parent/ParentShell';

/** Follows taps on notices to the parent's own pages: an event, the agenda, or the child's conversations. */
export function ParentNoticeTaps() {
  const { openEvent, setActiveTab, setSelectedUid } = useParentShell();
  const goHome = () => setActiveTab('home');
  useKorvelNotificationRouter({
    openMatchs: link => (link?.eventId ? openEvent(link.eventId) : setActiveTab('agenda')),
    openCarpool(link) {
      if (link?.playerUid) setSelectedUid(link.playerUid);
      setActiveTab('trajet');
    },
    openChat: () => setActiveTab('messages'),
    openProfile: () => setActiveTab('reglages'),
    openMercato: goHome,
    openDashboard: goHome,
    setActiveTab: goHome,
  });
  return null;
}
