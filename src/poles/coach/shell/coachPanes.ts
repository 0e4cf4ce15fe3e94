/** The panes beside the portal, fetched as one. */
export { CoachAiHubScreen } from '@/features/assistants/CoachAiHubScreen';
export { CarpoolScreen } from '@/features/carpool/CarpoolScreen';
export { MessagesScreen } from '@/features/messages/MessagesScreen';
export { ProfilTabScreen } from '@/features/profile/ProfilTabScreen';
export { SmartTacticsPortalScreen } from '@/features/tactics/SmartTacticsPortalScreen';
export { CoachHourlyPane } from '../hourly/CoachHourlyPane';
export { CoachMenuPane } from '../menu/CoachMenuPane';
export { CoachMesVideosScreen } from '../video/CoachMesVideosScreen';
export { CoachGestionPane } from './CoachGestionPane';
