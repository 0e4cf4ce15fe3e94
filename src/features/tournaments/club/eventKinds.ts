/** The simple events of a club, and the form that makes them. */
import { INVALID_DATE, INVALID_TIME, parseCount, parseDay, parseTime } from '@/core/parse';
import type { TeamEvent } from '@/core/records/teamEvent';
import { atTime, HOUR_MS, now, startOfDay } from '@/core/time';
import type { FieldKind } from '@/design/field/fieldKinds';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import type { TeamEventDraft } from '@/services/events/eventCreation';

export type ClubEventKind =
  'tournament' | 'match' | 'stage' | 'detection' | 'plateau' | 'club_day' | 'internal' | 'other';
/** A tournament is planned, not entered. */
export type SimpleEventKind = Exclude<ClubEventKind, 'tournament'>;

/**
 * Pairs rather than an object, which keeps the order explicit. `kindLabel` searches the same list,
 * so a new kind needs its entry here to have a label.
 */
export const CLUB_EVENT_KINDS: readonly [kind: ClubEventKind, label: string][] = [
  ['tournament', 'Tournoi'],
  ['match', 'Match'],
  ['stage', 'Stage'],
  ['detection', 'Détection'],
  ['plateau', 'Plateau'],
  ['club_day', 'Journée du club'],
  ['internal', 'Événement interne'],
  ['other', 'Autre'],
];

/**
 * The empty text is for a kind without an entry in the list; every kind in the type has one now.
 */
export const kindLabel = (kind: ClubEventKind): string => CLUB_EVENT_KINDS.find(([one]) => one === kind)?.[1] ?? '';

/**
 * Seven kinds become three stored types, so the type alone can't tell a stage from a plateau.
 * `eventDraftOf` therefore writes the label into the description: a plateau is stored as "other"
 * with the line "Type : Plateau".
 */
const mapToTeamEventType = (kind: SimpleEventKind): TeamEvent['event_type'] => {
  if (kind === 'match') return 'friendly';
  return kind === 'detection' ? 'detection' : 'other';
};

interface FormField {
  label: string;
  kind: FieldKind;
  multiline?: boolean;
}

/**
 * `satisfies` checks each entry but keeps the exact keys, from which `EventFieldName` is made.
 * With a plain `Record` annotation that type would widen to any string.
 */
export const EVENT_FIELDS = {
  name: { label: 'Nom de l’événement', kind: 'text' },
  date: { label: 'Date (JJ/MM/AAAA)', kind: 'date' },
  time: { label: 'Heure (HH:MM)', kind: 'time' },
  place: { label: 'Lieu', kind: 'text' },
  category: { label: 'Catégorie / âge', kind: 'text' },
  teams: { label: 'Nombre d’équipes', kind: 'count' },
  participants: { label: 'Nombre de participants', kind: 'count' },
  pitches: { label: 'Terrains disponibles', kind: 'text' },
  manager: { label: 'Responsable de l’événement', kind: 'text' },
  information: { label: 'Informations complémentaires', kind: 'text', multiline: true },
} satisfies Record<string, FormField>;

export type EventFieldName = keyof typeof EVENT_FIELDS;
export type EventTexts = Record<EventFieldName, string>;

/**
 * Serves as both the first state and the reset of the form. The annotation makes the compiler
 * demand a text for each field, so a field added above must be added here too.
 */
export const NO_TEXTS: EventTexts = {
  ...{ name: '', date: '', time: '', place: '', category: '' },
  ...{ teams: '', participants: '', pitches: '', manager: '', information: '' },
};

const DEFAULT_TIME = { hours: 10, minutes: 0 };
const DURATION_MS = 2 * HOUR_MS;

/**
 * Keeps blank and unreadable apart: a blank date means today, while one that can't be read gives
 * an empty result, which `problemsOf` reports.
 */
const dayOf = ({ date }: EventTexts) => (date.trim() ? parseDay(date) : startOfDay());
/**
 * Follows the same rule as `dayOf`: blank gives 10:00, and an unreadable time gives nothing.
 */
const timeOf = ({ time }: EventTexts) => (time.trim() ? parseTime(time) : DEFAULT_TIME);

/** What was typed and can't be meant. Blank texts have their defaults. */
export const problemsOf = (texts: EventTexts): FieldProblems<EventFieldName> => ({
  date: dayOf(texts) ? undefined : INVALID_DATE,
  time: timeOf(texts) ? undefined : INVALID_TIME,
  participants:
    texts.participants.trim() && parseCount(texts.participants) === undefined
      ? 'Indiquez un nombre entier.'
      : undefined,
});

interface Organizer {
  clubId: string;
  userId: string;
  organizerName: string;
}

/**
 * Expects texts that have passed `problemsOf` and a name that isn't blank, since the title is
 * merely trimmed here. With date and time left blank, the event starts today at 10:00 and ends at
 * 12:00.
 */
export function eventDraftOf(kind: SimpleEventKind, texts: EventTexts, organizer: Organizer): TeamEventDraft {
  const { hours, minutes } = timeOf(texts) ?? DEFAULT_TIME;
  const starts_at = atTime(dayOf(texts) ?? now(), hours, minutes);
  const place = texts.place.trim();
  const category = texts.category.trim();
  // Blank texts give an empty line, which the filter below drops, so the description has no gaps.
  // "8" for teams becomes "Équipes : 8". Teams stay text all the way, which is why `problemsOf`
  // doesn't check them.
  const line = (label: string, text: string) => (text.trim() ? `${label} : ${text.trim()}` : '');
  const description = [
    line('Type', kindLabel(kind)),
    line('Équipes', texts.teams),
    line('Terrains', texts.pitches),
    line('Responsable', texts.manager),
    texts.information.trim(),
  ];
  // An empty place gives `city` a placeholder but leaves `location_label` undefined. A participant
  // count of 0 also becomes undefined, because of the `||`.
  return {
    organizer_uid: organizer.userId,
    organizer_name: organizer.organizerName.trim() || 'Dirigeant',
    club_id: organizer.clubId,
    event_type: mapToTeamEventType(kind),
    title: texts.name.trim(),
    starts_at,
    ends_at: new Date(starts_at.getTime() + DURATION_MS),
    city: place || 'À préciser',
    location_label: place || undefined,
    invitee_uids: [],
    max_participants: parseCount(texts.participants) || undefined,
    categories: category ? [category] : [],
    description: description.filter(Boolean).join('\n'),
  };
}
