/**
 * The journal entry that a team event gives a player, and the journal's summary of the last weeks.
 */
import { round } from '@/core/numbers';
import { endOf, minutesSinceStart, TRAINING_MINUTES } from '@/core/records/eventLength';
import type { PerformanceTag, PlayerActivity } from '@/core/records/playerActivity';
import { MATCH_EVENT_TYPES, type TeamEvent } from '@/core/records/teamEvent';
import { addDays, dayKey, now } from '@/core/time';

/** What the server and other people add to an entry is no part of its draft. */
export type PlayerActivityDraft = Omit<
  PlayerActivity,
  'id' | 'source' | 'created_at' | 'reactions' | 'analyzed_at' | `analysis_${string}`
> &
  Partial<Pick<PlayerActivity, 'source'>>;

/** The staff saw who was there, so their mark wins over what was planned or promised before. */
export function playerPlayedInTeamEvent(event: TeamEvent, uid: string, at = now()): boolean {
  const mark = event.attendance_marks[uid];
  if (mark) return mark === 'present' || mark === 'late';
  const isOver = event.match_report_finalized_at || event.live_state?.status === 'finished' || endOf(event) < at;
  if (isOver && event.lineup?.slots.some(slot => slot.uid === uid)) return true;
  return event.rsvps[uid] === 'yes' && event.starts_at <= at && ['friendly', 'training'].includes(event.event_type);
}

export function teamEventDurationMin(event: TeamEvent): number {
  const minutes = event.ends_at ? round(minutesSinceStart(event, event.ends_at)) : 0;
  return minutes > 0 ? minutes : TRAINING_MINUTES;
}

export function buildActivityFromTeamEvent(event: TeamEvent, uid: string, at = now()): PlayerActivityDraft | undefined {
  if (event.cancelled_at || !playerPlayedInTeamEvent(event, uid, at)) return undefined;
  const line = event.player_match_stats?.[uid];
  return {
    player_uid: uid,
    type: MATCH_EVENT_TYPES.includes(event.event_type) ? 'match' : 'training',
    date: event.starts_at,
    duration_min: line?.minutes_played ?? teamEventDurationMin(event),
    goals: line?.goals,
    assists: line?.assists,
    rating_self: line?.rating,
    notes: event.title.trim() || undefined,
    source: 'team_event',
    team_event_id: event.id,
  };
}

type Dated = Pick<PlayerActivity, 'type' | 'date'>;
type Entry = Dated & Pick<PlayerActivityDraft, 'source' | 'rating_pulse'>;

/**
 * The club's sheet and the player's own log tell of the same match: the event's entry takes one log of its day, which
 * gives it the rating that only the player knows. Trainings are left apart, since players also train on their own.
 */
export const awaitsLog = (entry: Entry, { type, date }: Dated): boolean =>
  entry.source === 'team_event' &&
  entry.rating_pulse === undefined &&
  entry.type === 'match' &&
  type === 'match' &&
  dayKey(entry.date) === dayKey(date);

export function aggregatePerformanceTags(
  activities: readonly Pick<PlayerActivity, 'date' | 'performance_tags'>[],
  days = 30,
  at = now(),
): Record<PerformanceTag, number> {
  const since = addDays(at, -days);
  const tags = activities.filter(({ date }) => date >= since).flatMap(({ performance_tags = [] }) => performance_tags);
  const count = (wanted: PerformanceTag) => tags.filter(tag => tag === wanted).length;
  return {
    passes: count('passes'),
    shots: count('shots'),
    dribbles: count('dribbles'),
    defensive_actions: count('defensive_actions'),
  };
}
