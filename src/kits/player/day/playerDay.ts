/** What a player's day is about, and how their answers to convocations are worded. */

import type { Membership } from '@/core/records/membership';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { now } from '@/core/time';
import { formatDate } from '@/i18n/format';
import type { Translate } from '@/i18n/translate';
import { isRunning, nextEvents } from '@/services/events/comingEvents';
import { isCoachMatchEvent, isCoachTrainingEvent, isComingRsvp, userRsvp } from '@/services/events/eventRules';

/**
 * Checking the kind is enough for TypeScript to know whether there is an event: only 'calm' comes
 * without one.
 */
export type PlayerDayPriority =
  { kind: 'live' | 'match' | 'training' | 'other'; event: TeamEvent } | { kind: 'calm'; event?: undefined };
export type PlayerDayKind = PlayerDayPriority['kind'];

type Events = readonly TeamEvent[];

/**
 * Used in parameter defaults, which run at each call, so the time is never frozen when the module
 * loads.
 */
const currentTime = () => now().getTime();

/** Those still to start and those under way, the earliest first. */
export const getUpcomingTeamEvents = (events: Events, at = currentTime()): TeamEvent[] =>
  nextEvents(events, new Date(at));

/**
 * An undefined moment passes through and takes the default of getUpcomingTeamEvents.
 */
export const getNextTeamEvent = (events: Events, at?: number): TeamEvent | undefined =>
  getUpcomingTeamEvents(events, at)[0];

/**
 * A match under way counts as next, because the upcoming list still holds it.
 */
export const getNextMatchEvent = (events: Events, at?: number): TeamEvent | undefined =>
  getUpcomingTeamEvents(events, at).find(isCoachMatchEvent);

export const getNextTrainingEvent = (events: Events, at?: number): TeamEvent | undefined =>
  getUpcomingTeamEvents(events, at).find(isCoachTrainingEvent);

/**
 * What is under way goes before everything else; after that only the earliest event counts. With a
 * training in an hour and a match tomorrow the day is 'training', not 'match'. Both steps use the
 * same moment, so an event can't slip between them.
 */
export function resolvePlayerDayPriority(events: Events, at = currentTime()): PlayerDayPriority {
  // If several are under way, the first in the given list wins, not the earliest to start.
  const live = events.find(event => isRunning(event, new Date(at)));
  if (live) return { kind: 'live', event: live };
  const event = getNextTeamEvent(events, at);
  if (!event) return { kind: 'calm' };
  if (isCoachMatchEvent(event)) return { kind: 'match', event };
  return { kind: isCoachTrainingEvent(event) ? 'training' : 'other', event };
}

const KICKERS: Record<PlayerDayKind, string> = {
  live: 'En direct',
  match: 'Match day',
  training: 'Séance',
  other: 'Convocation',
  calm: 'Agenda',
};
export const playerDayPriorityKicker = (kind: PlayerDayKind): string => KICKERS[kind];

/**
 * A 'maybe' counts as an answer; only a missing or pending one still needs a response.
 */
export const needsPlayerRsvpResponse = (answer?: RsvpAnswer): boolean => !answer || answer === 'pending';

/** Anybody may answer a detection day. */
export const playerCanShowRsvp = (event: TeamEvent, uid: string): boolean =>
  event.invitee_uids.includes(uid) || Boolean(event.rsvps[uid]) || event.event_type === 'detection';

export const resolvePlayerEventRsvp = userRsvp;

/**
 * The coming answers are tested first, as there are several of them: 'late_unknown' gets the same
 * text as a plain yes. Whatever is neither coming, 'no' nor 'maybe' ends at the neutral
 * 'answer.stored'.
 */
export function playerRsvpSuccessCopy(t: Translate, answer: RsvpAnswer): string {
  if (isComingRsvp(answer)) return t('answer.comingStored');
  if (answer === 'no') return t('answer.absenceStored');
  return t(answer === 'maybe' ? 'answer.maybeStored' : 'answer.stored');
}

/** sam. 14 mars, 15:00 */
export const formatPlayerEventWhen = (date: Date): string => formatDate(date, 'weekdayTime');

/** An overbooked car takes no seat from the others. Undefined while nobody offers a car. */
export function countRemainingCarpoolSeats({ carpool_slots = [] }: Pick<TeamEvent, 'carpool_slots'>) {
  // Undefined is not the same as 0, which means that cars are offered but full.
  if (carpool_slots.length === 0) return undefined;
  // The floor of 0 applies to each car before adding. Two seats with 3 taken and four seats with 1
  // taken give 0 + 3 = 3; subtracting the totals would give 2. A car without a seat count offers
  // none.
  return carpool_slots.reduce((free, { seats = 0, passengers = [] }) => {
    const taken = passengers.filter(({ status }) => status !== 'cancelled' && status !== 'rejected').length;
    return free + Math.max(0, seats - taken);
  }, 0);
}

/**
 * A pending membership already counts as having a club; a missing one, or one with another status,
 * does not.
 */
export const isAmateurPlayerWithoutClub = (_user?: User, membership?: Pick<Membership, 'status'>): boolean =>
  membership?.status !== 'active' && membership?.status !== 'pending';
