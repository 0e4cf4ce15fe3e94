import type { ReactElement } from 'react';
import type { ClubNavId } from '@/kits/club/clubNav';
import { lateClubScreen } from '../lateClubScreen';

const SCREENS = new Map([
  ['events', lateClubScreen('ClubEventsScreen')],
  ['automations', lateClubScreen('ClubAutomationsScreen')],
  ['licenses', lateClubScreen('ClubLicensesScreen')],
  ['finances', lateClubScreen('ClubFinancesScreen')],
  ['sponsoring', lateClubScreen('ClubSponsoringScreen')],
  ['equipment', lateClubScreen('ClubEquipmentScreen')],
  ['notifications', lateClubScreen('ClubNotificationsScreen')],
  ['permissions', lateClubScreen('ClubPermissionsScreen')],
]);

/** Nothing for a destination that isn't one of the secondary panes. */
export function renderClubSecondaryStub(navId: ClubNavId): ReactElement | undefined {
  const Screen = SCREENS.get(navId);
  return Screen && <Screen />;
}
