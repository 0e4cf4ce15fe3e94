import { useReading } from '@/core/useReading';
import { NONE } from './none';
import { teamEventsReading } from './teamEventsReading';

/** The coming events of a person and their club; without a person, all those that the caller may see. */
export function useTeamEvents(uid?: string, clubId?: string) {
  const { value: events = NONE, ...state } = useReading(teamEventsReading(uid, clubId));
  return { events, ...state };
}
