/** No screen uses this yet. */
import { useReading } from '@/core/useReading';
import { teamEventsReading } from '@/services/dashboard/teamEventsReading';
import { listCoachCalendarUpcoming } from '../coachCalendar';
import { type TeamRowFacts, useCoachTeamRow } from './useCoachTeamRow';

export interface CoachTeamChrome extends TeamRowFacts {
  /** How many of the next events wait for the coach's own answer. */
  pendingNotifs: number;
}

export function useCoachTeamChrome(): CoachTeamChrome {
  const row = useCoachTeamRow();
  const uid = row.profile?.uid;
  const clubId = row.profile?.profile.club_id;
  const { value: events = [] } = useReading(uid && clubId ? teamEventsReading(uid, clubId) : undefined);
  const waiting = listCoachCalendarUpcoming(events).filter(event => uid && event.rsvps[uid] === 'pending');
  return { ...row, pendingNotifs: waiting.length };
}
