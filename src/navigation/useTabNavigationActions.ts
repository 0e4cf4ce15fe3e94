/*
 * Narrows the tab commands to those that move between tabs, leaving out the clearing, chat and
 * sign-in ones.
 */
import { useMemo } from 'react';
import { type TabCommands, useTabCommands } from './tabNavigation';

export type TabNavigationActions = Pick<
  TabCommands,
  | 'setActiveTab'
  | 'goBackTab'
  | 'openTeamEvent'
  | 'openMatchs'
  | 'openMercato'
  | 'openProfile'
  | 'openDashboard'
  | 'openShop'
  | 'openCarpool'
>;

/** Lets a screen navigate to another tab of whichever shell contains it. */
export function useTabNavigationActions(): TabNavigationActions {
  const navigation = useTabCommands();
  // The object keeps its identity for as long as `useTabCommands` returns the same one, so effects
  // may depend on it.
  return useMemo(
    () => ({
      setActiveTab: navigation.setActiveTab,
      goBackTab: navigation.goBackTab,
      openTeamEvent: navigation.openTeamEvent,
      openMatchs: link => navigation.openMatchs(link),
      openMercato: view => navigation.openMercato(view),
      openProfile: view => navigation.openProfile(view),
      openDashboard: view => navigation.openDashboard(view),
      // Drops whatever a caller passes, such as a press event.
      openShop: () => navigation.openShop(),
      openCarpool: link => navigation.openCarpool(link),
    }),
    [navigation],
  );
}
