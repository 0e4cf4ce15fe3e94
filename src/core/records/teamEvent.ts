/** A document of `team_events`: a date of a team, with its answers and all that is prepared for it. */
import { type CarpoolMessage, type CarpoolSlot, mapCarpoolMessages, mapCarpoolSlots } from './eventCarpool';
import {
  type LiveAction,
  type MatchLiveState,
  mapLineup,
  mapLiveActions,
  mapMatchLiveState,
  mapPlayerMatchStats,
  type PlayerMatchStatLine,
  type TeamEventLineup,
} from './eventMatch';
import {
  anyOf,
  isMap,
  mapOf,
  numericOnly,
  oneOf,
  optionalDate,
  optionalListOf,
  optionalMapOf,
  optionalText,
  optionalTextList,
  type Stored,
  strictFlag,
  textList,
  textOnly,
  toDate,
  toText,
} from './read';
import { type SeasonStats, seasonStatsOf } from './userProfile';

export type TeamEventType = 'training' | 'detection' | 'meeting' | 'friendly' | 'tournament' | 'competition' | 'other';
export const MATCH_EVENT_TYPES: readonly TeamEventType[] = ['friendly', 'competition', 'tournament'];

const MATCH_SIDES = ['home', 'away'] as const;
export type MatchSide = (typeof MATCH_SIDES)[number];

const RSVP_ANSWERS = ['pending', 'yes', 'no', 'maybe', 'late_under_10', 'late_over_10', 'late_unknown'] as const;
export type RsvpAnswer = (typeof RSVP_ANSWERS)[number];

const ATTENDANCE_MARKS = ['present', 'late', 'excused', 'absent'] as const;
export type AttendanceMark = (typeof ATTENDANCE_MARKS)[number];

export type EventTaskKind = 'carpool' | 'equipment' | 'snacks' | 'other';

export interface EventTask {
  id: string;
  kind: EventTaskKind;
  label: string;
  /** For the carpool task, its drivers. */
  assignee_uids: string[];
  done: boolean;
}

export interface SessionPlan {
  focus?: string;
  notes?: string;
  duration_min?: number;
  objective_ids?: string[];
}

export interface TeamEvent {
  id: string;
  title: string;
  description?: string;
  event_type: TeamEventType;
  organizer_uid: string;
  organizer_name: string;
  /** Who organized it before leaving the club. */
  former_organizer_uid?: string;
  club_id?: string;
  club_name?: string;
  team_id?: string;
  tournament_id?: string;
  friendly_match_id?: string;
  competition_fixture_id?: string;
  starts_at: Date;
  ends_at?: Date;
  city: string;
  location_label?: string;
  /** Of a match, as its convocation names it; the score's keeper may have another name for it. */
  opponent_name?: string;
  match_side?: MatchSide;
  /** When the team meets, before the kick-off. */
  meeting_at?: Date;
  invitee_uids: string[];
  /** By user id; whoever has no entry has yet to answer. */
  rsvps: Record<string, RsvpAnswer>;
  /** The reason given with an answer, by user id, and a parent's pickup note under `{uid}__pickup`. */
  rsvp_notes: Record<string, string>;
  attendance_marks: Record<string, AttendanceMark>;
  /** The capacity of a detection day. */
  max_participants?: number;
  categories: string[];
  reminder_hours_before?: number;
  last_reminder_at?: Date;
  auto_reminder_sent_at?: Date;
  lineup?: TeamEventLineup;
  public_watch_url?: string;
  live_state?: MatchLiveState;
  live_actions?: LiveAction[];
  /** How many of the live actions, counted from the first, are already on the match sheet. */
  imported_actions_count?: number;
  player_match_stats?: Record<string, PlayerMatchStatLine>;
  stats_applied_at?: Date;
  /** What the season totals of each player hold of this match. */
  applied_stats?: Record<string, SeasonStats>;
  match_report_finalized_at?: Date;
  /** When it was called off. People see it as "Annulé" until its day has passed. */
  cancelled_at?: Date;
  cancellation_reason?: string;
  event_tasks?: EventTask[];
  session_plan?: SessionPlan;
  carpool_slots?: CarpoolSlot[];
  carpool_messages?: CarpoolMessage[];
  created_at: Date;
  updated_at: Date;
}

const mapEventTasks = (value: unknown): EventTask[] | undefined =>
  optionalListOf(value, task => ({
    id: toText(task.id),
    kind: anyOf<EventTaskKind>(task.kind) ?? 'other',
    label: toText(task.label),
    assignee_uids: textList(task.assignee_uids),
    done: strictFlag(task.done),
  }));

function mapSessionPlan(plan: unknown): SessionPlan | undefined {
  if (!isMap(plan)) return undefined;
  return {
    focus: optionalText(plan.focus),
    notes: optionalText(plan.notes),
    duration_min: numericOnly(plan.duration_min),
    objective_ids: optionalTextList(plan.objective_ids),
  };
}

/**
 * The first field that is present wins, so an emptied address doesn't fall back to an older field.
 */
function watchUrlOf(data: Stored): string | undefined {
  const url = textOnly(data.public_watch_url ?? data.stream_url ?? data.visio_url ?? data.watch_url);
  return url?.startsWith('https://') ? url : undefined;
}

export const teamEventFromFirestore = (id: string, data: Stored): TeamEvent => ({
  id,
  title: toText(data.title),
  description: textOnly(data.description),
  event_type: anyOf<TeamEventType>(data.event_type) ?? 'other',
  organizer_uid: toText(data.organizer_uid),
  organizer_name: toText(data.organizer_name),
  former_organizer_uid: textOnly(data.former_organizer_uid),
  club_id: textOnly(data.club_id),
  club_name: textOnly(data.club_name),
  team_id: optionalText(data.team_id),
  tournament_id: textOnly(data.tournament_id),
  friendly_match_id: textOnly(data.friendly_match_id),
  competition_fixture_id: textOnly(data.competition_fixture_id),
  starts_at: toDate(data.starts_at),
  ends_at: optionalDate(data.ends_at),
  city: toText(data.city),
  location_label: textOnly(data.location_label),
  opponent_name: optionalText(data.opponent_name),
  match_side: oneOf(data.match_side, MATCH_SIDES),
  meeting_at: optionalDate(data.meeting_at),
  invitee_uids: textList(data.invitee_uids),
  rsvps: mapOf(data.rsvps, answer => oneOf(answer, RSVP_ANSWERS)),
  rsvp_notes: mapOf(data.rsvp_notes, textOnly),
  attendance_marks: mapOf(data.attendance_marks, mark => oneOf(mark, ATTENDANCE_MARKS)),
  max_participants: numericOnly(data.max_participants),
  categories: textList(data.categories),
  reminder_hours_before: numericOnly(data.reminder_hours_before),
  last_reminder_at: optionalDate(data.last_reminder_at),
  auto_reminder_sent_at: optionalDate(data.auto_reminder_sent_at),
  lineup: mapLineup(data.lineup),
  public_watch_url: watchUrlOf(data),
  live_state: mapMatchLiveState(data.live_state),
  live_actions: mapLiveActions(data.live_actions),
  imported_actions_count: numericOnly(data.imported_actions_count),
  player_match_stats: mapPlayerMatchStats(data.player_match_stats),
  stats_applied_at: optionalDate(data.stats_applied_at),
  applied_stats: optionalMapOf(data.applied_stats, seasonStatsOf),
  match_report_finalized_at: optionalDate(data.match_report_finalized_at),
  cancelled_at: optionalDate(data.cancelled_at),
  cancellation_reason: optionalText(data.cancellation_reason),
  event_tasks: mapEventTasks(data.event_tasks),
  session_plan: mapSessionPlan(data.session_plan),
  carpool_slots: mapCarpoolSlots(data.carpool_slots),
  carpool_messages: mapCarpoolMessages(data.carpool_messages),
  created_at: toDate(data.created_at),
  updated_at: toDate(data.updated_at),
});
