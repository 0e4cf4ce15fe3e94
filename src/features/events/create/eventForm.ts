/** The values of an event's form: a new one's, with their defaults, or those of an event that is revised. */

import { INVALID_DATE, INVALID_TIME, parseCount, parseFrenchDate, parseTime } from '@/core/parse';
import { storedOpponentOf } from '@/core/records/matchFacts';
import type { MatchSide, TeamEvent, TeamEventType } from '@/core/records/teamEvent';
import { atTime, MINUTE_MS, now, startOfDay } from '@/core/time';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { formatDate } from '@/i18n/format';
import { PAST_DATE } from '@/services/events/comingEvents';
import type { EventRevision } from '@/services/events/eventChanges';
import { isCoachMatchEvent } from '@/services/events/eventRules';
import { formatFrenchDate } from '../eventDates';

export const CREATABLE_TYPES = [
  { type: 'training', label: 'Entraînement', icon: 'football', caption: 'Organiser une séance sur le terrain' },
  { type: 'detection', label: 'Journée détection', icon: 'search', caption: 'Créer une journée de recrutement' },
  { type: 'meeting', label: 'Réunion', icon: 'people', caption: 'Planifier une réunion tactique' },
  { type: 'friendly', label: 'Match', icon: 'trophy', caption: 'Programmer un match ou amical' },
  { type: 'other', label: 'Autre', icon: 'calendar', caption: 'Autre événement' },
] as const satisfies readonly { type: TeamEventType; label: string; icon: string; caption: string }[];

export type CreatableType = (typeof CREATABLE_TYPES)[number]['type'];

export const EVENT_FIELDS = [
  'title',
  'date',
  'time',
  'city',
  'place',
  'description',
  'capacity',
  'opponent',
  'side',
  'meeting',
] as const;

/** The two choices of the field `side`. */
export const SIDES: Record<MatchSide, string> = { home: 'Domicile', away: 'Extérieur' };

const sideOf = (text: string): MatchSide | undefined => (['home', 'away'] as const).find(side => SIDES[side] === text);

/** As they were typed. */
export type EventTexts = Record<(typeof EVENT_FIELDS)[number], string>;

/** The form proposes the club's own town, but not for a match away. A town that somebody has typed stays. */
export function withText(texts: EventTexts, name: keyof EventTexts, text: string, ownTown: string): EventTexts {
  const townAt = (side: string) => (side === SIDES.away ? '' : ownTown);
  const isProposed = name === 'side' && texts.city === townAt(texts.side);
  return { ...texts, [name]: text, ...(isProposed && { city: townAt(text) }) };
}

export const USUAL_TIME = '18:00';

const REQUIRED = 'Champs requis. Titre et ville obligatoires.';

const readTime = (text: string) => parseTime(text.trim() || USUAL_TIME);

/** A new event may have begun today. `before` is the start of one that is revised, which only moves to a time to come. */
function isPast(texts: EventTexts, before?: Date): boolean {
  const start = readStart(texts);
  if (!start) return false;
  if (!before) return start < startOfDay();
  const isMoved = Math.abs(start.getTime() - before.getTime()) >= MINUTE_MS; // the form shows no seconds
  return isMoved && start < now();
}

function problemOfDate(texts: EventTexts, before?: Date): string | undefined {
  if (!parseFrenchDate(texts.date)) return INVALID_DATE;
  return isPast(texts, before) ? PAST_DATE : undefined;
}

/** On the day of the match. Undefined for an empty field. */
function readMeeting({ date, meeting }: EventTexts): Date | undefined {
  const day = parseFrenchDate(date);
  const clock = parseTime(meeting);
  return day && clock && atTime(day, clock.hours, clock.minutes);
}

function problemOfMeeting(texts: EventTexts): string | undefined {
  if (!texts.meeting.trim()) return undefined;
  if (!parseTime(texts.meeting)) return INVALID_TIME;
  const [meeting, start] = [readMeeting(texts), readStart(texts)];
  return meeting && start && meeting > start ? 'Le rendez-vous est avant le coup d’envoi.' : undefined;
}

/** What only a match has. */
export const readMatchFacts = (texts: EventTexts): Pick<TeamEvent, 'opponent_name' | 'match_side' | 'meeting_at'> => ({
  opponent_name: texts.opponent,
  match_side: sideOf(texts.side),
  meeting_at: readMeeting(texts),
});

export const problemsOf = (
  texts: EventTexts,
  type: TeamEventType | undefined,
  before?: Date,
): FieldProblems<keyof EventTexts> => ({
  title: texts.title.trim() ? undefined : REQUIRED,
  date: problemOfDate(texts, before),
  time: readTime(texts.time) ? undefined : INVALID_TIME,
  city: texts.city.trim() ? undefined : REQUIRED,
  meeting: type && isCoachMatchEvent({ event_type: type }) ? problemOfMeeting(texts) : undefined,
  capacity:
    type === 'detection' && parseCount(texts.capacity.trim() || '0') === undefined
      ? 'Indiquez un nombre de places, ou laissez vide.'
      : undefined,
});

export function readStart({ date, time }: EventTexts): Date | undefined {
  const day = parseFrenchDate(date);
  const clock = readTime(time);
  return day && clock && atTime(day, clock.hours, clock.minutes);
}

export const textsOf = (event: TeamEvent): EventTexts => ({
  title: event.title,
  date: formatFrenchDate(event.starts_at),
  time: formatDate(event.starts_at, 'time'),
  city: event.city,
  place: event.location_label ?? '',
  description: event.description ?? '',
  capacity: event.max_participants ? String(event.max_participants) : '',
  opponent: storedOpponentOf(event) ?? '',
  side: event.match_side ? SIDES[event.match_side] : '',
  meeting: event.meeting_at ? formatDate(event.meeting_at, 'time') : '',
});

/** Only what was typed, so that a colleague's changes of the other fields stay. */
export function revisionOf(typed: Partial<EventTexts>, texts: EventTexts): EventRevision {
  const isMoved = typed.date !== undefined || typed.time !== undefined;
  const { match_side, meeting_at = null } = readMatchFacts(texts);
  return {
    title: typed.title,
    description: typed.description,
    city: typed.city,
    location_label: typed.place,
    starts_at: isMoved ? readStart(texts) : undefined,
    opponent_name: typed.opponent,
    match_side: typed.side === undefined ? undefined : match_side,
    // The team meets when the form says, also on another day.
    meeting_at: isMoved || typed.meeting !== undefined ? meeting_at : undefined,
    max_participants: typed.capacity === undefined ? undefined : (readCapacity(typed.capacity) ?? 0),
  };
}

/** An empty field or 0 means no limit. */
export const readCapacity = (text: string): number | undefined => parseCount(text) || undefined;

export function defaultCategories(type: CreatableType | undefined, teamCategory: string | undefined): string[] {
  if (type === 'detection') return [teamCategory ?? 'Seniors'];
  return teamCategory && (type === 'training' || type === 'friendly') ? [teamCategory] : [];
}
