import { type ReactNode, useState } from 'react';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';

const { PlayerUniverseScreen } = lazyScreens(() => import('../universe/PlayerUniverseScreen'));
const { HomeIaDashboardScreen } = lazyScreens(() => import('@/features/home/dashboard/HomeIaDashboardScreen'));

const { JournalScreen } = lazyScreens(() => import('@/features/activity/JournalScreen'));

const VIEWS = { universe: PlayerUniverseScreen, journal: JournalScreen, dashboard: HomeIaDashboardScreen };

/** What a player's pages lead to: the game universe, where quests are claimed, the journal, and the dashboard. */
export type ProgressView = keyof typeof VIEWS;

/** A page that pushes these screens over itself. */
export function ProgressStack({ children }: { children: (open: (view: ProgressView) => void) => ReactNode }) {
  const [view, setView] = useState<ProgressView>();
  const View = view && VIEWS[view];
  const close = () => setView(undefined);
  return (
    <ScreenStack pushed={View && <View key={view} onBack={close} />} onBack={close}>
      {children(setView)}
    </ScreenStack>
  );
}
