/** The documents of `coach_evaluations` and `coach_season_objectives`. */
import { clamp } from '../numbers';
import { type CoachRatings, storedCoachRatings } from './coachRatings';
import { anyOf, dateOrOldest, optionalText, type Stored, strictFlag, toNumber, toText } from './read';

export type CoachEvaluationContext = 'season' | 'training' | 'match';

/**
 * One coach's marks for one player. The names are stored beside the ids, so an evaluation can be
 * shown without looking up either person.
 */
export interface CoachEvaluation {
  id: string;
  club_id: string;
  team_id?: string;
  player_uid: string;
  player_name: string;
  coach_uid: string;
  coach_name: string;
  /** The event that it refers to. */
  event_id?: string;
  context: CoachEvaluationContext;
  ratings: CoachRatings;
  notes?: string;
  /**
   * The two flags are read separately; neither follows from the other.
   */
  visible_to_player: boolean;
  visible_to_parent: boolean;
  created_at: Date;
  updated_at: Date;
}

export interface SeasonObjective {
  id: string;
  club_id: string;
  team_id?: string;
  /**
   * Decides whom the objective is for. `player_uid` may be filled even when this says "team", so
   * test the scope and not the id.
   */
  scope: 'team' | 'player';
  player_uid?: string;
  player_name?: string;
  title: string;
  description?: string;
  /** In percent. */
  progress: number;
  target_label?: string;
  season_label?: string;
  created_by: string;
  created_at: Date;
  updated_at: Date;
}

/**
 * Brings a progress into 0 to 100: -5 gives 0 and 130 gives 100. NaN is caught first because it
 * compares as neither below nor above a bound.
 */
export const toPercent = (progress: number): number => (Number.isNaN(progress) ? 0 : clamp(progress, 0, 100));

/**
 * `ratings_max` decides how a lone overall mark is read: with 10 stored there, an overall mark of
 * 4 stays 4; without it, the mark counts as out of 5 and becomes 8.
 */
export const coachEvaluationFromFirestore = (id: string, data: Stored): CoachEvaluation => ({
  id,
  club_id: toText(data.club_id),
  team_id: optionalText(data.team_id),
  player_uid: toText(data.player_uid),
  player_name: toText(data.player_name),
  coach_uid: toText(data.coach_uid),
  coach_name: toText(data.coach_name),
  event_id: optionalText(data.event_id),
  context: anyOf<CoachEvaluationContext>(data.context) ?? 'season',
  ratings: storedCoachRatings(data.ratings, data.ratings_max),
  notes: optionalText(data.notes),
  visible_to_player: strictFlag(data.visible_to_player),
  visible_to_parent: strictFlag(data.visible_to_parent),
  created_at: dateOrOldest(data.created_at),
  updated_at: dateOrOldest(data.updated_at),
});

/**
 * An objective whose scope is missing or unknown belongs to the team.
 */
export const seasonObjectiveFromFirestore = (id: string, data: Stored): SeasonObjective => ({
  id,
  club_id: toText(data.club_id),
  team_id: optionalText(data.team_id),
  scope: data.scope === 'player' ? 'player' : 'team',
  player_uid: optionalText(data.player_uid),
  player_name: optionalText(data.player_name),
  title: toText(data.title),
  description: optionalText(data.description),
  progress: toPercent(toNumber(data.progress)),
  target_label: optionalText(data.target_label),
  season_label: optionalText(data.season_label),
  created_by: toText(data.created_by),
  created_at: dateOrOldest(data.created_at),
  updated_at: dateOrOldest(data.updated_at),
});
