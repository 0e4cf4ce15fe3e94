/** What a coach should do next, the most pressing first. */

import { hasAnyCoachRating } from '@/core/records/coachRatings';
import { now } from '@/core/time';
import { formatCount } from '@/i18n/format';
import { isOver } from '@/services/events/comingEvents';
import { getPendingInviteeUids, isCoachMatchEvent } from '@/services/events/eventRules';
import { type CoachAiInput, hasMatchSheet, nextEvent, plural } from './coachAiInput';
import { startersPlacedCount } from './coachPitchLineup';
import { buildCoachAiSuggestions } from './coachPriorities';

export interface CoachAiNowAction {
  /** Unique within one result. */
  id: string;
  title: string;
  detail: string;
  /** The highest comes first. */
  priority: number;
}

/**
 * Applied after sorting, so it is the lowest priorities that fall away.
 */
const MOST_ACTIONS = 5;
/** A pitch with fewer players is no line-up yet. */
export const FEWEST_PLACED = 7;

/**
 * Returned alone when there is no club, so it never competes with other actions.
 */
const JOIN_CLUB: CoachAiNowAction = {
  id: 'join-club',
  title: 'Configurer le club',
  detail: 'Sans club, l’assistant ne peut pas analyser votre effectif.',
  priority: 100,
};

/**
 * Each candidate is written out with its condition and filtered at the end. The texts are thus
 * built even for those that don't apply, which is why titles are read with `?.` from a possibly
 * absent match or event.
 */
function ownActions(input: CoachAiInput, at: Date): CoachAiNowAction[] {
  const { events, members, wellnessByUid = {}, evaluations = [], lineup } = input;
  const unreported = events.filter(event => isCoachMatchEvent(event) && isOver(event, at) && !hasMatchSheet(event));
  const next = nextEvent(events, at);
  const pending = next ? getPendingInviteeUids(next).length : 0;
  // Counts members without a wellness entry; with no map at all, that is everyone. The check-in
  // prompt needs more than three members and over 60 % silent: of ten members, seven are enough
  // and six are not.
  const silent = members.filter(({ uid }) => !wellnessByUid[uid]).length;
  // Notes made only of spaces don't count. One real note or one rating on any evaluation is enough
  // to hold back the prompt for notes.
  const hasNotes = evaluations.some(({ notes, ratings }) => notes?.trim() || hasAnyCoachRating(ratings));
  const actions: (CoachAiNowAction & { applies: boolean })[] = [
    {
      applies: members.length === 0,
      id: 'invite-roster',
      title: 'Constituer l’effectif',
      detail: 'Invitez vos joueurs pour débloquer convocations et analyses.',
      priority: 98,
    },
    {
      applies: unreported.length > 0,
      id: 'add-match-sheets',
      title: 'Compléter les feuilles de match',
      detail: `${unreported.length} match${plural(unreported.length)} sans stats — « ${unreported[0]?.title} » en attente.`,
      priority: 92,
    },
    {
      applies: pending > 0,
      id: 'remind-rsvp',
      title: 'Relancer les convocations',
      detail: `${formatCount(pending, 'joueur')} à relancer pour « ${next?.title} ».`,
      priority: 95,
    },
    {
      applies: lineup !== undefined && startersPlacedCount(lineup) < FEWEST_PLACED && members.length >= FEWEST_PLACED,
      id: 'complete-lineup',
      title: 'Finaliser la composition',
      detail: 'Moins de 7 titulaires placés — complétez le XI type.',
      priority: 88,
    },
    {
      applies: members.length > 3 && silent > members.length * 0.6,
      id: 'add-wellness',
      title: 'Encourager les check-ins forme',
      detail: `${formatCount(silent, 'joueur')} sans signalement récent.`,
      priority: 75,
    },
    {
      applies: !hasNotes && members.length > 0 && events.some(hasMatchSheet),
      id: 'add-player-notes',
      title: 'Ajouter des notes joueurs',
      detail: 'Vos observations enrichissent l’analyse individuelle.',
      priority: 70,
    },
  ];
  // Takes `applies` off again, so that the result holds nothing but the fields of an action.
  return actions.flatMap(({ applies, ...action }) => (applies ? [action] : []));
}

export function buildCoachAiNowActions(input: CoachAiInput, at = now()): CoachAiNowAction[] {
  if (!input.hasClub) return [JOIN_CLUB];
  const actions = ownActions(input, at);
  // Holds the ids of the actions that apply. A suggestion with one of these ids is dropped in
  // favour of the action here, which keeps the two sources from giving the same id twice.
  const listed = new Set(actions.map(({ id }) => id));
  const suggestions = buildCoachAiSuggestions({ events: input.events, membersCount: input.members.length }, at)
    .filter(({ id }) => !listed.has(id))
    .map(({ kind: _kind, ...action }) => action);
  // The sort is stable, so at equal priority an action from ownActions stays ahead of a
  // suggestion. A squad with no members and unanswered invitations gets 'invite-roster' (98)
  // before 'remind-rsvp' (95).
  return [...actions, ...suggestions].sort((a, b) => b.priority - a.priority).slice(0, MOST_ACTIONS);
}
