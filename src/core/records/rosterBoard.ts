/** What a club's teams lack, and who could move up from its own: `club_roster_needs`, `club_internal_moves`. */
import {
  anyOf,
  numericOnly,
  optionalDate,
  optionalText,
  optionalTextList,
  type Stored,
  toDate,
  toNumber,
  toText,
} from './read';

/**
 * A stored position isn't checked against these words; "other" stands in only when no text is
 * stored.
 */
export type RosterPosition =
  'goalkeeper' | 'defender' | 'fullback' | 'midfielder' | 'winger' | 'forward' | 'striker' | 'other';
export type RosterUrgency = 'low' | 'medium' | 'high' | 'critical';
/** The club's own players first, or a search that other clubs see. */
export type RosterNeedScope = 'internal' | 'external';
export type PreferredFoot = 'any' | 'left' | 'right' | 'both';
/**
 * Read without a check, with "proposed" as the value of a move that has no status. The order of
 * the words here isn't enforced anywhere in the mapper.
 */
export type InternalMoveStatus = 'proposed' | 'discussing' | 'accepted' | 'declined' | 'pending_club' | 'completed';

/**
 * The Record type demands a label for each position, so a new word in the union doesn't compile
 * until it has one here. At run time a document may still hold an unknown word, for which the
 * lookup gives undefined; screens need a fallback text. The same goes for the two tables below.
 */
export const ROSTER_POSITION_LABELS: Record<RosterPosition, string> = {
  goalkeeper: 'Gardien',
  defender: 'Défenseur central',
  fullback: 'Latéral',
  midfielder: 'Milieu',
  winger: 'Ailier',
  forward: 'Attaquant',
  striker: 'Buteur',
  other: 'Autre',
};

export const ROSTER_URGENCY_LABELS: Record<RosterUrgency, string> = {
  low: 'Faible',
  medium: 'Moyenne',
  high: 'Urgente',
  critical: 'Critique',
};

export const INTERNAL_MOVE_STATUS_LABELS: Record<InternalMoveStatus, string> = {
  proposed: 'Proposition envoyée',
  discussing: 'En discussion',
  accepted: 'Acceptée',
  declined: 'Refusée',
  pending_club: 'En attente de validation du club',
  completed: 'Intégration effectuée',
};

export interface RosterNeed {
  id: string;
  club_id: string;
  team_id: string;
  team_label: string;
  category: string;
  position: RosterPosition;
  position_detail?: string;
  level?: string;
  /**
   * There is no default: a need without this field gives undefined, not "any", so both have to be
   * handled.
   */
  preferred_foot?: PreferredFoot;
  profile_notes?: string;
  qualities?: string[];
  urgency: RosterUrgency;
  /**
   * A missing number means one player, but a stored 0 stays 0. Numeric text is parsed, so "2"
   * gives 2.
   */
  players_needed: number;
  needed_by?: Date;
  scope: RosterNeedScope;
  /**
   * A plain text and not a union, with "open" for a need that has none.
   */
  status: string;
  created_by_uid: string;
  created_by_name: string;
  created_at: Date;
  updated_at?: Date;
}

export interface InternalMove {
  id: string;
  club_id: string;
  need_id?: string;
  player_uid: string;
  player_name: string;
  from_team_id: string;
  from_team_label: string;
  to_team_id: string;
  to_team_label: string;
  proposed_by_uid: string;
  proposed_by_name: string;
  current_coach_uid?: string;
  /**
   * Only a stored number counts: "80" as text gives undefined, unlike players_needed above, which
   * parses it.
   */
  match_score?: number;
  match_reasons?: string[];
  message?: string;
  status: InternalMoveStatus;
  created_at: Date;
  updated_at?: Date;
}

/**
 * Empty optional texts become undefined, so a screen can test for presence alone. A needed_by that
 * can't be read stays undefined, whereas created_at falls back to the current time.
 */
export const needFromDoc = (id: string, data: Stored): RosterNeed => ({
  id,
  club_id: toText(data.club_id),
  team_id: toText(data.team_id),
  team_label: toText(data.team_label),
  category: toText(data.category),
  position: anyOf<RosterPosition>(data.position) ?? 'other',
  position_detail: optionalText(data.position_detail),
  level: optionalText(data.level),
  preferred_foot: anyOf<PreferredFoot>(data.preferred_foot),
  profile_notes: optionalText(data.profile_notes),
  qualities: optionalTextList(data.qualities),
  urgency: anyOf<RosterUrgency>(data.urgency) ?? 'medium',
  players_needed: toNumber(data.players_needed, 1),
  needed_by: optionalDate(data.needed_by),
  scope: anyOf<RosterNeedScope>(data.scope) ?? 'internal',
  status: toText(data.status, 'open'),
  created_by_uid: toText(data.created_by_uid),
  created_by_name: toText(data.created_by_name),
  created_at: toDate(data.created_at),
  updated_at: optionalDate(data.updated_at),
});

/**
 * An empty need_id reads as undefined, the same as a move that was proposed without a need. The
 * team labels come from the move's own document, not from a lookup of the teams.
 */
export const moveFromDoc = (id: string, data: Stored): InternalMove => ({
  id,
  club_id: toText(data.club_id),
  need_id: optionalText(data.need_id),
  player_uid: toText(data.player_uid),
  player_name: toText(data.player_name),
  from_team_id: toText(data.from_team_id),
  from_team_label: toText(data.from_team_label),
  to_team_id: toText(data.to_team_id),
  to_team_label: toText(data.to_team_label),
  proposed_by_uid: toText(data.proposed_by_uid),
  proposed_by_name: toText(data.proposed_by_name),
  current_coach_uid: optionalText(data.current_coach_uid),
  match_score: numericOnly(data.match_score),
  match_reasons: optionalTextList(data.match_reasons),
  message: optionalText(data.message),
  status: anyOf<InternalMoveStatus>(data.status) ?? 'proposed',
  created_at: toDate(data.created_at),
  updated_at: optionalDate(data.updated_at),
});
