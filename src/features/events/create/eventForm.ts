/** The values of an event's form: a new one's, with their defaults, or those of an event that is revised. */

import { INVALID_TIME, parseCount, parseFrenchDate, parseTime } from '@/core/parse';
import type { TeamEvent, TeamEventType } from '@/core/records/teamEvent';
import { atTime, MINUTE_MS, now, startOfDay } from '@/core/time';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { formatDate } from '@/i18n/format';
import { PAST_DATE } from '@/services/events/comingEvents';
import type { EventRevision } from '@/services/events/eventChanges';
import { formatFrenchDate } from '../eventDates';

export const CREATABLE_TYPES = [
  { type: 'training', label: 'Entraînement', icon: 'football', caption: 'Organiser une séance sur le terrain' },
  { type: 'detection', label: 'Journée détection', icon: 'search', caption: 'Créer une journée de recrutement' },
  { type: 'meeting', label: 'Réunion', icon: 'people', caption: 'Planifier une réunion tactique' },
  { type: 'friendly', label: 'Match', icon: 'trophy', caption: 'Programmer un match ou amical' },
  { type: 'other', label: 'Autre', icon: 'calendar', caption: 'Autre événement' },
] as const satisfies readonly { type: TeamEventType; label: string; icon: string; caption: string }[];

export type CreatableType = (typeof CREATABLE_TYPES)[number]['type'];

export const EVENT_FIELDS = ['title', 'date', 'time', 'city', 'place', 'description', 'capacity'] as const;

/** As they were typed. */
export type EventTexts = Record<(typeof EVENT_FIELDS)[number], string>;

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
  if (!parseFrenchDate(texts.date)) return 'Date invalide. Utilisez le format JJ/MM/AAAA.';
  return isPast(texts, before) ? PAST_DATE : undefined;
}

export const problemsOf = (
  texts: EventTexts,
  type: TeamEventType | undefined,
  before?: Date,
): FieldProblems<keyof EventTexts> => ({
  title: texts.title.trim() ? undefined : REQUIRED,
  date: problemOfDate(texts, before),
  time: readTime(texts.time) ? undefined : INVALID_TIME,
  city: texts.city.trim() ? undefined : REQUIRED,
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
});

/** Only what was typed, so that a colleague's changes of the other fields stay. */
export function revisionOf(typed: Partial<EventTexts>, texts: EventTexts): EventRevision {
  const isMoved = typed.date !== undefined || typed.time !== undefined;
  return {
    title: typed.title,
    description: typed.description,
    city: typed.city,
    location_label: typed.place,
    starts_at: isMoved ? readStart(texts) : undefined,
    max_participants: typed.capacity === undefined ? undefined : (readCapacity(typed.capacity) ?? 0),
  };
}

/** An empty field or 0 means no limit. */
export const readCapacity = (text: string): number | undefined => parseCount(text) || undefined;

export function defaultCategories(type: CreatableType | undefined, teamCategory: string | undefined): string[] {
  if (type === 'detection') return [teamCategory ?? 'Seniors'];
  return teamCategory && (type === 'training' || type === 'friendly') ? [teamCategory] : [];
}
