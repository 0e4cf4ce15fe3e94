/*
 * Maps a navigation id to the secondary pane that belongs to it and returns that pane as an
 * element. The caller can treat undefined as "not mine" and try something else.
 */
import type { ReactElement } from 'react';
import type { ClubNavId } from '@/kits/club/clubNav';
import { lazyScreens } from '@/navigation/lazyScreens';

/**
 * Built once when the module loads, so each pane keeps the same component identity between
 * renders. Building the map inside the function would make React see a new type every time and
 * remount the pane, losing its state.
 */
const SCREENS = new Map([
  ['events', lazyScreens(() => import('../events/ClubEventsScreen')).ClubEventsScreen],
  ['automations', lazyScreens(() => import('./ClubAutomationsScreen')).ClubAutomationsScreen],
  ['licenses', lazyScreens(() => import('./ClubLicensesScreen')).ClubLicensesScreen],
  ['finances', lazyScreens(() => import('./ClubFinancesScreen')).ClubFinancesScreen],
  ['sponsoring', lazyScreens(() => import('./ClubSponsoringScreen')).ClubSponsoringScreen],
  ['equipment', lazyScreens(() => import('../equipment/ClubEquipmentScreen')).ClubEquipmentScreen],
  ['notifications', lazyScreens(() => import('../notices/ClubNotificationsScreen')).ClubNotificationsScreen],
  ['permissions', lazyScreens(() => import('../permissions/ClubPermissionsScreen')).ClubPermissionsScreen],
]);

/** Undefined for a destination that isn't one of the secondary panes. */
export function renderClubSecondaryStub(navId: ClubNavId): ReactElement | undefined {
  const Screen = SCREENS.get(navId);
  // A missed lookup leaves Screen undefined, and && passes that on instead of creating an element.
  return Screen && <Screen />;
}
