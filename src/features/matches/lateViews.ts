/** The views over the match home. None of them is needed to draw it. */
import { lazyScreen } from '@/navigation/lazyScreens';

const friendlies = () => import('./friendlies/friendlyScreens');
const season = () => import('./seasonScreens');

export const ProposeMatchScreen = lazyScreen(async () => (await friendlies()).ProposeMatchScreen);
export const SearchMatchScreen = lazyScreen(async () => (await friendlies()).SearchMatchScreen);
export const MatchOrganizeScreen = lazyScreen(async () => (await friendlies()).MatchOrganizeScreen);

export const CreateTournamentScreen = lazyScreen(async () => (await season()).CreateTournamentScreen);
export const TournamentDetailScreen = lazyScreen(async () => (await season()).TournamentDetailScreen);
export const CompetitionOrganizeScreen = lazyScreen(async () => (await season()).CompetitionOrganizeScreen);
export const CompetitionDashboardScreen = lazyScreen(async () => (await season()).CompetitionDashboardScreen);
export const CompetitionStandingsScreen = lazyScreen(async () => (await season()).CompetitionStandingsScreen);
export const CompetitionStatsScreen = lazyScreen(async () => (await season()).CompetitionStatsScreen);
export const CompetitionFixtureDetailScreen = lazyScreen(async () => (await season()).CompetitionFixtureDetailScreen);

export const DetectionEventsScreen = lazyScreen(
  async () => (await import('@/features/events/DetectionEventsScreen')).DetectionEventsScreen,
);
