import { lateComponent } from '@/navigation/lateComponent';
import { usePendingLinks } from '@/navigation/tabNavigation';

const layer = lateComponent(async () => (await import('./ClubLayer')).ClubLayer);

/** Covers the shell of any role with what a notice of the club leads to. */
export function ClubLayerHost() {
  const { pendingDashboardView: view, clearPendingDashboard } = usePendingLinks();
  const isOpen = view === 'announcements' || view === 'join_club';
  const { Component: Layer } = layer.useArrival(isOpen);
  return isOpen && Layer ? <Layer view={view} onClose={clearPendingDashboard} /> : null;
}
