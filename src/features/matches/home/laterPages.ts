/** The match home's pages beyond its first, fetched as one. */
export { CentrePage, LivePanel } from './CentrePage';
export { ConvocationsPage } from './ConvocationsPage';
export { CompetitionsPage, FriendliesPage, TournamentsPage } from './encounterPages';
export { StatsPage } from './StatsPage';
