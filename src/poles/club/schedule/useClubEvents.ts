import { createReadings } from '@/core/readings';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useReading } from '@/core/useReading';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { eventLists } from '@/services/events/eventLists';
import { MATCH_EVENT_TYPES, TRAINING_EVENT_TYPES } from '@/services/events/eventRules';

const MOST_EVENTS = 80;
const TYPES = { match: MATCH_EVENT_TYPES, training: TRAINING_EVENT_TYPES };

const events = createReadings<TeamEvent[]>();
const NONE: TeamEvent[] = [];

/**
 * The club's matches or trainings around today. Not taken from the workspace, where the trainings of a large club leave
 * no room for its matches.
 */
export function useClubEvents(kind: keyof typeof TYPES, { clubId, isRead, failed, error, refresh }: ClubWorkspace) {
  const reading = useReading(
    clubId ? events([clubId, kind], () => eventLists.listAroundToday(clubId, MOST_EVENTS, TYPES[kind])) : undefined,
  );
  return {
    events: reading.value ?? NONE,
    /** For `List`. Without a club there is nothing to wait for, once that is known. */
    source: {
      loading: clubId ? reading.value === undefined && reading.error === undefined : !isRead && !failed,
      error: reading.error ?? (clubId ? undefined : error),
      refresh: () => Promise.all([reading.refresh(), refresh()]),
    },
  };
}
