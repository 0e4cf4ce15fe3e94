/** A supporter's tabs, fetched as one. */
export { SupporterClubsScreen } from './SupporterClubsScreen';
export { SupporterCompetitionsScreen } from './SupporterCompetitionsScreen';
export { SupporterHomeScreen } from './SupporterHomeScreen';
export { SupporterMatchsScreen } from './SupporterMatchsScreen';
export { SupporterProfileScreen } from './SupporterProfileScreen';
export { SupporterVideosScreen } from './SupporterVideosScreen';
