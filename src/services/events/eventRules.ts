/** What can be told from a team event alone: who comes, what kind of event it is, and how its match stands. */
import { clamp } from '@/core/numbers';
import { MATCH_MINUTES, minutesSinceStart } from '@/core/records/eventLength';
import type { LiveAction, MatchLiveState, MatchLiveStatus, PlayerMatchStatLine } from '@/core/records/eventMatch';
import { NO_OPPONENT, storedOpponentOf } from '@/core/records/matchFacts';
import {
  type AttendanceMark,
  MATCH_EVENT_TYPES,
  type RsvpAnswer,
  type TeamEvent,
  type TeamEventType,
} from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { isCalledOff, isRunning, phaseOf } from './comingEvents';

/** The lateness that a player or a parent announces. */
export type LateIntent = 'under_10' | 'over_10' | 'unknown';
export type CoachEventHubKind = 'match' | 'training' | 'detection' | 'meeting' | 'fallback';
export type EventSessionStatus = 'scheduled' | 'in_progress' | 'finished';

export const LATE_INTENT_TO_RSVP: Record<LateIntent, RsvpAnswer> = {
  under_10: 'late_under_10',
  over_10: 'late_over_10',
  unknown: 'late_unknown',
};

type Answered = Pick<TeamEvent, 'rsvps'>;
type Convoked = Pick<TeamEvent, 'rsvps' | 'invitee_uids'>;

export const isLateRsvp = (answer: RsvpAnswer): boolean => Object.values(LATE_INTENT_TO_RSVP).includes(answer);
export const isComingRsvp = (answer: RsvpAnswer): boolean => answer === 'yes' || isLateRsvp(answer);

export const userRsvp = (event: Answered, uid: string): RsvpAnswer => event.rsvps[uid] ?? 'pending';

/** A club's list also has its other teams' dates. A detection day is open to all, so it counts once the person answers. */
export const concernsPerson = (
  { organizer_uid, invitee_uids, rsvps }: Pick<TeamEvent, 'organizer_uid' | 'invitee_uids' | 'rsvps'>,
  uid: string,
): boolean => organizer_uid === uid || invitee_uids.includes(uid) || Boolean(rsvps[uid]);

/** Of these events, those that wait for the person's answer and those that they organize or may come to, even late. */
export function convocationsOf(events: readonly TeamEvent[], uid: string) {
  const mayCome = (answer: RsvpAnswer) => answer === 'maybe' || isComingRsvp(answer);
  return {
    pendingConvocations: events.filter(event => event.invitee_uids.includes(uid) && userRsvp(event, uid) === 'pending'),
    myUpcomingEvents: events.filter(event => event.organizer_uid === uid || mayCome(userRsvp(event, uid))),
  };
}

/** The key of a parent's late-pickup note, beside the player's own note. */
export const pickupNoteKey = (playerUid: string): string => `${playerUid}__pickup`;

const inviteesWhoSaid = (answer: RsvpAnswer) => (event: Convoked) =>
  event.invitee_uids.filter(uid => userRsvp(event, uid) === answer);

export const getPendingInviteeUids = inviteesWhoSaid('pending');
/** Without those who will be late. */
export const getPresentInviteeUids = inviteesWhoSaid('yes');

/** Everybody who comes, late or not, invited or not. */
export const countRsvpYes = (event: Answered): number => Object.values(event.rsvps).filter(isComingRsvp).length;

export const countAttendanceMark = (
  event: Partial<Pick<TeamEvent, 'attendance_marks'>>,
  mark: AttendanceMark,
): number => Object.values(event.attendance_marks ?? {}).filter(given => given === mark).length;

/**
 * Everybody who comes, even late, takes a place of a detection day, and keeps it as long as they
 * are coming.
 */
export function hasPlaceFor(event: TeamEvent, uid: string): boolean {
  if (event.event_type !== 'detection' || !event.max_participants) return true;
  return isComingRsvp(userRsvp(event, uid)) || countRsvpYes(event) < event.max_participants;
}

const typeAmong =
  (...types: TeamEventType[]) =>
  (event: Pick<TeamEvent, 'event_type'>): boolean =>
    types.includes(event.event_type);

export { MATCH_EVENT_TYPES };
export const TRAINING_EVENT_TYPES: readonly TeamEventType[] = ['training', 'other'];

export const isCoachMatchEvent = typeAmong(...MATCH_EVENT_TYPES);
export const isCoachTrainingEvent = typeAmong(...TRAINING_EVENT_TYPES);
export const isCoachDetectionEvent = typeAmong('detection');
export const isCoachMeetingEvent = typeAmong('meeting');
export const isMatchHubEligible = typeAmong('friendly', 'training', 'tournament', 'detection');

export const isCoachPlanningRelevant = (event: Pick<TeamEvent, 'event_type'>): boolean =>
  coachEventHubKind(event) !== 'fallback';

/** An event of the type "other" runs like a training, but opens the hub of a meeting. */
export function coachEventHubKind(event: Pick<TeamEvent, 'event_type'>): CoachEventHubKind {
  if (isCoachMatchEvent(event)) return 'match';
  const type = event.event_type;
  if (type === 'training' || type === 'detection') return type;
  return type === 'meeting' || type === 'other' ? 'meeting' : 'fallback';
}

export function isCoachEventHubReady(event: TeamEvent): boolean {
  if (!event.title.trim() || Number.isNaN(event.starts_at.getTime())) return false;
  const hasInvitees = event.invitee_uids.length > 0;
  switch (coachEventHubKind(event)) {
    case 'training':
      return hasInvitees || Boolean(event.team_id);
    case 'detection':
      return (event.max_participants ?? 0) > 0 && event.categories.length > 0;
    case 'match':
      return hasInvitees || Boolean(event.friendly_match_id || event.competition_fixture_id || event.tournament_id);
    case 'meeting':
      return hasInvitees;
    case 'fallback':
      return false;
  }
}

/** Half-time can't be inferred from the clock; only the staff can set it. What was called off never begins. */
export function inferMatchStatus(event: TeamEvent, at = now()): MatchLiveStatus {
  const phase = phaseOf(event, at);
  if (phase === 'ahead' || isCalledOff(event)) return 'scheduled';
  if (phase === 'over') return 'finished';
  return event.live_state?.status === 'halftime' ? 'halftime' : 'live';
}

const SESSION_STATUS = { ahead: 'scheduled', running: 'in_progress', over: 'finished' } as const;

export const resolveEventSessionStatus = (event: TeamEvent, at = now()): EventSessionStatus =>
  isCalledOff(event) ? 'scheduled' : SESSION_STATUS[phaseOf(event, at)];

export const countGoalsFromActions = (actions: readonly LiveAction[] = []): number =>
  actions.filter(({ type }) => type === 'goal').length;

export const estimateLiveMinute = (event: TeamEvent, at = now()): number =>
  event.live_state?.minute ?? clamp(Math.floor(minutesSinceStart(event, at)), 0, MATCH_MINUTES);

/** The state as a scoreboard shows it. Live actions are those of the event's own players, so they count for "home". */
export function resolveLiveState(event: TeamEvent, at = now()): MatchLiveState {
  const stored = event.live_state;
  const goals = countGoalsFromActions(event.live_actions);
  const labels = {
    home_label: stored?.home_label ?? event.club_name ?? event.organizer_name ?? 'Domicile',
    opponent_name: storedOpponentOf(event) ?? NO_OPPONENT,
  };
  const status = inferMatchStatus(event, at);
  if (stored) return { ...stored, ...labels, status, home_score: Math.max(stored.home_score, goals) };
  const minute = status === 'live' ? estimateLiveMinute(event, at) : undefined;
  return { status, minute, home_score: goals, away_score: 0, ...labels };
}

/** For every type of event. */
export const isInMatchWindow = isRunning;

export const formatScoreLine = (state: Pick<MatchLiveState, 'home_score' | 'away_score'>): string =>
  `${state.home_score} à ${state.away_score}`;

export const getMyMatchStat = (event: TeamEvent, uid: string): PlayerMatchStatLine | undefined =>
  event.player_match_stats?.[uid];
