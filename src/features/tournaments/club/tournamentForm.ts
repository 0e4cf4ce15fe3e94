/** The numbers from which a club's tournament day is planned. */

import { INVALID_DATE, parseFrenchDate } from '@/core/parse';
import type { ClubTournamentFormat } from '@/core/records/clubTournament';
import { atTime, now } from '@/core/time';
import type { FieldKind } from '@/design/field/fieldKinds';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { formatFrenchDate } from '@/features/events/eventDates';
import type { ClubTournamentPlanInput } from '@/services/tournaments/clubTournamentPlan';

interface FormField {
  label: string;
  initial: string;
  kind: FieldKind;
  multiline?: boolean;
}

/**
 * Shortens the entries that hold a whole number. `initial` is a text because it goes straight into
 * an input.
 */
const count = (label: string, initial: string): FormField => ({ label, initial, kind: 'count' });

/**
 * `satisfies` keeps the exact keys for `TournamentFieldName`. The screen decides the order and
 * grouping of the fields, so the order here has no effect on it.
 */
export const TOURNAMENT_FIELDS = {
  name: { label: 'Nom', initial: '', kind: 'text' },
  category: { label: 'Catégorie', initial: 'U13', kind: 'text' },
  date: { label: 'Date', initial: '', kind: 'date' },
  names: { label: 'Noms des équipes (un par ligne)', initial: '', kind: 'text', multiline: true },
  teams: count('Équipes', '8'),
  pitches: count('Terrains', '2'),
  duration: count('Durée match (min)', '15'),
  pause: count('Pause (min)', '5'),
  pools: count('Poules', '2'),
  dayStart: count('Début (h)', '9'),
  dayEnd: count('Fin (h)', '18'),
} satisfies Record<string, FormField>;

export type TournamentFieldName = keyof typeof TOURNAMENT_FIELDS;
export type TournamentTexts = Record<TournamentFieldName, string>;

/**
 * A function, because today's date must be read when the form opens and not when the module loads.
 * `date` comes after the spread so that it replaces the empty initial text. The cast is needed
 * since `Object.fromEntries` loses the key names.
 */
export const firstTexts = () =>
  ({
    ...Object.fromEntries(Object.entries(TOURNAMENT_FIELDS).map(([name, { initial }]) => [name, initial])),
    date: formatFrenchDate(now()),
  }) as TournamentTexts;

/**
 * The date is the one text that can stop the form; the others have fallbacks in `planInputOf`.
 */
export const problemsOf = ({ date }: TournamentTexts): FieldProblems<TournamentFieldName> => ({
  date: parseFrenchDate(date) ? undefined : INVALID_DATE,
});

/**
 * Accepts commas and semicolons besides line breaks, and drops blank pieces: "Lions, Tigres;"
 * followed by "Ours" on the next line gives three names. Duplicates are kept.
 */
const namesOf = ({ names }: TournamentTexts): string[] =>
  names
    .split(/[\n,;]/)
    .map(name => name.trim())
    .filter(Boolean);

export const FORMATS: readonly [format: ClubTournamentFormat, label: string][] = [
  ['pools_only', 'Poules'],
  ['pools_then_knockout', 'Poules + finale'],
  ['round_robin', 'Round-robin'],
];

/** The whole number that a text begins with; 0 and a text without one give the fallback. */
export const leadingNumber = (text: string, fallback = 0): number => Number.parseInt(text, 10) || fallback;

/** Whoever names more teams than they have counted means the names. */
export function planInputOf(texts: TournamentTexts, format: ClubTournamentFormat): ClubTournamentPlanInput {
  // The wizard checks the date before it calls this, so today is a fallback for other callers.
  const day = parseFrenchDate(texts.date) ?? now();
  const teamNames = namesOf(texts);
  // The larger number wins for `teamCount`: "8" with ten names gives 10, while "8" with three
  // names stays 8 and `teamNames` is shorter than the count.
  return {
    name: texts.name.trim() || 'Tournoi club',
    category: texts.category.trim() || 'Catégorie',
    teamCount: Math.max(leadingNumber(texts.teams, 8), teamNames.length),
    teamNames,
    pitchCount: leadingNumber(texts.pitches, 1),
    matchDurationMin: leadingNumber(texts.duration, 15),
    breakBetweenMin: leadingNumber(texts.pause, 5),
    poolCount: leadingNumber(texts.pools, 2),
    format,
    startsAt: atTime(day, leadingNumber(texts.dayStart, 9)),
    endsAt: atTime(day, leadingNumber(texts.dayEnd, 18)),
  };
}
