/** The labels of team events, shared by every screen. */
import type { LiveActionKind, MatchLiveStatus } from '@/core/records/eventMatch';
import type { RsvpAnswer, TeamEvent, TeamEventType } from '@/core/records/teamEvent';

export const RSVP_STATUS_LABELS: Record<RsvpAnswer, string> = {
  pending: 'En attente',
  yes: 'Présent',
  no: 'Absent',
  maybe: 'Peut-être',
  late_under_10: 'Retard < 10 min',
  late_over_10: 'Retard ≥ 10 min',
  late_unknown: 'Retard (durée inconnue)',
};

export const EVENT_TYPE_LABELS: Record<TeamEventType, string> = {
  training: 'Entraînement',
  detection: 'Journée détection',
  meeting: 'Réunion',
  friendly: 'Match / convocation',
  tournament: 'Tournoi',
  competition: 'Compétition',
  other: 'Autre',
};

/** In a list, where the event stood. */
export const calledOffLine = ({ cancellation_reason }: Pick<TeamEvent, 'cancellation_reason'>): string =>
  ['Annulé', cancellation_reason].filter(Boolean).join(' : ');

/** A type comes from its record unchecked; one that only a newer version knows is shown as it is stored. */
export const eventTypeLabel = (type: TeamEventType): string =>
  Object.hasOwn(EVENT_TYPE_LABELS, type) ? EVENT_TYPE_LABELS[type] : type;

export const LIVE_ACTION_LABELS: Record<LiveActionKind, string> = {
  goal: 'But',
  assist: 'Passe décisive',
  yellow_card: 'Carton jaune',
  red_card: 'Carton rouge',
  sub_in: 'Entrée',
  sub_out: 'Sortie',
};

export const MATCH_LIVE_STATUS_LABELS: Record<MatchLiveStatus, string> = {
  scheduled: 'À venir',
  live: 'En direct',
  halftime: 'Mi-temps',
  finished: 'Terminé',
};
