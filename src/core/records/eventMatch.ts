/** The match inside a team event: who plays, how it stands, and what each player did. */
import {
  anyOf,
  isMap,
  listOf,
  numericOnly,
  oneOf,
  optionalListOf,
  optionalMapOf,
  optionalText,
  optionalTextList,
  textOnly,
  toDate,
  toNumber,
  toText,
} from './read';

export interface LineupSlot {
  uid: string;
  display_name: string;
  role: 'starter' | 'sub';
  position_label?: string;
  /** A starter's place, counted from the goalkeeper. Only in an unfinished eleven; a full one lists them in order. */
  cell?: number;
}

export interface TeamEventLineup {
  /** Such as "4-3-3", or a coach's own. */
  formation: string;
  /** Starters first. */
  slots: LineupSlot[];
}

const MATCH_LIVE_STATUSES = ['scheduled', 'live', 'halftime', 'finished'] as const;
export type MatchLiveStatus = (typeof MATCH_LIVE_STATUSES)[number];

export interface MatchLiveState {
  status: MatchLiveStatus;
  minute?: number;
  home_score: number;
  away_score: number;
  opponent_name?: string;
  home_label?: string;
  /** The ids of the last changes of the score, by which a retried write finds itself counted. */
  score_changes?: string[];
}

export type LiveActionKind = 'goal' | 'assist' | 'yellow_card' | 'red_card' | 'sub_in' | 'sub_out';

export interface LiveAction {
  id: string;
  type: LiveActionKind;
  player_uid: string;
  player_name: string;
  minute: number;
  created_at: Date;
}

export interface PlayerMatchStatLine {
  uid: string;
  player_name: string;
  minutes_played?: number;
  rating?: number;
  goals?: number;
  assists?: number;
  yellow_cards?: number;
  red_cards?: number;
  /** The ids of the line's last changes, by which a retried write finds itself counted. */
  changes?: string[];
}

/** Also reads the board of a tactical plan. */
export function mapLineup(lineup: unknown): TeamEventLineup | undefined {
  if (!isMap(lineup)) return undefined;
  return {
    formation: toText(lineup.formation),
    slots: listOf(lineup.slots, slot => ({
      uid: toText(slot.uid),
      display_name: toText(slot.display_name),
      role: slot.role === 'starter' ? 'starter' : 'sub',
      position_label: textOnly(slot.position_label),
      cell: numericOnly(slot.cell),
    })),
  };
}

/** Undefined for an unknown status: the match's state is then derived from the clock. */
export function mapMatchLiveState(state: unknown): MatchLiveState | undefined {
  if (!isMap(state)) return undefined;
  const status = oneOf(state.status ?? 'scheduled', MATCH_LIVE_STATUSES);
  if (!status) return undefined;
  return {
    status,
    minute: numericOnly(state.minute),
    home_score: toNumber(state.home_score),
    away_score: toNumber(state.away_score),
    opponent_name: optionalText(state.opponent_name),
    home_label: optionalText(state.home_label),
    score_changes: optionalTextList(state.score_changes),
  };
}

export const mapLiveActions = (value: unknown): LiveAction[] | undefined =>
  optionalListOf(value, action => action)?.map((action, index) => ({
    id: toText(action.id, `a${index}`),
    type: anyOf<LiveActionKind>(action.type) ?? 'goal',
    player_uid: toText(action.player_uid),
    player_name: toText(action.player_name),
    minute: toNumber(action.minute),
    created_at: toDate(action.created_at),
  }));

function mapStatLine(line: unknown, uid: string): PlayerMatchStatLine | undefined {
  if (!isMap(line)) return undefined;
  return {
    uid,
    player_name: toText(line.player_name),
    minutes_played: numericOnly(line.minutes_played),
    rating: numericOnly(line.rating),
    goals: numericOnly(line.goals),
    assists: numericOnly(line.assists),
    yellow_cards: numericOnly(line.yellow_cards),
    red_cards: numericOnly(line.red_cards),
    changes: optionalTextList(line.changes),
  };
}

export const mapPlayerMatchStats = (value: unknown): Record<string, PlayerMatchStatLine> | undefined =>
  optionalMapOf(value, mapStatLine);
