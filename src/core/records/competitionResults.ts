/** What is played in a season: `competition_fixtures`, `competition_standings`, `player_competition_stats`. */
import {
  anyOf,
  listOf,
  numericOnly,
  optionalDate,
  optionalText,
  optionalTextList,
  type Stored,
  toDate,
  toNumber,
  toText,
} from './read';
import { mapTally, type Tally } from './tally';

export type CompetitionFixtureStatus =
  'scheduled' | 'live' | 'awaiting_validation' | 'validated' | 'contested' | 'void';
/** The scores of an imported fixture can't be changed here. */
export type CompetitionFixtureSource = 'korvel' | 'external';

/**
 * A match of the calendar with all that happens to it: the score, who submitted it, its validation
 * or contest, and what was made of it afterwards. Null marks a step that hasn't left a trace.
 */
export interface CompetitionFixture {
  /** For an imported fixture, "ext_" and its outside id. */
  id: string;
  season_id: string;
  competition_id: string;
  matchday: number;
  home_team_id: string;
  away_team_id: string;
  home_name: string;
  away_name: string;
  kickoff_at: Date;
  status: CompetitionFixtureStatus;
  /**
   * Null as long as there is no score; 0 is a real one.
   */
  home_score: number | null;
  away_score: number | null;
  submitted_by: string | null;
  /** Home and away, as somebody else announced them, while the two differ. */
  other_score: number[] | null;
  team_event_id: string | null;
  source: CompetitionFixtureSource;
  validated_at: Date | null;
  contested_at: Date | null;
  contest_deadline_at: Date | null;
  validated_by: string | null;
  contested_by: string | null;
  contest_reason: string | null;
  /** The player of the match, chosen automatically. */
  auto_potm_uid: string | null;
  auto_potm_name: string | null;
  /** When this match was added to the players' totals. */
  stats_applied_at?: Date;
  ai_summary: string | null;
  highlight_urls?: string[];
  external_fixture_id: string | null;
  created_at: Date;
  updated_at: Date;
}

/**
 * `goal_difference` is stored beside the tally and not worked out on reading, so whoever changes
 * the goals has to write it again.
 */
export interface StandingsRow extends Tally {
  team_id: string;
  display_name: string;
  goal_difference: number;
}

export interface CompetitionStandings {
  /** The season's id. */
  id: string;
  season_id: string;
  competition_id: string;
  rows: StandingsRow[];
  /** A fixture that the rows still count, though a club has contested it since. */
  outdated_by?: string;
  updated_at: Date;
}

/**
 * Running totals of one player in one season. They don't say which matches they contain; that is
 * told by `stats_applied_at` on each fixture, so adding a match without setting that date leaves
 * no sign that it was counted.
 */
export interface PlayerCompetitionStats {
  /** `{season_id}_{uid}` */
  id: string;
  season_id: string;
  competition_id: string;
  uid: string;
  display_name: string;
  team_id: string | null;
  matches: number;
  minutes: number;
  goals: number;
  assists: number;
  clean_sheets: number;
  yellow_cards: number;
  red_cards: number;
  /**
   * Kept as a sum and a count so that a match can be added without reading the earlier ones: 22.5
   * over 3 ratings is an average of 7.5. Check the count before dividing, as it may be 0.
   */
  rating_sum: number;
  rating_count: number;
  /** How often they were the player of the match. */
  motm: number;
  updated_at: Date;
}

/**
 * Accepts exactly two finite numbers, such as [2, 1]. A list of another length, or one with a text
 * or a null in it, gives null as a whole, so half a score never gets through. `Number.isFinite`
 * doesn't convert, hence "2" fails. The stored array itself is returned, not a copy.
 */
const numbersOf = (value: unknown): number[] | null =>
  Array.isArray(value) && value.length === 2 && value.every(Number.isFinite) ? value : null;

/**
 * A missing score has to become null and not 0, or a match without a result would look like a
 * goalless draw. Any source other than "external" counts as "korvel", so a fixture is treated as
 * imported only if it says so. A missing status means "scheduled" and a missing matchday 1.
 */
export const competitionFixtureFromFirestore = (id: string, data: Stored): CompetitionFixture => ({
  id,
  season_id: toText(data.season_id),
  competition_id: toText(data.competition_id),
  matchday: toNumber(data.matchday, 1),
  home_team_id: toText(data.home_team_id),
  away_team_id: toText(data.away_team_id),
  home_name: toText(data.home_name),
  away_name: toText(data.away_name),
  kickoff_at: toDate(data.kickoff_at),
  status: anyOf<CompetitionFixtureStatus>(data.status) ?? 'scheduled',
  home_score: numericOnly(data.home_score) ?? null,
  away_score: numericOnly(data.away_score) ?? null,
  submitted_by: optionalText(data.submitted_by) ?? null,
  other_score: numbersOf(data.other_score),
  team_event_id: optionalText(data.team_event_id) ?? null,
  source: data.source === 'external' ? 'external' : 'korvel',
  validated_at: optionalDate(data.validated_at) ?? null,
  contested_at: optionalDate(data.contested_at) ?? null,
  contest_deadline_at: optionalDate(data.contest_deadline_at) ?? null,
  validated_by: optionalText(data.validated_by) ?? null,
  contested_by: optionalText(data.contested_by) ?? null,
  contest_reason: optionalText(data.contest_reason) ?? null,
  auto_potm_uid: optionalText(data.auto_potm_uid) ?? null,
  auto_potm_name: optionalText(data.auto_potm_name) ?? null,
  stats_applied_at: optionalDate(data.stats_applied_at),
  ai_summary: optionalText(data.ai_summary) ?? null,
  highlight_urls: optionalTextList(data.highlight_urls),
  external_fixture_id: optionalText(data.external_fixture_id) ?? null,
  created_at: toDate(data.created_at),
  updated_at: toDate(data.updated_at),
});

/**
 * The fields of the tally are spread in the middle: `goal_difference` comes after them, so its own
 * reading stands whatever the tally holds.
 */
const mapStandingsRow = (row: Stored): StandingsRow => ({
  team_id: toText(row.team_id),
  display_name: toText(row.display_name),
  ...mapTally(row),
  goal_difference: toNumber(row.goal_difference),
});

/**
 * A table is stored under its season's id, which therefore stands in for a missing `season_id`.
 * The rows keep their stored order; nothing is sorted or recalculated here.
 */
export const competitionStandingsFromFirestore = (id: string, data: Stored): CompetitionStandings => ({
  id,
  season_id: toText(data.season_id, id),
  competition_id: toText(data.competition_id),
  rows: listOf(data.rows, mapStandingsRow),
  outdated_by: optionalText(data.outdated_by),
  updated_at: toDate(data.updated_at),
});

/**
 * The season and the player come from their own fields; the combined id isn't taken apart to fill
 * a gap.
 */
export const playerCompetitionStatsFromFirestore = (id: string, data: Stored): PlayerCompetitionStats => ({
  id,
  season_id: toText(data.season_id),
  competition_id: toText(data.competition_id),
  uid: toText(data.uid),
  display_name: toText(data.display_name),
  team_id: optionalText(data.team_id) ?? null,
  matches: toNumber(data.matches),
  minutes: toNumber(data.minutes),
  goals: toNumber(data.goals),
  assists: toNumber(data.assists),
  clean_sheets: toNumber(data.clean_sheets),
  yellow_cards: toNumber(data.yellow_cards),
  red_cards: toNumber(data.red_cards),
  rating_sum: toNumber(data.rating_sum),
  rating_count: toNumber(data.rating_count),
  motm: toNumber(data.motm),
  updated_at: toDate(data.updated_at),
});
