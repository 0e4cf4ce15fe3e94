import { useKorvelNotificationRouter } from '@/features/messages/notices/useKorvelNotificationRouter';
import { useParentShell } from '@/kits/parent/ParentShell';

/** Follows taps on notices to the parent's own pages: an event, the agenda, the child, or the child's conversations. */
export function ParentNoticeTaps() {
  const { openEvent, setActiveTab, setSelectedUid } = useParentShell();
  const goHome = () => setActiveTab('home');
  useKorvelNotificationRouter({
    openMatchs: link => (link?.eventId ? openEvent(link.eventId) : setActiveTab('agenda')),
    openChat: () => setActiveTab('messages'),
    openChild(childUid) {
      if (childUid) setSelectedUid(childUid);
      setActiveTab('enfant');
    },
    openProfile: () => setActiveTab('reglages'),
    openMercato: goHome,
    openDashboard: goHome,
    setActiveTab: goHome,
  });
  return null;
}
