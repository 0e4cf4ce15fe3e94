/** The labels of team events, shared by every screen. */
import type { LiveActionKind, MatchLiveStatus } from '@/core/records/eventMatch';
import type { RsvpAnswer, TeamEvent, TeamEventType } from '@/core/records/teamEvent';
import type { MessageKey, Translate } from '@/i18n/translate';

/** In French, for notices and the staff's screens. */
export const RSVP_STATUS_LABELS: Record<RsvpAnswer, string> = {
  pending: 'En attente',
  yes: 'Présent',
  no: 'Absent',
  maybe: 'Peut-être',
  late_under_10: 'Retard < 10 min',
  late_over_10: 'Retard ≥ 10 min',
  late_unknown: 'Retard (durée inconnue)',
};

const RSVP_STATUS_TEXTS: Record<RsvpAnswer, MessageKey> = {
  pending: 'coach.portal.training.rsvp.pending',
  yes: 'parent.rsvp.yes',
  no: 'parent.rsvp.no',
  maybe: 'parent.rsvp.maybe',
  late_under_10: 'parent.rsvp.late_under_10',
  late_over_10: 'parent.rsvp.late_over_10',
  late_unknown: 'answer.lateUnknown',
};

/** For the person who answered, or their parent. An answer that only a newer version knows is shown as it is stored. */
export const rsvpStatusIn = (t: Translate, answer: RsvpAnswer): string =>
  Object.hasOwn(RSVP_STATUS_TEXTS, answer) ? t(RSVP_STATUS_TEXTS[answer]) : answer;

/** Where it is still to be given. */
export const ownRsvpStatusIn = (t: Translate, answer: RsvpAnswer = 'pending'): string =>
  answer === 'pending' ? t('parent.rsvp.pending') : rsvpStatusIn(t, answer);

export const EVENT_TYPE_LABELS: Record<TeamEventType, string> = {
  training: 'Entraînement',
  detection: 'Journée détection',
  meeting: 'Réunion',
  friendly: 'Match / convocation',
  tournament: 'Tournoi',
  competition: 'Compétition',
  other: 'Autre',
};

const EVENT_TYPE_TEXTS: Record<TeamEventType, MessageKey> = {
  training: 'activity.type.training',
  detection: 'event.type.detection',
  meeting: 'event.type.meeting',
  friendly: 'event.type.match',
  tournament: 'supporter.followType.tournament',
  competition: 'match.competition',
  other: 'event.type.other',
};

export const eventTypeIn = (t: Translate, type: TeamEventType): string =>
  Object.hasOwn(EVENT_TYPE_TEXTS, type) ? t(EVENT_TYPE_TEXTS[type]) : type;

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
