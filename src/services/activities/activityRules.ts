/**
 * The journal entry that a team event gives a player, and the journal's summary of the last weeks.
 */
import { round } from '@/core/numbers';
import { MATCH_MINUTES, minutesSinceStart, TRAINING_MINUTES } from '@/core/records/eventLength';
import type { PerformanceTag, PlayerActivity } from '@/core/records/playerActivity';
import type { TeamEvent } from '@/core/records/teamEvent';
import { addDays, now } from '@/core/time';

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
  const minutes = minutesSinceStart(event, at);
  const isOver = event.match_report_finalized_at || event.live_state?.status === 'finished' || minutes > MATCH_MINUTES;
  if (isOver && event.lineup?.slots.some(slot => slot.uid === uid)) return true;
  return event.rsvps[uid] === 'yes' && minutes >= 0 && ['friendly', 'training'].includes(event.event_type);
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
    type: 'match',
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
