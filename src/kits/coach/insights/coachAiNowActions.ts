/** What a coach should do next, told from the club's records alone. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { getPendingInviteeUids, isCoachMatchEvent } from '@/services/events/eventRules';

export interface CoachAiInput {
  events: readonly TeamEvent[];
  members: readonly { uid: string }[];
  hasClub: boolean;
}

export interface CoachAiNowAction {
  /** Unique within one result. */
  id: string;
  title: string;
  detail: string;
  /** The highest comes first. */
  priority: number;
}

const MOST_ACTIONS = 5;

const JOIN_CLUB: CoachAiNowAction = {
  id: 'join-club',
  title: 'Configurer le club',
  detail: 'Sans club, l’assistant ne peut pas analyser votre effectif.',
  priority: 100,
};

/** A sheet holds at least one player's line. */
export const hasMatchSheet = ({ player_match_stats }: TeamEvent): boolean =>
  Object.keys(player_match_stats ?? {}).length > 0;

export function buildCoachAiNowActions({ events, members, hasClub }: CoachAiInput, time = now()): CoachAiNowAction[] {
  if (!hasClub) return [JOIN_CLUB];
  const actions: CoachAiNowAction[] = [];
  if (members.length === 0)
    actions.push({
      id: 'invite-roster',
      title: 'Constituer l’effectif',
      detail: 'Invitez vos joueurs pour débloquer convocations et analyses.',
      priority: 98,
    });

  const unreported = events.filter(
    event => isCoachMatchEvent(event) && event.starts_at < time && !hasMatchSheet(event),
  );
  const [first] = unreported;
  if (first)
    actions.push({
      id: 'add-match-sheets',
      title: 'Compléter les feuilles de match',
      detail: `${unreported.length} match${unreported.length > 1 ? 's' : ''} sans stats — « ${first.title} » en attente.`,
      priority: 92,
    });

  const [next] = events
    .filter(({ starts_at }) => starts_at > time)
    .sort((a, b) => a.starts_at.getTime() - b.starts_at.getTime());
  const pending = next ? getPendingInviteeUids(next).length : 0;
  if (next && pending > 0)
    actions.push({
      id: 'remind-rsvp',
      title: 'Relancer les convocations',
      detail: `${pending} joueur(s) n’ont pas répondu à « ${next.title} ».`,
      priority: 95,
    });
  return actions.sort((a, b) => b.priority - a.priority).slice(0, MOST_ACTIONS);
}
