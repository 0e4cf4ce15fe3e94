/** The screens of tournaments and competitions that open over the match home, fetched together. */
export { CompetitionDashboardScreen } from '@/features/competitions/CompetitionDashboardScreen';
export { CompetitionFixtureDetailScreen } from '@/features/competitions/CompetitionFixtureDetailScreen';
export { CompetitionOrganizeScreen } from '@/features/competitions/CompetitionOrganizeScreen';
export { CompetitionStandingsScreen } from '@/features/competitions/CompetitionStandingsScreen';
export { CompetitionStatsScreen } from '@/features/competitions/CompetitionStatsScreen';
export { CreateTournamentScreen } from '@/features/tournaments/CreateTournamentScreen';
export { TournamentDetailScreen } from '@/features/tournaments/TournamentDetailScreen';
