import type { NotificationRouterActions } from '@/features/messages/notices/routeNotification';
import type { ParentShellValue } from '@/kits/parent/ParentShell';
import type { LinkedChild } from '@/services/guardians/linkedChildren';

type Shell = Pick<ParentShellValue, 'children' | 'selected' | 'setSelectedUid' | 'openEvent' | 'setActiveTab'>;

const ABOUT_CLUB: readonly string[] = ['announcements', 'members', 'join_club'];

/** The parent's own page for each that a notice names, with the child whom the notice is about. */
export function parentNoticeActions(shell: Shell): NotificationRouterActions {
  const { children, selected, setSelectedUid, openEvent, setActiveTab } = shell;
  const goHome = () => setActiveTab('home');
  return {
    chooseChild({ playerUid, clubId }) {
      // Also before the children are listed: the shell keeps the choice until then.
      if (playerUid) return setSelectedUid(playerUid);
      const isInClub = ({ profile }: LinkedChild) => profile.profile.club_id === clubId;
      const member = clubId && !(selected && isInClub(selected)) ? children.find(isInClub) : undefined;
      if (member) setSelectedUid(member.uid);
    },
    openMatchs: link => (link?.eventId ? openEvent(link.eventId) : setActiveTab('agenda')),
    openCarpool: () => setActiveTab('trajet'),
    openChild: () => setActiveTab('enfant'),
    openChat: () => setActiveTab('messages'),
    openProfile: () => setActiveTab('reglages'),
    openMercato: view => setActiveTab(view === 'club' ? 'annonces' : 'home'),
    openDashboard: view => setActiveTab(ABOUT_CLUB.includes(view) ? 'annonces' : 'home'),
    setActiveTab: goHome,
  };
}
