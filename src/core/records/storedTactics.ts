/** Reads what coaches have stored of their tactics. */
import { mapLineup } from './eventMatch';
import {
  anyOf,
  dateOrOldest,
  numericOnly,
  optionalText,
  type Stored,
  storedMap,
  strictFlag,
  textList,
  toMap,
  toNumber,
  toText,
} from './read';
import type {
  LiveMatchTag,
  LiveTagKind,
  MatchReportPhase,
  OpponentAnalysis,
  TacticalBoard,
  TacticalMatchReport,
  TacticalPlan,
  TeamInstructions,
  VideoAnalysisJob,
  VideoJobStatus,
} from './tactics';
import { DEFAULT_TEAM_INSTRUCTIONS } from './tactics';

/**
 * Builds a complete board even when nothing is stored: for undefined, the formation ends as
 * '4-3-3' and the slots as an empty list.
 */
function boardOf(value: unknown): TacticalBoard {
  // mapLineup may give undefined, which can't be destructured, hence the empty object. The
  // defaults then fill in whichever of the two is undefined.
  const { formation = '', slots = [] } = mapLineup(value) ?? {};
  // The flag is taken from the stored value itself, apart from the lineup that mapLineup returns.
  const { is_custom_formation } = toMap(value);
  // The || also replaces an empty formation, which the default above would let through. A false
  // flag becomes undefined, so is_custom_formation is either true or without a value.
  return { formation: formation || '4-3-3', slots, is_custom_formation: strictFlag(is_custom_formation) || undefined };
}

/**
 * Stored instructions replace the defaults as a whole; the two aren't merged here. Without any,
 * the plan holds the shared DEFAULT_TEAM_INSTRUCTIONS object itself, so writing to it would change
 * every plan that fell back to it. The entries of set_pieces are passed on unchecked, which is why
 * their type is unknown.
 */
export const tacticalPlanFromFirestore = (id: string, data: Stored): TacticalPlan => ({
  id,
  club_id: toText(data.club_id),
  title: toText(data.title, 'Plan tactique'),
  opponent_name: optionalText(data.opponent_name),
  event_id: optionalText(data.event_id),
  board: boardOf(data.board),
  instructions: storedMap<TeamInstructions>(data.instructions) ?? DEFAULT_TEAM_INSTRUCTIONS,
  set_pieces: Array.isArray(data.set_pieces) ? data.set_pieces : [],
  strategy_notes: optionalText(data.strategy_notes),
  opponent_analysis: storedMap<OpponentAnalysis>(data.opponent_analysis),
  created_by: toText(data.created_by),
  archived: strictFlag(data.archived),
  created_at: dateOrOldest(data.created_at),
  updated_at: dateOrOldest(data.updated_at),
});

/**
 * A report with no phase counts as a debrief, the last of the four phases in the type. key_players
 * stays a list of ids here; no names are looked up.
 */
export const tacticalReportFromFirestore = (id: string, data: Stored): TacticalMatchReport => ({
  id,
  event_id: toText(data.event_id),
  club_id: optionalText(data.club_id),
  phase: anyOf<MatchReportPhase>(data.phase) ?? 'debrief',
  title: toText(data.title),
  summary: toText(data.summary),
  strengths: textList(data.strengths),
  weaknesses: textList(data.weaknesses),
  adjustments: textList(data.adjustments),
  key_players: textList(data.key_players),
  risks: textList(data.risks),
  created_at: dateOrOldest(data.created_at),
  created_by: toText(data.created_by),
  ai_fallback: strictFlag(data.ai_fallback),
});

/**
 * A tag without a kind reads as a goal, so code that counts goals from these records includes it.
 */
export const liveTagFromFirestore = (id: string, data: Stored): LiveMatchTag => ({
  id,
  event_id: toText(data.event_id),
  club_id: optionalText(data.club_id),
  kind: anyOf<LiveTagKind>(data.kind) ?? 'goal',
  minute: toNumber(data.minute),
  player_uid: optionalText(data.player_uid),
  player_name: optionalText(data.player_name),
  note: optionalText(data.note),
  clip_id: toText(data.clip_id),
  created_by: toText(data.created_by),
  created_at: dateOrOldest(data.created_at),
});

/**
 * A job without a status reads as queued, and one without a source as filmed by smartphone. An
 * absent duration_sec stays undefined, so a length that isn't known can be told from 0.
 */
export const videoJobFromFirestore = (id: string, data: Stored): VideoAnalysisJob => ({
  id,
  club_id: optionalText(data.club_id),
  event_id: optionalText(data.event_id),
  uploader_uid: toText(data.uploader_uid),
  source: toText(data.source, 'smartphone'),
  local_uri: optionalText(data.local_uri),
  storage_path: optionalText(data.storage_path),
  status: anyOf<VideoJobStatus>(data.status) ?? 'queued',
  duration_sec: numericOnly(data.duration_sec),
  highlight_clip_ids: textList(data.highlight_clip_ids),
  cv_ready: strictFlag(data.cv_ready),
  processing_note: optionalText(data.processing_note),
  error_message: optionalText(data.error_message),
  created_at: dateOrOldest(data.created_at),
  updated_at: dateOrOldest(data.updated_at),
});
