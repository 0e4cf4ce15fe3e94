import { useMemo, useState } from 'react';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { PendingTargets, TabCommands, TabNavigationValue } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { SUPPORTER_DOCK_TABS } from './supporterShell';

const nothing = () => {};

/**
 * The navigation of the supporters' shell. Their pole has six tabs and no messages, mercato, carpool or shop, so links
 * made for the other shells lead to the nearest tab. Their targets are held here and not with the tabs: no screen of this
 * pole shows them, and there they would take the next press of the back button.
 */
export function useSupporterTabs(): TabNavigationValue {
  const { navigation } = useTabState({ visibleTabs: SUPPORTER_DOCK_TABS, barTabs: SUPPORTER_DOCK_TABS });
  const { activeTab, returnTab, setActiveTab, goBackTab } = navigation;
  // The community's feed is the one target that this shell shows: it covers the tabs until one is chosen.
  const { pendingDashboardView: covering, openDashboard: cover, clearPendingDashboard: uncover } = navigation;
  const [targets, setTargets] = useState<PendingTargets>({});

  const commands = useMemo((): TabCommands => {
    const hold = (target: PendingTargets) => setTargets(held => ({ ...held, ...target }));
    const goTo = (tab: MainTabKey) => () => setActiveTab(tab);
    return {
      setActiveTab,
      goBackTab,
      openChat(pendingChatThreadId) {
        hold({ pendingChatThreadId });
        setActiveTab('profil');
      },
      clearPendingChat: () => hold({ pendingChatThreadId: undefined }),
      openTeamEvent: goTo('matchs'),
      clearPendingTeamEvent: nothing,
      openMatchs(pendingMatchsLink) {
        hold({ pendingMatchsLink });
        setActiveTab('matchs');
      },
      clearPendingMatchs: () => hold({ pendingMatchsLink: undefined }),
      openMercato: goTo('feed'),
      clearPendingMercato: nothing,
      openProfile(pendingProfileView) {
        if (pendingProfileView) hold({ pendingProfileView });
        setActiveTab('profil');
      },
      clearPendingProfile: () => hold({ pendingProfileView: undefined }),
      openDashboard(view) {
        if (view === 'community') return cover(view);
        if (view === 'feed') return setActiveTab('feed');
        hold({ pendingDashboardView: view });
        setActiveTab('home');
      },
      clearPendingDashboard() {
        uncover();
        hold({ pendingDashboardView: undefined });
      },
      openAuth: goTo('profil'),
      clearPendingAuthIntent: nothing,
      openSponsorSignup: nothing,
      openPartnerSignup: nothing,
      clearSignupPreset: nothing,
      openShop: nothing,
      openCarpool: nothing,
      clearPendingCarpool: nothing,
    };
  }, [setActiveTab, goBackTab, cover, uncover]);

  return useMemo(
    () => ({
      activeTab,
      returnTab,
      ...targets,
      pendingDashboardView: covering ?? targets.pendingDashboardView,
      ...commands,
    }),
    [activeTab, returnTab, targets, covering, commands],
  );
}
