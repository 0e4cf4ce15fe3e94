/**
 * Football data from outside the application: fixtures, live scores, standings. No source is connected yet. A provider
 * that has nothing to tell answers with an empty list or with undefined, never with a failure.
 */

export interface FootballTeam {
  id: string;
  name: string;
}

export interface FootballCompetition {
  id: string;
  name: string;
}

export interface FootballFixture {
  id: string;
  competition: FootballCompetition;
  home: FootballTeam;
  away: FootballTeam;
  starts_at: Date;
  /** From the kick-off on. */
  score?: { home: number; away: number };
}

export interface FootballMatchEvent {
  minute: number;
  kind: 'goal' | 'yellow_card' | 'red_card' | 'substitution';
  team_id: string;
  player_name: string;
}

/** One value for each side, such as a line-up or the possession. */
type BothSides<Value> = Record<'home' | 'away', Value>;
export type FootballLineups = BothSides<readonly string[]>;
export type FootballStatistics = Record<string, BothSides<number>>;

export interface FootballStanding {
  rank: number;
  team: FootballTeam;
  played: number;
  points: number;
}

export interface FootballDataProvider {
  getFixtures: (competitionId: string) => Promise<FootballFixture[]>;
  getLiveMatches: () => Promise<FootballFixture[]>;
  getMatch: (matchId: string) => Promise<FootballFixture | undefined>;
  getLineups: (matchId: string) => Promise<FootballLineups | undefined>;
  getMatchEvents: (matchId: string) => Promise<FootballMatchEvent[]>;
  getMatchStatistics: (matchId: string) => Promise<FootballStatistics | undefined>;
  getStandings: (competitionId: string) => Promise<FootballStanding[]>;
  getTeams: (competitionId: string) => Promise<FootballTeam[]>;
  getCompetitions: () => Promise<FootballCompetition[]>;
}

const emptyList = async () => [];
const nothing = async () => undefined;

export const stubFootballDataProvider: FootballDataProvider = {
  getFixtures: emptyList,
  getLiveMatches: emptyList,
  getMatch: nothing,
  getLineups: nothing,
  getMatchEvents: emptyList,
  getMatchStatistics: nothing,
  getStandings: emptyList,
  getTeams: emptyList,
  getCompetitions: emptyList,
};
