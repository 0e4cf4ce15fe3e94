/*
 * Chooses what the club area shows for a navigation id. Panes are loaded lazily through one table,
 * apart from the home screen, which is imported directly and steps in for ids without an entry.
 * The usual path is table, then stub check, then render; prefetching uses the same table, so a
 * pane fetched ahead is the very component rendered later.
 */
import type { ComponentType, ReactElement } from 'react';
import { LazyMatchArea } from '@/features/matches/LazyMatchsScreen';
import { CLUB_PRIMARY_NAV_IDS, type ClubNavId, type ClubNavItem } from '@/kits/club/clubNav';
import { lazyScreens, prefetchScreens } from '@/navigation/lazyScreens';
import { ClubHomeScreen } from './home/ClubHomeScreen';
import { renderClubSecondaryStub } from './secondary/renderClubSecondaryStub';

/**
 * Kept out of the table because it takes the menu's items, while the table's screens are rendered
 * without props.
 */
const { ClubMenuPane } = lazyScreens(() => import('./menu/ClubMenuPane'));

/**
 * Built once at module level: creating the lazy components during a render would give React a new
 * type each time and remount the pane. `Partial` allows ids without a screen, so the compiler
 * won't point out a forgotten one; it would open the home screen.
 */
const SCREENS: Partial<Record<ClubNavId, ComponentType>> = {
  teams: lazyScreens(() => import('./teams/ClubTeamsScreen')).ClubTeamsScreen,
  players: lazyScreens(() => import('./players/ClubPlayersScreen')).ClubPlayersScreen,
  coaches: lazyScreens(() => import('./coaches/ClubCoachesScreen')).ClubCoachesScreen,
  calendar: lazyScreens(() => import('./calendar/ClubCalendarScreen')).ClubCalendarScreen,
  matches: lazyScreens(() => import('./matches/ClubMatchesScreen')).ClubMatchesScreen,
  trainings: lazyScreens(() => import('./trainings/ClubTrainingsScreen')).ClubTrainingsScreen,
  communication: lazyScreens(() => import('./communication/ClubCommunicationScreen')).ClubCommunicationScreen,
  community: lazyScreens(() => import('@/features/feed/FeedTabScreen')).FeedTabScreen,
  reels: lazyScreens(() => import('@/features/reels/LazyReelsScreen')).LazyReelsScreen,
  recruitment: lazyScreens(() => import('@/features/mercato/ClubRecruitmentScreen')).ClubRecruitmentScreen,
  video: lazyScreens(() => import('./video/ClubVideoScreen')).ClubVideoScreen,
  stats: lazyScreens(() => import('./stats/ClubStatsScreen')).ClubStatsScreen,
  club: lazyScreens(() => import('./hub/ClubHubScreen')).ClubHubScreen,
  assistant: lazyScreens(() => import('@/features/assistants/ClubAiAssistant')).ClubAiAssistant,
  carpool: lazyScreens(() => import('@/features/carpool/CarpoolScreen')).CarpoolScreen,
  shop: lazyScreens(() => import('@/features/shop/ShopScreen')).ShopScreen,
};

/** A first tap on a tab, or on the players, shouldn't wait for the network. */
export const prefetchClubPanes = () =>
  prefetchScreens([...[...CLUB_PRIMARY_NAV_IDS, 'players'].map(id => SCREENS[id]), ClubMenuPane, LazyMatchArea]);

export function renderClubPane(navId: ClubNavId, menuItems: readonly ClubNavItem[]): ReactElement {
  // Handled first, since 'plus' has no entry in the table and would otherwise end up on the home
  // screen.
  if (navId === 'plus') return <ClubMenuPane items={menuItems} />;
  // The capital letter matters: JSX would read a lowercase name as a built-in element.
  const Screen = SCREENS[navId] ?? ClubHomeScreen;
  // A stub for the id goes before its screen, even when the table has one.
  return renderClubSecondaryStub(navId) ?? <Screen />;
}
