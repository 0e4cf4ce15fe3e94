import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { lateComponent } from '@/navigation/lateComponent';
import { usePendingLinks } from '@/navigation/tabNavigation';

const overlay = lateComponent(
  async () => (await import('@/kits/player/progress/JoueurLevelUpOverlay')).JoueurLevelUpOverlay,
);

/**
 * Announces a new level on whichever tab it was reached. The training layer is a modal of its own, so the
 * announcement waits until that is closed.
 */
export function LevelUpAnnouncer() {
  const isReached = useJoueurProgress()?.levelUp !== undefined;
  const { Component: LevelUpOverlay } = overlay.useArrival(isReached);
  const isCovered = usePendingLinks().pendingDashboardView !== undefined;
  return LevelUpOverlay && <LevelUpOverlay waits={isCovered} />;
}
