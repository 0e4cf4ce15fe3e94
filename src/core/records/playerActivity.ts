/** A document of `player_activities`: one training, match or recovery of a player. */
import {
  anyOf,
  keptText,
  oneOf,
  optionalDate,
  optionalMapOf,
  optionalNumber,
  optionalTextList,
  type Stored,
  toDate,
  toNumber,
  toText,
  triState,
} from './read';

/**
 * Read with anyOf, so a stored word outside these three passes through unchanged. Only a value
 * that isn't text falls back to "training", which means that code branching on the type needs a
 * default case.
 */
export type PlayerActivityType = 'training' | 'match' | 'recovery';
/** Logged by the player, or built from a team event that they took part in. */
export type PlayerActivitySource = 'manual' | 'team_event';

/**
 * The list serves twice: the type is derived from it and oneOf checks stored values against it, so
 * a word added here is accepted in both places. Anything else, such as "won", reads as undefined.
 */
const MATCH_RESULTS = ['win', 'draw', 'loss'] as const;
export type MatchResult = (typeof MATCH_RESULTS)[number];

const ANALYSIS_STATUSES = ['pending_analysis', 'analyzed', 'failed'] as const;
export type PlayerActivityAnalysisStatus = (typeof ANALYSIS_STATUSES)[number];

export const PERFORMANCE_TAGS = ['passes', 'shots', 'dribbles', 'defensive_actions'] as const;
export type PerformanceTag = (typeof PERFORMANCE_TAGS)[number];

/** In their order on screen. The access rules accept no other. */
export const ACTIVITY_REACTIONS = ['like', 'fire', 'clap', 'goat'] as const;

export interface PlayerActivity {
  id: string;
  player_uid: string;
  type: PlayerActivityType;
  date: Date;
  /**
   * A missing duration reads as 0, but text that isn't numeric gives NaN, because the fallback
   * replaces only undefined.
   */
  duration_min: number;
  /**
   * Here and in the other optional numbers, undefined means that nothing was recorded and 0 is a
   * real count. Text that isn't numeric gives NaN, so test for that as well before adding up.
   */
  goals?: number;
  assists?: number;
  yellow_cards?: number;
  red_cards?: number;
  minutes_played?: number;
  /**
   * Undefined means unknown, which is different from false. Only a stored boolean is accepted.
   */
  clean_sheet?: boolean;
  match_result?: MatchResult;
  rating_pulse?: number;
  rating_self?: number;
  notes?: string;
  /** The path of a file that only the player can open, despite the name. */
  voice_reflection_url?: string;
  /** Such as "technique", "physique", "tactique", "gardien" and "set_pieces". */
  drills?: string[];
  intensity?: number;
  video_url?: string;
  thumbnail_url?: string;
  analysis_status?: PlayerActivityAnalysisStatus;
  analysis_summary_fr?: string;
  analysis_strengths?: string[];
  analysis_improvements?: string[];
  analysis_tactical_notes?: string[];
  analysis_confidence?: number;
  analyzed_at?: Date;
  performance_tags?: PerformanceTag[];
  /** One emoji for each user id. */
  reactions?: Record<string, string>;
  source: PlayerActivitySource;
  team_event_id?: string;
  created_at: Date;
}

/**
 * The entries are already text when the empty ones are dropped, so a stored number 0 survives as
 * "0": ['a', '', 0] gives ['a', '0']. A value that isn't a list gives undefined, while [''] gives
 * an empty list.
 */
const filledTexts = (value: unknown): string[] | undefined => optionalTextList(value)?.filter(Boolean);

/**
 * An unknown tag turns into an empty list that flatMap removes, so ['passes', 'x'] gives
 * ['passes']. Reactions are kept as any plain value in text form, without a check against
 * ACTIVITY_REACTIONS.
 */
export const playerActivityFromFirestore = (id: string, data: Stored): PlayerActivity => ({
  id,
  player_uid: toText(data.player_uid),
  type: anyOf<PlayerActivityType>(data.type) ?? 'training',
  date: toDate(data.date),
  duration_min: toNumber(data.duration_min),
  goals: optionalNumber(data.goals),
  assists: optionalNumber(data.assists),
  yellow_cards: optionalNumber(data.yellow_cards),
  red_cards: optionalNumber(data.red_cards),
  minutes_played: optionalNumber(data.minutes_played),
  clean_sheet: triState(data.clean_sheet),
  match_result: oneOf(data.match_result, MATCH_RESULTS),
  rating_pulse: optionalNumber(data.rating_pulse),
  rating_self: optionalNumber(data.rating_self),
  notes: keptText(data.notes),
  voice_reflection_url: keptText(data.voice_reflection_url),
  drills: filledTexts(data.drills),
  intensity: optionalNumber(data.intensity),
  video_url: keptText(data.video_url),
  thumbnail_url: keptText(data.thumbnail_url),
  analysis_status: oneOf(data.analysis_status, ANALYSIS_STATUSES),
  analysis_summary_fr: keptText(data.analysis_summary_fr),
  analysis_strengths: filledTexts(data.analysis_strengths),
  analysis_improvements: filledTexts(data.analysis_improvements),
  analysis_tactical_notes: filledTexts(data.analysis_tactical_notes),
  analysis_confidence: optionalNumber(data.analysis_confidence),
  analyzed_at: optionalDate(data.analyzed_at),
  performance_tags: optionalTextList(data.performance_tags)?.flatMap(tag => oneOf(tag, PERFORMANCE_TAGS) ?? []),
  reactions: optionalMapOf(data.reactions, keptText),
  source: anyOf<PlayerActivitySource>(data.source) ?? 'manual',
  team_event_id: keptText(data.team_event_id),
  created_at: toDate(data.created_at),
});
