/*
 * Builds the roads of a universe from the app's tab navigation, as callbacks that take no
 * arguments.
 */
import { useMemo } from 'react';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import type { UniverseRoads } from './universeProps';

export function useUniverseRoads(): UniverseRoads {
  const { openDashboard, openMatchs, setActiveTab } = useTabNavigationActions();
  // Keeps the same object between renders as long as the three actions are the same, so it can
  // serve as a dependency.
  return useMemo(
    () => ({
      onOpenTrain: () => openDashboard('train'),
      onOpenPass: () => openDashboard('tactics_coach'),
      onOpenCoach: () => openDashboard('train_coach'),
      onOpenMatchs: () => openMatchs(),
      onOpenClub: () => setActiveTab('recrutement'),
      onOpenProfile: () => setActiveTab('profil'),
    }),
    [openDashboard, openMatchs, setActiveTab],
  );
}
