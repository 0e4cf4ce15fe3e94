/*
 * Turns presses on a home's cards into navigation, as one memoised set of handlers. Views that a
 * home can push itself go through openHere, which is the caller's openView when there is one and
 * the shared openDashboard otherwise. The rest switch tabs or open a screen by its own call, and
 * joinMatch alone checks the player's health before it goes anywhere.
 */
import { useMemo } from 'react';
import type { HealthSnapshot } from '@/core/userState/health';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { DashboardView } from '@/navigation/tabNavigation';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { showMessage } from '@/platform/dialog';
import type { GeoMarker } from '@/services/brain/geoMarkers';
import { type MatchRecommendation, validateMatchJoin } from '@/services/brain/matchRecommendations';
import type { HomeModuleId } from '../components/KorvelModuleGrid';
import type { ActivityFeedItem } from './activityFeed';
import type { StaffPriorityItem } from './staffPriorities';

export type OpenView = (view: DashboardView) => void;

/** Where the presses on a home's cards lead. */
export function useHomeActions(openView?: OpenView) {
  const { setActiveTab, openMatchs, openMercato, openProfile, openDashboard } = useTabNavigationActions();
  const openHere = openView ?? openDashboard;
  // An openView written inline by the caller is new on each render, and then so is this whole set
  // of handlers.
  return useMemo(
    () => ({
      openTab: (tab: MainTabKey) => setActiveTab(tab),
      openProfile: () => openProfile(),
      openMatchs: () => openMatchs(),
      openMessages: () => setActiveTab('messages'),
      openReels: () => setActiveTab('reels'),
      // Goes to openDashboard even when the caller gave an openView.
      openFeed: () => openDashboard('community'),
      openTactics: () => openHere('smart_tactics'),

      openActivity({ kind, tab }: ActivityFeedItem): void {
        // A player's "recrutement" tab shows their own club.
        if (kind === 'application') openProfile('applications');
        else setActiveTab(tab);
      },

      openPriority({ action, tab }: StaffPriorityItem): void {
        if (action) openHere(action);
        else setActiveTab(tab);
      },

      // Two modules have calls of their own. Any other id is handed on as a dashboard view, so a
      // new module needs an id that is one.
      openModule(module: HomeModuleId): void {
        if (module === 'recrutement') openMercato('home');
        else if (module === 'matchs') openMatchs();
        else openHere(module);
      },

      // Only an event is opened by its id. For any other kind entityId is dropped and the matches
      // tab opens.
      openMarker({ kind, entityId }: GeoMarker): void {
        openMatchs(kind === 'event' ? { eventId: entityId } : { homeTab: 'matches' });
      },

      /** A match that is too much for today isn't opened from here. The match area itself only warns. */
      joinMatch({ distanceKm, iaLevelScore }: MatchRecommendation, health: HealthSnapshot): void {
        const { allowed, reasons } = validateMatchJoin({ health, distanceKm, levelScore: iaLevelScore });
        if (allowed) openMatchs({ homeTab: 'matches' });
        else void showMessage('Participation déconseillée', reasons.join('\n'));
      },
    }),
    [setActiveTab, openMatchs, openMercato, openProfile, openDashboard, openHere],
  );
}
