/** What the player's hub makes of the records that it reads. */
import { clamp, round } from '@/core/numbers';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import {
  getNextMatchEvent,
  getNextTeamEvent,
  getNextTrainingEvent,
  getUpcomingTeamEvents,
  needsPlayerRsvpResponse,
  type PlayerDayPriority,
  resolvePlayerDayPriority,
} from '@/kits/player/day/playerDay';
import { concernsPerson } from '@/services/events/eventRules';

export const firstNameFromUser = (user?: Pick<User, 'display_name'>): string =>
  user?.display_name?.trim().split(/\s+/)[0] || 'Joueur';

export interface PlayerDay {
  nextMatch?: TeamEvent;
  nextTraining?: TeamEvent;
  nextEvent?: TeamEvent;
  dayPriority: PlayerDayPriority;
  /** The soonest first. */
  pendingConvocations: TeamEvent[];
}

/** Of what is still to come or under way. */
export function playerDayOf(events: readonly TeamEvent[], uid: string, at: number): PlayerDay {
  const own = getUpcomingTeamEvents(events, at).filter(event => concernsPerson(event, uid));
  return {
    nextMatch: getNextMatchEvent(own, at),
    nextTraining: getNextTrainingEvent(own, at),
    nextEvent: getNextTeamEvent(own, at),
    dayPriority: resolvePlayerDayPriority(own, at),
    pendingConvocations: own.filter(
      event => event.invitee_uids.includes(uid) && needsPlayerRsvpResponse(event.rsvps[uid]),
    ),
  };
}

/** Check-ins are marked out of ten. What is above that can only be a percentage. */
export function formPercentOf(wellnessScore?: number): number | undefined {
  if (wellnessScore === undefined) return undefined;
  return round(clamp(wellnessScore <= 10 ? 10 * wellnessScore : wellnessScore, 0, 100));
}
