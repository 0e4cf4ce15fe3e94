import { useEffect } from 'react';
import { type ClubNavId, clubNavFromDashboard } from '@/kits/club/clubNav';
import { useTabNavigation } from '@/navigation/tabNavigation';
import { coversShell } from '@/navigation/tabState';
import { usePresidentShellBridge } from '@/poles/president/PresidentShellBridgeProvider';

/** Navigates to the pane requested by a link, or by the president's pole when it closes. */
export function useClubLinks(activeId: ClubNavId, select: (id: ClubNavId) => void): void {
  const { pendingDashboardView, clearPendingDashboard, pendingMatchsLink } = useTabNavigation();
  const { pendingClubNav, consumePendingClubNav } = usePresidentShellBridge() ?? {};

  useEffect(() => {
    if (!pendingDashboardView || coversShell(pendingDashboardView)) return;
    if (pendingDashboardView !== 'members') clearPendingDashboard();
    const id = clubNavFromDashboard(pendingDashboardView);
    if (id) select(id);
  }, [pendingDashboardView, clearPendingDashboard, select]);

  useEffect(() => {
    const id = pendingClubNav && consumePendingClubNav?.();
    if (id) select(id);
  }, [pendingClubNav, consumePendingClubNav, select]);

  // Several panes belong to the matchs tab, so a link changes no tab, yet these can't show what it asks for.
  const isLinkStranded =
    pendingMatchsLink !== undefined &&
    (activeId === 'trainings' ||
      activeId === 'events' ||
      (activeId === 'calendar' && pendingMatchsLink.homeTab === 'invitations'));
  useEffect(() => {
    if (isLinkStranded) select('matches');
  }, [isLinkStranded, select]);
}
