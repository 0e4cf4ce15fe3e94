import type { ReactElement } from 'react';
import type { ClubNavId } from '@/kits/club/clubNav';
import { lazyScreens } from '@/navigation/lazyScreens';

const { ClubEventsScreen } = lazyScreens(() => import('../events/ClubEventsScreen'));
const stubs = lazyScreens(() => import('./secondaryScreens'));

const SCREENS = new Map([
  ['events', ClubEventsScreen],
  ['automations', stubs.ClubAutomationsScreen],
  ['licenses', stubs.ClubLicensesScreen],
  ['finances', stubs.ClubFinancesScreen],
  ['sponsoring', stubs.ClubSponsoringScreen],
  ['equipment', stubs.ClubEquipmentScreen],
  ['notifications', stubs.ClubNotificationsScreen],
  ['permissions', stubs.ClubPermissionsScreen],
]);

/** Undefined for a destination that isn't one of the secondary panes. */
export function renderClubSecondaryStub(navId: ClubNavId): ReactElement | undefined {
  const Screen = SCREENS.get(navId);
  return Screen && <Screen />;
}
