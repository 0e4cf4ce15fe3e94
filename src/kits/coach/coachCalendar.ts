/**
 * Team events, condensed for the coach's calendar and day view. No screen uses it yet, but for `coachCalendarInitials`.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { formatDate } from '@/i18n/format';
import { byStart, isRunning, nextEvents } from '@/services/events/comingEvents';
import { countRsvpYes, isCoachMatchEvent, isCoachTrainingEvent } from '@/services/events/eventRules';

export interface CoachEventSummary {
  invited: number;
  confirmed: number;
}

export interface CoachDateStack {
  weekday: string;
  day: string;
  month: string;
  time: string;
}

export type CoachDayPriority =
  { kind: 'live' | 'match' | 'training'; event: TeamEvent } | { kind: 'calm'; event?: undefined };

export const COACH_CALENDAR_TIPS = [
  { id: 'create', kicker: 'GUIDE', title: 'La création d’événement' },
  { id: 'rsvp', kicker: 'ASTUCE', title: 'Pointez l’effectif depuis Pointage' },
] as const;

export const coachCalendarEventSummary = (event: TeamEvent): CoachEventSummary => ({
  invited: event.invitee_uids.length,
  confirmed: countRsvpYes(event),
});

/** Two letters for the badge of a team or a person. */
export function coachCalendarInitials(name: string, fallback = 'EQ'): string {
  const [first, second] = name
    .split(/\s+/)
    .map(word => word.replace(/[^A-Za-z0-9À-ÿ]/g, ''))
    .filter(Boolean);
  if (!first) return fallback;
  return (second ? first.charAt(0) + second.charAt(0) : first.slice(0, 2)).toUpperCase();
}

export function formatCoachCalendarDateStack(date: Date, locale?: string): CoachDateStack {
  const word = (shape: 'weekdayName' | 'monthName') => formatDate(date, shape, locale).replaceAll('.', '').trim();
  const weekday = word('weekdayName');
  return {
    weekday: weekday.charAt(0).toUpperCase() + weekday.slice(1),
    day: String(date.getDate()),
    month: word('monthName').toLowerCase(),
    time: formatDate(date, 'time'), // 18:05 in every language: the card has no room for "PM"
  };
}

export const coachEventPlaceLabel = (event: Pick<TeamEvent, 'location_label' | 'city'>): string =>
  event.location_label?.trim() || event.city?.trim() || 'Lieu inconnu';

/** What is under way or still to come. */
export const listCoachCalendarUpcoming = (events: readonly TeamEvent[], at = now(), max = 8): TeamEvent[] =>
  nextEvents(events, at).slice(0, max);

/** The same without the event that has a card of its own. */
export const listCoachCalendarRest = (
  events: readonly TeamEvent[],
  excludeId?: string,
  at = now(),
  max = 8,
): TeamEvent[] =>
  listCoachCalendarUpcoming(events, at, max + 1)
    .filter(event => event.id !== excludeId)
    .slice(0, max);

/** What is under way, else the next match or training, else whatever comes next. */
export function resolveCoachDayPriority(events: readonly TeamEvent[], at = now()): CoachDayPriority {
  const live = events.find(event => isRunning(event, at));
  if (live) return { kind: 'live', event: live };

  const coming = nextEvents(events, at);
  // The sort keeps the order of equal starts, so a match goes before a training at the same time.
  const [onPitch] = [...coming.filter(isCoachMatchEvent), ...coming.filter(isCoachTrainingEvent)].sort(byStart);
  const event = onPitch ?? coming[0];
  return event ? { kind: isCoachMatchEvent(event) ? 'match' : 'training', event } : { kind: 'calm' };
}

const KICKERS = { live: 'En direct', match: 'Jour J · Match', training: 'Jour J · Séance', calm: 'Calme' };

export const coachDayPriorityKicker = (kind: CoachDayPriority['kind']): string => KICKERS[kind];

export function coachDayPrioritySubtitle({ event }: CoachDayPriority): string {
  if (!event) return 'Aucun match ni entraînement à venir — créez une convocation.';
  const { confirmed, invited } = coachCalendarEventSummary(event);
  return `${confirmed}/${invited} confirmés · ${coachEventPlaceLabel(event)}`;
}
