import { useSyncExternalStore } from 'react';
import { useJoueurSession } from '@/design/joueurSession';
import { isJoueurReady } from '@/design/useJoueurSecondaryTabBack';
import { lateComponent } from '@/navigation/lateComponent';
import { useTabNavigationOptional } from '@/navigation/tabNavigation';
import { isJoueurDashboardOverlayView } from '@/navigation/tabState';
import { formsShown } from './formsShown';

const fab = lateComponent(() => import('./PlayerCoachAiFab').then(({ PlayerCoachAiFab }) => PlayerCoachAiFab));

/** The AI coach's button, over every tab of a player but the profile. */
export function JoueurShellExtras() {
  const isPlayer = isJoueurReady(useJoueurSession());
  const navigation = useTabNavigationOptional();
  const forms = useSyncExternalStore(formsShown.subscribe, formsShown.get);
  const isCovered = isJoueurDashboardOverlayView(navigation?.pendingDashboardView);
  const { Component: Fab } = fab.useArrival(isPlayer);
  return Fab && isPlayer && navigation?.activeTab !== 'profil' && !isCovered && forms === 0 ? <Fab /> : null;
}
