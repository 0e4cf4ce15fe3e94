/** The club's day, from the records of its workspace. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { addDays, now, startOfDay } from '@/core/time';
import { formatCount } from '@/i18n/format';
import type { ClubHomePriority, ClubHomeTeamCard } from '@/kits/club/home/homeModels';
import type { ClubTeamRow } from '@/kits/club/workspace/clubAggregations';
import { byStart, nextEvents } from '@/services/events/comingEvents';
import { getPendingInviteeUids, isCoachMatchEvent, isCoachTrainingEvent } from '@/services/events/eventRules';
import { opponentOf, teamLabelOf } from '../schedule/eventCardRules';
import { buildClubTeamCardMeta } from '../teams/clubTeamCards';

/**
 * Counts answers, not people: someone who owes an answer for two events adds two.
 */
export interface ClubPresenceSummary {
  pendingCount: number;
  /**
   * Left out when nothing is missing or the first event's title is blank; useClubHome then shows a
   * hint of its own.
   */
  eventLabel?: string;
  /** The pane that holds the first event with missing answers. */
  nav: 'matches' | 'trainings' | 'calendar';
}

/**
 * Takes an hour from 0 to 23. The limits belong to the later greeting: 12 is already afternoon and
 * 18 already evening.
 */
export function greetingForHour(hour: number): string {
  if (hour < 12) return 'Bonjour';
  return hour < 18 ? 'Bon après-midi' : 'Bonsoir';
}

/** 12 joueurs · 1 coach · 0 équipe */
export const formatClubHomeMetaLine = (players: number, coaches: number, teams: number): string =>
  [formatCount(players, 'joueur'), formatCount(coaches, 'coach'), formatCount(teams, 'équipe')].join(' · ');

/** The soonest first. */
export const upcomingClubEvents = (events: readonly TeamEvent[], matches: (event: TeamEvent) => boolean): TeamEvent[] =>
  nextEvents(events.filter(matches));

/**
 * An event of today may also be in events; the rules below don't need the lists to be disjoint.
 */
interface Day {
  todayMatches: readonly TeamEvent[];
  todayTrainings: readonly TeamEvent[];
  events: readonly TeamEvent[];
}

/** The next one or, after the last of the season, the latest of today. */
function candidateOf(
  today: readonly TeamEvent[],
  events: readonly TeamEvent[],
  matches: (event: TeamEvent) => boolean,
) {
  // Joining the lists can bring an event in twice, which does no harm because only the first
  // result is read.
  const [next] = upcomingClubEvents([...today, ...events], matches);
  // Sorts a copy, since sort works in place and the list belongs to the caller. This fallback
  // doesn't apply the filter, so today must already hold one kind of event. An empty list gives
  // undefined.
  return next ?? [...today].sort(byStart).at(-1);
}

export function resolveClubHomePriority({ todayMatches, todayTrainings, events }: Day): ClubHomePriority {
  const match = candidateOf(todayMatches, events, isCoachMatchEvent);
  const training = candidateOf(todayTrainings, events, isCoachTrainingEvent);
  // Equal starts go to the match, hence <= and not <.
  if (match && (!training || match.starts_at <= training.starts_at)) return { kind: 'match', event: match };
  return training ? { kind: 'training', event: training } : { kind: 'calm' };
}

/** Midnight after the eighth day from today. */
const endOfNextWeek = (): Date => startOfDay(addDays(now(), 9));

/**
 * The match test runs first, so it decides for an event that would pass both. Other kinds, such as
 * meetings, are found in the calendar.
 */
const navOf = (event: TeamEvent): ClubPresenceSummary['nav'] => {
  if (isCoachMatchEvent(event)) return 'matches';
  return isCoachTrainingEvent(event) ? 'trainings' : 'calendar';
};

/** The answers that are missing for the coming days. */
export function resolveClubPresenceAlert(events: readonly TeamEvent[]): ClubPresenceSummary {
  // Taken once, so that all events are held against the same limit. On the 14th it is 0:00 on the
  // 23rd, and an event starting exactly then is out.
  const horizon = endOfNextWeek();
  const unanswered = upcomingClubEvents(
    events,
    event => event.starts_at < horizon && getPendingInviteeUids(event).length > 0,
  );
  // The list is ordered by start, so its first entry is the soonest event with a missing answer;
  // it supplies both label and pane.
  const [lead] = unanswered;
  if (!lead) return { pendingCount: 0, nav: 'calendar' };
  return {
    pendingCount: unanswered.reduce((total, event) => total + getPendingInviteeUids(event).length, 0),
    eventLabel: lead.title.trim() || undefined,
    nav: navOf(lead),
  };
}

/**
 * A calm priority carries no event, so its kind is tested before the event is read.
 */
export const resolvePriorityTeamLabel = (
  priority: ClubHomePriority,
  teamRows: readonly ClubTeamRow[],
): string | undefined => (priority.kind === 'calm' ? undefined : teamLabelOf(priority.event, teamRows));

/** Where it takes place or, for a match, against whom. */
export function resolvePriorityLocationLabel(priority: ClubHomePriority): string | undefined {
  if (priority.kind === 'calm') return undefined;
  const place = priority.event.location_label?.trim();
  // A training ends here, with its place or nothing. A match without a place goes on to its
  // opponent.
  if (place || priority.kind === 'training') return place || undefined;
  const opponent = opponentOf(priority.event);
  return opponent && `vs ${opponent}`;
}

export const buildClubHomeTeamCards = (
  rows: readonly ClubTeamRow[],
  onOpenTeam: (teamId: string) => void,
): ClubHomeTeamCard[] =>
  rows.map(row => {
    // The title is taken out of the rest because the card carries it as name.
    const { title, ...meta } = buildClubTeamCardMeta(row);
    return { id: row.teamId, name: title, ...meta, onPress: () => onOpenTeam(row.teamId) };
  });
