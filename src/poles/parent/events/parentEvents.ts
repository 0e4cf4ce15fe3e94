/** How a child's convocations read for their parent. */
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { formatCount, formatDate } from '@/i18n/format';
import { nextEvents } from '@/services/events/comingEvents';
import { eventTypeLabel, RSVP_STATUS_LABELS } from '@/services/events/eventLabels';
import { isComingRsvp, isLateRsvp } from '@/services/events/eventRules';

export type ParentRsvpTone = 'pending' | 'late' | 'yes' | 'no' | 'maybe';

export const pickNextChildEvent = (events: readonly TeamEvent[], time = now()): TeamEvent | undefined =>
  nextEvents(events, time)[0];

export const formatParentEventWhen = (date: Date): string => formatDate(date, 'weekdayTime');
export const formatParentEventType = ({ event_type }: Pick<TeamEvent, 'event_type'>): string =>
  eventTypeLabel(event_type);

export const resolveChildRsvp = ({ rsvps }: Pick<TeamEvent, 'rsvps'>, childUid: string): RsvpAnswer | undefined =>
  rsvps[childUid];

export const needsParentRsvpResponse = (answer?: RsvpAnswer): boolean => answer === undefined || answer === 'pending';

export function resolveParentRsvpTone(answer?: RsvpAnswer): ParentRsvpTone {
  if (answer && isLateRsvp(answer)) return 'late';
  return answer === 'yes' || answer === 'no' || answer === 'maybe' ? answer : 'pending';
}

export const parentRsvpStatusLabel = (answer?: RsvpAnswer): string =>
  answer === undefined || answer === 'pending' ? 'À confirmer' : (RSVP_STATUS_LABELS[answer] ?? answer);

export const childNameOr = (name?: string): string => name?.trim() || 'votre enfant';

/** An answer notifies nobody: the coach sees it on the event. */
export function parentRsvpSuccessCopy(answer: RsvpAnswer, childName: string): string {
  const name = childNameOr(childName);
  if (isComingRsvp(answer)) return `${name} est annoncé(e) présent(e) — le coach le voit.`;
  if (answer === 'no') return `${name} est annoncé(e) absent(e) — le coach le voit.`;
  return answer === 'maybe' ? `Réponse « peut-être » enregistrée pour ${name}.` : `Réponse enregistrée pour ${name}.`;
}

interface AgendaCounts {
  upcomingCount: number;
  pendingRsvpCount: number;
}

export function parentAgendaSubtitle({ upcomingCount, pendingRsvpCount }: AgendaCounts): string {
  if (pendingRsvpCount > 0) return `${formatCount(pendingRsvpCount, 'présence')} à confirmer`;
  return upcomingCount > 0 ? `${formatCount(upcomingCount, 'séance')} à venir` : 'Séances et matchs de l’enfant';
}
