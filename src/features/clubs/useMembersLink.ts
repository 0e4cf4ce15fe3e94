import { useEffect, useEffectEvent } from 'react';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { usePendingLinks } from '@/navigation/tabNavigation';

/**
 * For the page where a club's staff answer requests to join. When a notice of one has been tapped, `show` brings them into
 * sight, and reads them again if the page was open before.
 */
export function useMembersLink(show: () => void): void {
  const { pendingDashboardView, clearPendingDashboard } = usePendingLinks();
  const isAsked = useIsOnScreen() && pendingDashboardView === 'members';
  const follow = useEffectEvent(show);
  useEffect(() => {
    if (!isAsked) return;
    clearPendingDashboard();
    follow();
  }, [isAsked, clearPendingDashboard]);
}
