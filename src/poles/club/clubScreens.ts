/** The panes of the club's shell beyond its first, fetched as one. */
export { ClubAiAssistant } from '@/features/assistants/ClubAiAssistant';
export { CarpoolScreen } from '@/features/carpool/CarpoolScreen';
export { ClubRecruitmentScreen } from '@/features/mercato/ClubRecruitmentScreen';
export { ShopScreen } from '@/features/shop/ShopScreen';
export { ClubCalendarScreen } from './calendar/ClubCalendarScreen';
export { ClubCoachesScreen } from './coaches/ClubCoachesScreen';
export { ClubCommunicationScreen } from './communication/ClubCommunicationScreen';
export { ClubHubScreen } from './hub/ClubHubScreen';
export { ClubMatchesScreen } from './matches/ClubMatchesScreen';
export { ClubMenuPane } from './menu/ClubMenuPane';
export { ClubPlayersScreen } from './players/ClubPlayersScreen';
export {
  ClubAutomationsScreen,
  ClubEquipmentScreen,
  ClubEventsScreen,
  ClubFinancesScreen,
  ClubLicensesScreen,
  ClubNotificationsScreen,
  ClubPermissionsScreen,
  ClubSponsoringScreen,
} from './secondary/secondaryScreens';
export { ClubStatsScreen } from './stats/ClubStatsScreen';
export { ClubTeamsScreen } from './teams/ClubTeamsScreen';
export { ClubTrainingsScreen } from './trainings/ClubTrainingsScreen';
export { ClubVideoScreen } from './video/ClubVideoScreen';
