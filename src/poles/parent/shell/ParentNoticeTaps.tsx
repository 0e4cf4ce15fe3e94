import { useKorvelNotificationRouter } from '@/features/messages/notices/useKorvelNotificationRouter';
import { useParentShell } from '@/kits/parent/ParentShell';

/** Follows taps on notices to the parent's own pages: an event, the agenda, or the child's conversations. */
export function ParentNoticeTaps() {
  const { openEvent, setActiveTab, setSelectedUid } = useParentShell();
  const goHome = () => setActiveTab('home');
  useKorvelNotificationRouter({
    // Also before the children are listed: the shell keeps the choice until then.
    chooseChild: ({ playerUid }) => playerUid && setSelectedUid(playerUid),
    openMatchs: link => (link?.eventId ? openEvent(link.eventId) : setActiveTab('agenda')),
    openChat: () => setActiveTab('messages'),
    openProfile: () => setActiveTab('reglages'),
    openMercato: goHome,
    openDashboard: goHome,
    setActiveTab: goHome,
  });
  return null;
}
