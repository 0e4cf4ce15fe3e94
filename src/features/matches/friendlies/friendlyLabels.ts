/** What friendly matches are called on screen. The order of a table is the order of its choices. */
import type {
  FriendlyMatch,
  FriendlyMatchKind,
  FriendlyMatchLevelType,
  FriendlyMatchStatus,
  VenueSide,
} from '@/core/records/friendlyMatch';

export const FRIENDLY_MATCH_KIND_LABELS: Record<FriendlyMatchKind, string> = {
  amical: 'Amical',
  preparation: 'Préparation',
  tournament: 'Tournoi',
  other: 'Autre',
};

export const FRIENDLY_VENUE_LABELS: Record<VenueSide, string> = {
  home: 'Domicile',
  away: 'Extérieur',
  neutral: 'Terrain neutre',
};

export const FRIENDLY_STATUS_LABELS: Record<FriendlyMatchStatus, string> = {
  OPEN: 'Ouvert',
  INVITED: 'Invitation envoyée',
  COUNTERED: 'Contre-proposition',
  ACCEPTED: 'Confirmé',
  DECLINED: 'Refusé',
  PLAYED: 'Joué',
  CANCELLED: 'Annulé',
};

/** As this club reads it. A stored status may be one that this version doesn't know. */
export const friendlyStatusLabel = (
  { status, opponent_club_id }: Pick<FriendlyMatch, 'status' | 'opponent_club_id'>,
  clubId: string,
): string =>
  status === 'INVITED' && opponent_club_id === clubId ? 'Invitation reçue' : (FRIENDLY_STATUS_LABELS[status] ?? status);

/** A match stores both: the label as its `level`, the key as its `level_type`. */
export const FRIENDLY_LEVEL_TYPES: Record<FriendlyMatchLevelType, string> = {
  loisir: 'Loisir',
  competition: 'Compétition',
  mixte: 'Mixte',
};

/** The time of a match for which none was typed. */
export const USUAL_KICK_OFF = '15:00';
