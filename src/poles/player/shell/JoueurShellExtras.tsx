import { useEffect, useState, useSyncExternalStore } from 'react';
import { useJoueurSession } from '@/design/joueurSession';
import { lateComponent } from '@/navigation/lateComponent';
import { useTabNavigationOptional } from '@/navigation/tabNavigation';
import { isJoueurDashboardOverlayView } from '@/navigation/tabState';
import { isJoueurReady } from '@/navigation/useJoueurSecondaryTabBack';
import { formsShown } from './formsShown';

const fab = lateComponent(() => import('./PlayerCoachAiFab').then(({ PlayerCoachAiFab }) => PlayerCoachAiFab));

/** So that its script doesn't compete with the first screen's. */
const FIRST_SCREEN_MS = 3000;

/** Reels have buttons of their own in that corner. */
const BARE_TABS: readonly (string | undefined)[] = ['profil', 'reels'];

/** The AI coach's button, over nearly every tab of a player. */
export function JoueurShellExtras() {
  const isPlayer = isJoueurReady(useJoueurSession());
  const navigation = useTabNavigationOptional();
  const forms = useSyncExternalStore(formsShown.subscribe, formsShown.get);
  const isCovered = isJoueurDashboardOverlayView(navigation?.pendingDashboardView);
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = isPlayer ? setTimeout(() => setSettled(true), FIRST_SCREEN_MS) : undefined;
    return () => clearTimeout(timer);
  }, [isPlayer]);
  const { Component: Fab } = fab.useArrival(isSettled);
  return Fab && isPlayer && !BARE_TABS.includes(navigation?.activeTab) && !isCovered && forms === 0 ? <Fab /> : null;
}
