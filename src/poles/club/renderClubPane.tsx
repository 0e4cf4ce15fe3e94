import type { ReactElement } from 'react';
import { LazyMatchArea } from '@/features/matches/LazyMatchsScreen';
import type { ClubNavId, ClubNavItem } from '@/kits/club/clubNav';
import { prefetchScreens } from '@/navigation/lazyScreens';
import { ClubHomeScreen } from './home/ClubHomeScreen';
import { lateClubScreen } from './lateClubScreen';
import { renderClubSecondaryStub } from './secondary/renderClubSecondaryStub';

const ClubMenuPane = lateClubScreen('ClubMenuPane');

const SCREENS = new Map([
  ['teams', lateClubScreen('ClubTeamsScreen')],
  ['players', lateClubScreen('ClubPlayersScreen')],
  ['coaches', lateClubScreen('ClubCoachesScreen')],
  ['calendar', lateClubScreen('ClubCalendarScreen')],
  ['matches', lateClubScreen('ClubMatchesScreen')],
  ['trainings', lateClubScreen('ClubTrainingsScreen')],
  ['communication', lateClubScreen('ClubCommunicationScreen')],
  ['recruitment', lateClubScreen('ClubRecruitmentScreen')],
  ['video', lateClubScreen('ClubVideoScreen')],
  ['stats', lateClubScreen('ClubStatsScreen')],
  ['club', lateClubScreen('ClubHubScreen')],
  ['assistant', lateClubScreen('ClubAiAssistant')],
  ['carpool', lateClubScreen('CarpoolScreen')],
  ['shop', lateClubScreen('ShopScreen')],
]);

/** A first tap on a tab shouldn't wait for the network. */
export const prefetchClubPanes = () => prefetchScreens([ClubMenuPane, LazyMatchArea]);

export function renderClubPane(navId: ClubNavId, menuItems: readonly ClubNavItem[]): ReactElement {
  if (navId === 'plus') return <ClubMenuPane items={menuItems} />;
  const Screen = SCREENS.get(navId) ?? ClubHomeScreen;
  return renderClubSecondaryStub(navId) ?? <Screen />;
}
