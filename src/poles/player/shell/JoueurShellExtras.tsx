import { useEffect, useState, useSyncExternalStore } from 'react';
import { useJoueurSession } from '@/design/joueurSession';
import { isJoueurReady } from '@/design/useJoueurSecondaryTabBack';
import { lateComponent } from '@/navigation/lateComponent';
import { useTabNavigationOptional } from '@/navigation/tabNavigation';
import { isJoueurDashboardOverlayView } from '@/navigation/tabState';
import { formsShown } from './formsShown';

const fab = lateComponent(() => import('./PlayerCoachAiFab').then(({ PlayerCoachAiFab }) => PlayerCoachAiFab));

/** So that its script doesn't compete with the first screen's. */
const FIRST_SCREEN_MS = 3000;

/** The AI coach's button, over every tab of a player but the profile. */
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
  return Fab && isPlayer && navigation?.activeTab !== 'profil' && !isCovered && forms === 0 ? <Fab /> : null;
}
