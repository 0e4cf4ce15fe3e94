import type { NotificationRouterActions } from '@/features/messages/notices/routeNotification';
import type { ParentShellValue } from '@/kits/parent/ParentShell';

type Shell = Pick<ParentShellValue, 'openEvent' | 'setActiveTab'>;

/** The parent's own page for each that a notice names: an event, the agenda, or the child's conversations. */
export function parentNoticeActions({ openEvent, setActiveTab }: Shell): NotificationRouterActions {
  const goHome = () => setActiveTab('home');
  return {
    openMatchs: link => (link?.eventId ? openEvent(link.eventId) : setActiveTab('agenda')),
    openChat: () => setActiveTab('messages'),
    openProfile: () => setActiveTab('reglages'),
    openMercato: goHome,
    openDashboard: goHome,
    setActiveTab: goHome,
  };
}
