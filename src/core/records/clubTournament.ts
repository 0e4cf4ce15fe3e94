/** A document of `club_tournaments`: a one-day tournament that a club plans and runs. */
import { anyOf, keptText, listOf, numericOnly, optionalDate, type Stored, strictFlag, textList, toText } from './read';

export type ClubTournamentFormat = 'pools_only' | 'pools_then_knockout' | 'round_robin';
/** Live from its launch on. */
export type ClubTournamentStatus = 'draft' | 'live';
export type ClubTournamentFixtureStatus = 'scheduled' | 'live' | 'delayed' | 'done';

/**
 * The link between pools and teams is stored on both sides: `teamIds` here and `poolId` on the
 * team. The readers below take each side as it stands, so a change to one has to be made to the
 * other too.
 */
export interface ClubTournamentPool {
  id: string;
  name: string;
  teamIds: string[];
}

export interface ClubTournamentTeam {
  id: string;
  name: string;
  poolId: string;
}

export interface PlannedFixture {
  id: string;
  /** Null for a knockout match. */
  poolId: string | null;
  roundLabel: string;
  /** Both are empty in a knockout match until the pools are over. */
  homeTeamId: string;
  awayTeamId: string;
  homeName: string;
  awayName: string;
  /** From 1. */
  pitchIndex: number;
  startsAt: Date;
  endsAt: Date;
  phase: 'pool' | 'knockout';
}

/**
 * A planned match with its outcome. A score is null as long as there is none, which is not the
 * same as 0.
 */
export interface ClubTournamentFixture extends PlannedFixture {
  home_score: number | null;
  away_score: number | null;
  status: ClubTournamentFixtureStatus;
  /** Minutes of the last delay. */
  delay_min?: number;
}

export interface ClubTournament {
  id: string;
  club_id: string;
  created_by: string;
  name: string;
  category: string;
  format: ClubTournamentFormat;
  public: boolean;
  status: ClubTournamentStatus;
  pools: ClubTournamentPool[];
  teams: ClubTournamentTeam[];
  fixtures: ClubTournamentFixture[];
  partners: unknown[];
  created_at: Date;
  updated_at: Date;
}

/**
 * Where no date can be read, the field still holds a Date: 1 January 1970. Unlike the current
 * time, it is the same at each reading and sorts before the date of any real tournament.
 */
const dateOrEpoch = (value: unknown): Date => optionalDate(value) ?? new Date(0);

const mapPool = (pool: Stored): ClubTournamentPool => ({
  id: toText(pool.id),
  name: toText(pool.name),
  teamIds: textList(pool.teamIds),
});

const mapTeam = (team: Stored): ClubTournamentTeam => ({
  id: toText(team.id),
  name: toText(team.name),
  poolId: toText(team.poolId),
});

/**
 * The phase and the pool are read independently: a phase other than "knockout" counts as "pool",
 * even if `poolId` is null.
 */
const mapFixture = (fixture: Stored): ClubTournamentFixture => {
  // Read ahead so that the key `delay_min` can be left out altogether when there is no delay,
  // since spreading `false` adds nothing. The test is against undefined, so a delay of 0 isn't
  // dropped by it.
  const delay = numericOnly(fixture.delay_min);
  return {
    id: toText(fixture.id),
    poolId: keptText(fixture.poolId) ?? null,
    roundLabel: toText(fixture.roundLabel),
    homeTeamId: toText(fixture.homeTeamId),
    awayTeamId: toText(fixture.awayTeamId),
    homeName: toText(fixture.homeName),
    awayName: toText(fixture.awayName),
    pitchIndex: numericOnly(fixture.pitchIndex) ?? 1,
    startsAt: dateOrEpoch(fixture.startsAt),
    endsAt: dateOrEpoch(fixture.endsAt),
    phase: fixture.phase === 'knockout' ? 'knockout' : 'pool',
    home_score: numericOnly(fixture.home_score) ?? null,
    away_score: numericOnly(fixture.away_score) ?? null,
    status: anyOf<ClubTournamentFixtureStatus>(fixture.status) ?? 'scheduled',
    ...(delay !== undefined && { delay_min: delay }),
  };
};

/**
 * `anyOf` gets the value but no list of allowed ones, and types are gone at run time, so a stored
 * format or status outside the union can't be recognised as such here. The partners are handed
 * over as stored, in the same array and without a look at the entries.
 */
export const clubTournamentFromFirestore = (id: string, data: Stored): ClubTournament => ({
  id,
  club_id: toText(data.club_id),
  created_by: toText(data.created_by),
  name: toText(data.name, 'Tournoi'),
  category: toText(data.category),
  format: anyOf<ClubTournamentFormat>(data.format) ?? 'pools_only',
  public: strictFlag(data.public),
  status: anyOf<ClubTournamentStatus>(data.status) ?? 'draft',
  pools: listOf(data.pools, mapPool),
  teams: listOf(data.teams, mapTeam),
  fixtures: listOf(data.fixtures, mapFixture),
  partners: Array.isArray(data.partners) ? data.partners : [],
  created_at: dateOrEpoch(data.created_at),
  updated_at: dateOrEpoch(data.updated_at),
});
