/** What the form of a new event holds, and what it fills in by itself. */
import { parseFrenchDate, parseTime } from '@/core/parse';
import type { TeamEventType } from '@/core/records/teamEvent';
import { atTime } from '@/core/time';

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

export const isComplete = ({ title, city, date }: EventTexts): boolean =>
  title.trim() !== '' && city.trim() !== '' && parseFrenchDate(date) !== undefined;

type Check = { startsAt: Date } | { complaint: [title: string, message: string] };

/** When the event starts, or what has to be mended first. */
export function checkTexts({ title, city, date, time }: EventTexts): Check {
  if (!title.trim() || !city.trim()) return { complaint: ['Champs requis', 'Titre et ville obligatoires.'] };
  const day = parseFrenchDate(date);
  if (!day) return { complaint: ['Date invalide', 'Utilisez le format JJ/MM/AAAA.'] };
  const clock = parseTime(time.trim() || USUAL_TIME);
  if (!clock) return { complaint: ['Heure invalide', 'Indiquez une heure entre 00:00 et 23:59.'] };
  return { startsAt: atTime(day, clock.hours, clock.minutes) };
}

/** Nothing stands for no limit. */
export function readCapacity(text: string): number | undefined {
  const places = Number.parseInt(text, 10);
  return places > 0 ? places : undefined;
}

export function defaultCategories(type: CreatableType | undefined, teamCategory: string | undefined): string[] {
  if (type === 'detection') return [teamCategory ?? 'Seniors'];
  return teamCategory && (type === 'training' || type === 'friendly') ? [teamCategory] : [];
}
