/** The values of a new event's form, and their defaults. */

import { INVALID_TIME, parseCount, parseFrenchDate, parseTime } from '@/core/parse';
import type { TeamEventType } from '@/core/records/teamEvent';
import { atTime } from '@/core/time';
import type { FieldProblems } from '@/design/field/useFieldErrors';

export const CREATABLE_TYPES = [
  { type: 'training', label: 'Entraînement', icon: 'football', caption: 'Organiser une séance sur le terrain' },
  { type: 'detection', label: 'Journée détection', icon: 'search', caption: 'Créer une journée de recrutement' },
  { type: 'meeting', label: 'Réunion', icon: 'people', caption: 'Planifier une réunion tactique' },
  { type: 'friendly', label: 'Match', icon: 'trophy', caption: 'Programmer un match ou amical' },
  { type: 'other', label: 'Autre', icon: 'calendar', caption: 'Autre événement' },
] as const satisfies readonly { type: TeamEventType; label: string; icon: string; caption: string }[];

export type CreatableType = (typeof CREATABLE_TYPES)[number]['type'];

/** As they were typed. */
export type EventTexts = Record<'title' | 'date' | 'time' | 'city' | 'place' | 'description' | 'capacity', string>;

export const USUAL_TIME = '18:00';

const REQUIRED = 'Champs requis. Titre et ville obligatoires.';

const readTime = (text: string) => parseTime(text.trim() || USUAL_TIME);

export const problemsOf = (texts: EventTexts, type: CreatableType | undefined): FieldProblems<keyof EventTexts> => ({
  title: texts.title.trim() ? undefined : REQUIRED,
  date: parseFrenchDate(texts.date) ? undefined : 'Date invalide. Utilisez le format JJ/MM/AAAA.',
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

/** An empty field or 0 means no limit. */
export const readCapacity = (text: string): number | undefined => parseCount(text) || undefined;

export function defaultCategories(type: CreatableType | undefined, teamCategory: string | undefined): string[] {
  if (type === 'detection') return [teamCategory ?? 'Seniors'];
  return teamCategory && (type === 'training' || type === 'friendly') ? [teamCategory] : [];
}
