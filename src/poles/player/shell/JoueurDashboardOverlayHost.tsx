/*
 * Shows the lazily loaded overlay when a player's pending dashboard view is one that the overlay
 * serves. Closing clears the pending view, which removes the overlay. Other pending views are
 * neither shown nor cleared here.
 */
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { lazyScreens } from '@/navigation/lazyScreens';
import { usePendingLinks } from '@/navigation/tabNavigation';
import { isJoueurDashboardOverlayView } from '@/navigation/tabState';

const { PlayerOverlay } = lazyScreens(() => import('./PlayerOverlay'));

/** Covers the tabs while a player's training or tactics view is asked for. */
export function JoueurDashboardOverlayHost() {
  const { pendingDashboardView: view, clearPendingDashboard } = usePendingLinks();
  const isPlayer = useSessionProfile()?.role === 'player';
  if (!isPlayer || !view || !isJoueurDashboardOverlayView(view)) return null;
  return <PlayerOverlay view={view} onClose={clearPendingDashboard} />;
}
