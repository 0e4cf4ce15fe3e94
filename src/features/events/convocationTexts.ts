/** What is said of a convocation, on its screen and outside the application. */
import { matchFactsOf } from '@/core/records/matchFacts';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { formatCount, formatDate, formatDateForOthers } from '@/i18n/format';
import { RSVP_STATUS_LABELS } from '@/services/events/eventLabels';
import { getPendingInviteeUids, isLateRsvp } from '@/services/events/eventRules';

/**
 * Empty parts are dropped before joining, so a city without a location gives 'Lyon' with no
 * trailing separator.
 */
export const formatEventPlace = ({ city, location_label }: Pick<TeamEvent, 'city' | 'location_label'>): string =>
  [city, location_label].filter(Boolean).join(' · ');

export const formatReportValidation = (date: Date): string => `Rapport validé le ${formatDate(date, 'numeric')}.`;

/**
 * Missing facts and a pending count of zero are left out as whole lines. The filter covers the
 * facts alone: run over the full array, it would also remove the '' that makes the blank line
 * before the closing sentence.
 */
export function buildConvocationShareMessage(event: TeamEvent): string {
  const pending = getPendingInviteeUids(event).length;
  return [
    'Convocation Korvel',
    event.title,
    formatDateForOthers(event.starts_at, 'weekdayTime'),
    ...[matchFactsOf(event)].filter(Boolean),
    formatEventPlace(event),
    ...(pending > 0 ? [`${formatCount(pending, 'réponse')} en attente.`] : []),
    '',
    'Répondez depuis l’app Korvel → Convocations.',
  ].join('\n');
}

const SUMMARY_ORDER: RsvpAnswer[] = ['yes', 'late_under_10', 'late_over_10', 'late_unknown', 'maybe', 'no', 'pending'];

/** One line for each answer; a kind of lateness only once somebody has announced it. */
export function summarizeAnswers({ rsvps }: Pick<TeamEvent, 'rsvps'>): { answer: RsvpAnswer; text: string }[] {
  // Counts stored answers only: an invitee with no entry in rsvps is not in the pending line here,
  // though getPendingInviteeUids does count one.
  const given = Object.values(rsvps);
  return SUMMARY_ORDER.flatMap(answer => {
    const count = given.filter(other => other === answer).length;
    // Returning an empty array makes flatMap drop the row. With two 'no' and one 'late_over_10',
    // the two other late rows vanish, while 'yes' and 'maybe' stay at 0.
    return count === 0 && isLateRsvp(answer) ? [] : { answer, text: `${RSVP_STATUS_LABELS[answer]} : ${count}` };
  });
}
