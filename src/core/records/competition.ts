/** A league or a cup, its seasons and their teams: `competitions`, `competition_seasons`, `competition_teams`. */
import { oneOf, optionalDate, optionalText, type Stored, textList, toDate, toMap, toNumber, toText } from './read';

export type CompetitionFormat = 'league' | 'cup';
export type CompetitionSeasonStatus = 'draft' | 'active' | 'closed';

/**
 * Points for each result, as a competition may set them for itself.
 */
export interface CompetitionRules {
  points_win: number;
  points_draw: number;
  points_loss: number;
  /** For how long after its validation a result may be contested. */
  contest_hours: number;
}

/**
 * Shared by every competition that lacks a rule. `Readonly` guards it only at compile time, so
 * copy it before changing a value.
 */
export const DEFAULT_COMPETITION_RULES: Readonly<CompetitionRules> = {
  points_win: 3,
  points_draw: 1,
  points_loss: 0,
  contest_hours: 48,
};

export interface Competition {
  id: string;
  name: string;
  format: CompetitionFormat;
  category?: string;
  season_label: string;
  organizer_uids: string[];
  club_ids: string[];
  rules: CompetitionRules;
  created_by: string;
  created_at: Date;
  updated_at: Date;
}

/**
 * One running of a competition. It carries the competition's name and its own list of organizers,
 * so a change to those in the competition doesn't show here until the season is written too.
 */
export interface CompetitionSeason {
  id: string;
  competition_id: string;
  competition_name: string;
  label: string;
  starts_at: Date;
  /**
   * Null when no end is set.
   */
  ends_at: Date | null;
  status: CompetitionSeasonStatus;
  organizer_uids: string[];
  /** Both are set for a season that mirrors an outside source of fixtures. */
  external_provider: string | null;
  external_season_id: string | null;
  /**
   * Identifies the attempt that is writing the calendar, or was interrupted. A finished calendar
   * has none.
   */
  schedule_attempt?: string;
  created_at: Date;
  updated_at: Date;
}

export interface CompetitionTeam {
  id: string;
  season_id: string;
  competition_id: string;
  club_id: string;
  /**
   * Null when the entry names a club but none of its teams.
   */
  team_id: string | null;
  display_name: string;
  created_at: Date;
}

/**
 * Each rule falls back by itself. With only `points_win: 2` stored, the result is 2, 1 and 0
 * points and 48 hours; with no rules at all it is 3, 1, 0 and 48. The object is new each time, so
 * changing a competition's rules leaves the defaults alone.
 */
function mapCompetitionRules(value: unknown): CompetitionRules {
  // One name picks both the stored value and its default, so the two can't be mixed up.
  const rule = (name: keyof CompetitionRules) => toNumber(toMap(value)[name], DEFAULT_COMPETITION_RULES[name]);
  return {
    points_win: rule('points_win'),
    points_draw: rule('points_draw'),
    points_loss: rule('points_loss'),
    contest_hours: rule('contest_hours'),
  };
}

/**
 * Any format other than "cup" is read as a league.
 */
export const competitionFromFirestore = (id: string, data: Stored): Competition => ({
  id,
  name: toText(data.name),
  format: data.format === 'cup' ? 'cup' : 'league',
  category: optionalText(data.category),
  season_label: toText(data.season_label),
  organizer_uids: textList(data.organizer_uids),
  club_ids: textList(data.club_ids),
  rules: mapCompetitionRules(data.rules),
  created_by: toText(data.created_by),
  created_at: toDate(data.created_at),
  updated_at: toDate(data.updated_at),
});

/**
 * "draft" is left out of the list because it is the fallback anyway: a missing or unknown status
 * ends there too, so a season is never taken for active or closed by mistake. Fields declared as
 * nullable turn undefined into null, whereas `schedule_attempt` stays undefined when there is
 * none.
 */
export const competitionSeasonFromFirestore = (id: string, data: Stored): CompetitionSeason => ({
  id,
  competition_id: toText(data.competition_id),
  competition_name: toText(data.competition_name),
  label: toText(data.label),
  starts_at: toDate(data.starts_at),
  ends_at: optionalDate(data.ends_at) ?? null,
  status: oneOf<CompetitionSeasonStatus>(data.status, ['active', 'closed']) ?? 'draft',
  organizer_uids: textList(data.organizer_uids),
  external_provider: optionalText(data.external_provider) ?? null,
  external_season_id: optionalText(data.external_season_id) ?? null,
  schedule_attempt: optionalText(data.schedule_attempt),
  created_at: toDate(data.created_at),
  updated_at: toDate(data.updated_at),
});

/**
 * Both the season's and the competition's id are read from the entry itself; neither is derived
 * from the document's id.
 */
export const competitionTeamFromFirestore = (id: string, data: Stored): CompetitionTeam => ({
  id,
  season_id: toText(data.season_id),
  competition_id: toText(data.competition_id),
  club_id: toText(data.club_id),
  team_id: optionalText(data.team_id) ?? null,
  display_name: toText(data.display_name),
  created_at: toDate(data.created_at),
});
