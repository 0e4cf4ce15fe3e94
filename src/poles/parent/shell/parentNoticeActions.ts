import type { NotificationRouterActions } from '@/features/messages/notices/routeNotification';
import type { ParentShellValue } from '@/kits/parent/ParentShell';

type Shell = Pick<ParentShellValue, 'openEvent' | 'setActiveTab' | 'setSelectedUid'>;

/** The parent's own page for each that a notice names, with the child whom the notice is about. */
export function parentNoticeActions({ openEvent, setActiveTab, setSelectedUid }: Shell): NotificationRouterActions {
  const goHome = () => setActiveTab('home');
  return {
    // Also before the children are listed: the shell keeps the choice until then.
    chooseChild: ({ playerUid }) => playerUid && setSelectedUid(playerUid),
    openMatchs: link => (link?.eventId ? openEvent(link.eventId) : setActiveTab('agenda')),
    openCarpool: () => setActiveTab('trajet'),
    openChat: () => setActiveTab('messages'),
    openProfile: () => setActiveTab('reglages'),
    openMercato: goHome,
    openDashboard: goHome,
    setActiveTab: goHome,
  };
}
