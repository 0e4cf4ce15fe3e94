/*
 * Translates the application's main tab commands into sponsor routes and hands them to the shell's
 * navigate and openChat. Commands without a sponsor page do nothing, and activeTab stays 'home'
 * whatever page is shown. The pending chat is passed through from the shell, which remains its
 * owner.
 */
import { useMemo } from 'react';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { TabNavigationValue } from '@/navigation/tabNavigation';
import type { SponsorShellValue } from './SponsorShellProvider';
import { type SponsorRoute, sponsorTabRoute } from './sponsorRoutes';

/** The page that stands for a main tab, for screens and notices that know only those. */
export function mapMainTabToSponsor(tab: MainTabKey): SponsorRoute {
  if (tab === 'messages') return sponsorTabRoute('reseau', 'messages');
  if (tab === 'matchs') return sponsorTabRoute('offres');
  // What is left after the two cases above falls here: 'profil' gives marque, while 'shop', like
  // 'home', gives pilotage.
  return sponsorTabRoute(tab === 'profil' ? 'marque' : 'pilotage');
}

const ignore = () => undefined;

type ShellCommands = Pick<SponsorShellValue, 'navigate' | 'pendingChatThreadId' | 'openChat' | 'clearPendingChat'>;

/** Leads whatever switches main tabs to the sponsor's pages, which are all that this shell has. */
export function useSponsorTabNavigationBridge(shell: ShellCommands): TabNavigationValue {
  // Taken apart so that the memo depends on these four fields and not on the shell object, which
  // is also rebuilt when an offer request is parked.
  const { navigate, pendingChatThreadId, openChat, clearPendingChat } = shell;
  return useMemo(
    () => ({
      activeTab: 'home',
      setActiveTab: tab => navigate(mapMainTabToSponsor(tab)),
      goBackTab: ignore,
      pendingChatThreadId,
      // Passes the thread alone. The shell then parks an undefined draft, which wipes the draft of
      // an earlier request.
      openChat: threadId => openChat(threadId),
      clearPendingChat,
      // The target a caller gives, such as { eventId: 'event' }, is dropped: the page opens
      // without a selection.
      openMatchs: () => navigate(sponsorTabRoute('clubs')),
      clearPendingMatchs: ignore,
      openMercato: () => navigate(sponsorTabRoute('offres')),
      clearPendingMercato: ignore,
      openProfile: () => navigate(sponsorTabRoute('marque')),
      clearPendingProfile: ignore,
      openDashboard: () => navigate(sponsorTabRoute('pilotage')),
      clearPendingDashboard: ignore,
      openTeamEvent: ignore,
      clearPendingTeamEvent: ignore,
      openShop: ignore,
      openCarpool: ignore,
      clearPendingCarpool: ignore,
      openAuth: ignore,
      clearPendingAuthIntent: ignore,
      openSponsorSignup: ignore,
      openPartnerSignup: ignore,
      clearSignupPreset: ignore,
    }),
    [navigate, pendingChatThreadId, openChat, clearPendingChat],
  );
}
