import { lateComponent } from '@/navigation/lateComponent';
import { usePendingLinks } from '@/navigation/tabNavigation';

const layer = lateComponent(async () => (await import('./CommunityFeedLayer')).CommunityFeedLayer);

/** Covers the shell of any role while the community's feed is asked for. */
export function CommunityFeedHost() {
  const { pendingDashboardView, clearPendingDashboard } = usePendingLinks();
  const isOpen = pendingDashboardView === 'community';
  const { Component: Layer } = layer.useArrival(isOpen);
  return isOpen && Layer ? <Layer onClose={clearPendingDashboard} /> : null;
}
