import { useEffect } from 'react';
import { type ClubNavId, clubNavFromDashboard } from '@/kits/club/clubNav';
import { useTabNavigation } from '@/navigation/tabNavigation';
import { usePresidentShellBridge } from '@/poles/president/PresidentShellBridgeProvider';

/** Moves the shell where a link, or the president's pole on its way out, has asked it to be. */
export function useClubLinks(activeId: ClubNavId, select: (id: ClubNavId) => void): void {
  const { pendingDashboardView, clearPendingDashboard, pendingMatchsLink } = useTabNavigation();
  const { pendingClubNav, consumePendingClubNav } = usePresidentShellBridge() ?? {};

  useEffect(() => {
    if (!pendingDashboardView) return;
    clearPendingDashboard();
    const id = clubNavFromDashboard(pendingDashboardView);
    if (id) select(id);
  }, [pendingDashboardView, clearPendingDashboard, select]);

  useEffect(() => {
    const id = pendingClubNav && consumePendingClubNav?.();
    if (id) select(id);
  }, [pendingClubNav, consumePendingClubNav, select]);

  // These two live on the matchs tab too, so a link to an event changes no tab, and neither of them can show it.
  const isLinkStranded = pendingMatchsLink !== undefined && (activeId === 'trainings' || activeId === 'events');
  useEffect(() => {
    if (isLinkStranded) select('matches');
  }, [isLinkStranded, select]);
}
