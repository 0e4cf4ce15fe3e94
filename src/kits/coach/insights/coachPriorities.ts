/** What a coach should look at first, told from a few counts and from the next event. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { formatCount } from '@/i18n/format';
import type { MainTabKey } from '@/navigation/mainTabs';
import { totalCarpoolAvailableSeats } from '@/services/carpool/eventCarpoolRules';
import {
  countAttendanceMark,
  countRsvpYes,
  getPendingInviteeUids,
  isCoachMatchEvent,
} from '@/services/events/eventRules';
import { nextEvent } from './coachAiInput';

export interface CoachPortalPriority {
  id: string;
  label: string;
  detail: string;
  tab: Extract<MainTabKey, 'home' | 'matchs'>;
  /** The view that manages the squad. */
  action?: 'gestion';
  /** The highest comes first. */
  priority: number;
}

/**
 * Unlike a portal priority it carries no tab: the `kind` says what it is about, and the `id` tells
 * one suggestion from another.
 */
export interface CoachAiSuggestion {
  id: string;
  kind: 'training' | 'logistics' | 'squad';
  title: string;
  detail: string;
  /** The highest comes first. */
  priority: number;
}

interface Counts {
  hasClub: boolean;
  membersCount: number;
  upcomingEvents: number;
  /** Answers that are awaited. */
  pendingConvocations: number;
}

/**
 * Applied after sorting, so what is cut is the entries with the lowest priority.
 */
const MOST = 4;

/** Equal priorities keep their order. */
const firstOf = <Entry extends { priority: number }>(entries: Entry[]): Entry[] =>
  entries.sort((a, b) => b.priority - a.priority).slice(0, MOST);

/**
 * `as const` keeps 'home' and 'gestion' as literal types; as plain strings they would not fit the
 * `tab` and `action` of a card.
 */
const managing = { tab: 'home', action: 'gestion' } as const;

/**
 * Each card carries its own condition, and those that apply are sorted by priority. With no
 * members, no events and three awaited answers the order is 'invite-roster' (96), 'convoc' (95),
 * 'first-session' (94), 'team-mgmt' (50).
 */
export function buildCoachPortalPriorities(counts: Counts): CoachPortalPriority[] {
  const { hasClub, membersCount, upcomingEvents, pendingConvocations } = counts;
  // Without a club the counts are not looked at, and joining one is the single card.
  if (!hasClub) {
    const detail = 'Rejoignez ou créez un club pour activer l’effectif';
    return [{ id: 'join-club', label: 'Club', detail, ...managing, priority: 100 }];
  }
  // 'first-session' and 'events' exclude each other for counts from zero up, so at most four of
  // these five apply and the limit drops none. A new card could push 'team-mgmt', the lowest, off
  // the list.
  const cards: (CoachPortalPriority & { applies: boolean })[] = [
    {
      applies: membersCount === 0,
      id: 'invite-roster',
      label: 'Effectif',
      detail: 'Invitez vos premiers joueurs',
      ...managing,
      priority: 96,
    },
    {
      applies: upcomingEvents === 0,
      id: 'first-session',
      label: 'Planning',
      detail: 'Planifiez un entraînement ou une convocation',
      ...managing,
      priority: 94,
    },
    {
      applies: pendingConvocations > 0,
      id: 'convoc',
      label: 'Convocations',
      detail: formatCount(pendingConvocations, 'réponse(s) attendue(s)'),
      tab: 'matchs',
      priority: 95,
    },
    {
      applies: upcomingEvents > 0,
      id: 'events',
      label: 'Agenda',
      detail: `${formatCount(upcomingEvents, 'événement')} à venir`,
      tab: 'matchs',
      priority: 70,
    },
    {
      applies: true,
      id: 'team-mgmt',
      label: 'Gestion',
      detail: 'Planning, présences, effectif',
      ...managing,
      priority: 50,
    },
  ];
  // `applies` is taken off here, so that it does not leak into the returned cards.
  return firstOf(cards.flatMap(({ applies, ...card }) => (applies ? [card] : [])));
}

/**
 * Eleven is the threshold for a full side: 11 confirmations make a line-up possible, 10 still ask
 * for a wider list, and 0 has a text of its own.
 */
function squadDetail(confirmed: number): string {
  if (confirmed >= 11) return `Composition possible (${confirmed} oui). Affinez titulaire / banc.`;
  if (confirmed > 0)
    return `Seulement ${formatCount(confirmed, 'confirmation')} — élargissez la liste ou ajustez le plan de jeu.`;
  return 'Peu de confirmations — préparez une compo type et des convocs de réserve.';
}

/**
 * Absences are tested first: with 3 absent and 15 confirmed the advice is still the one for a
 * reduced group. Up to two absences, 12 confirmations make the group large.
 */
function trainingDetail(absent: number, confirmed: number): string {
  if (absent > 2) return 'Groupe réduit : travail technique individuel et duels.';
  if (confirmed >= 12) return 'Effectif large : opposed game + transitions.';
  return 'Séance mixte : activation, jeu réduit, finition.';
}

/**
 * Returned alone when nothing is to come, so its priority is not compared with another one here.
 * The object is shared between calls and must not be changed by a caller.
 */
const PLAN_SESSION: CoachAiSuggestion = {
  id: 'plan-session',
  kind: 'training',
  title: 'Planifier une séance',
  detail: 'Aucun événement à venir — créez un entraînement ou une convocation.',
  priority: 90,
};

interface SuggestionInput {
  events: readonly TeamEvent[];
  membersCount: number;
}

/**
 * Everything but the squad's size is read from the next event alone. The result may be empty: a
 * meeting is neither a match nor a training, and with everybody's answer in and 11 members no
 * condition holds.
 */
export function buildCoachAiSuggestions({ events, membersCount }: SuggestionInput, at = now()): CoachAiSuggestion[] {
  const next = nextEvent(events, at);
  if (!next) return [PLAN_SESSION];
  const pending = getPendingInviteeUids(next).length;
  const confirmed = countRsvpYes(next);
  // Can be undefined, which is not the same as no free seat: the condition below then leaves the
  // car-pool suggestion out. With a known number it takes two seats or fewer and at least seven
  // invitees.
  const freeSeats = totalCarpoolAvailableSeats(next.carpool_slots);
  const suggestions: (CoachAiSuggestion & { applies: boolean })[] = [
    {
      applies: pending > 0,
      id: 'remind-rsvp',
      kind: 'logistics',
      title: 'Relancer les absents de réponse',
      detail: `${formatCount(pending, 'joueur')} à relancer pour « ${next.title} ».`,
      priority: 95,
    },
    {
      applies: isCoachMatchEvent(next),
      id: 'squad-select',
      kind: 'squad',
      title: 'Sélection d’effectif',
      detail: squadDetail(confirmed),
      priority: 88,
    },
    {
      applies: next.event_type === 'training',
      id: 'training-focus',
      kind: 'training',
      title: 'Focus séance suggéré',
      detail: trainingDetail(countAttendanceMark(next, 'absent'), confirmed),
      priority: 84,
    },
    {
      applies: freeSeats !== undefined && freeSeats <= 2 && next.invitee_uids.length > 6,
      id: 'carpool-gap',
      kind: 'logistics',
      title: 'Covoiturage tendu',
      detail: 'Peu de places libres — demandez des conducteurs avant le départ.',
      priority: 80,
    },
    {
      applies: membersCount >= 1 && membersCount <= 10,
      id: 'roster-thin',
      kind: 'squad',
      title: 'Effectif court',
      detail: `${formatCount(membersCount, 'joueur')} club — anticipez les absences.`,
      priority: 70,
    },
  ];
  // Sorting happens on the new array that `flatMap` makes, so the in-place sort touches nothing
  // that is shared.
  return firstOf(suggestions.flatMap(({ applies, ...suggestion }) => (applies ? [suggestion] : [])));
}
