/** The views over the match home, loaded lazily because the home renders without them. */
import { lazyScreens } from '@/navigation/lazyScreens';

/**
 * The import() sits inside an arrow function, so lazyScreens decides when it starts. A static
 * import of one of these screens elsewhere in the home's code would pull it into the first load
 * again.
 */
export const { ProposeMatchScreen } = lazyScreens(() => import('./friendlies/ProposeMatchScreen'));
export const { SearchMatchScreen } = lazyScreens(() => import('./friendlies/SearchMatchScreen'));
export const { MatchOrganizeScreen } = lazyScreens(() => import('./friendlies/MatchOrganizeScreen'));

/**
 * The destructured name is the property read from the result of lazyScreens, so it has to match
 * the component's name in its module.
 */
export const { MatchEventHubScreen } = lazyScreens(() => import('./hub/MatchEventHubScreen'));

/**
 * Tournaments, competitions and detections live in other features, hence the alias paths instead
 * of relative ones.
 */
export const { CreateTournamentScreen } = lazyScreens(() => import('@/features/tournaments/CreateTournamentScreen'));
export const { TournamentDetailScreen } = lazyScreens(() => import('@/features/tournaments/TournamentDetailScreen'));

export const { CompetitionOrganizeScreen } = lazyScreens(
  () => import('@/features/competitions/CompetitionOrganizeScreen'),
);
export const { CompetitionDashboardScreen } = lazyScreens(
  () => import('@/features/competitions/CompetitionDashboardScreen'),
);
export const { CompetitionStandingsScreen } = lazyScreens(
  () => import('@/features/competitions/CompetitionStandingsScreen'),
);
export const { CompetitionStatsScreen } = lazyScreens(() => import('@/features/competitions/CompetitionStatsScreen'));
export const { CompetitionFixtureDetailScreen } = lazyScreens(
  () => import('@/features/competitions/CompetitionFixtureDetailScreen'),
);

export const { DetectionEventsScreen } = lazyScreens(() => import('@/features/events/DetectionEventsScreen'));

/**
 * A part of the calendar rather than a whole screen, loaded in the same way.
 */
export const { MatchMonth } = lazyScreens(() => import('./calendar/MatchMonth'));
