/**
 * Events for one pane of the club. They aren't taken from the workspace, where the trainings of a large club leave no
 * room for its matches, but are read again whenever the workspace learns of a change.
 */
import { createReadings } from '@/core/readings';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useReading } from '@/core/useReading';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { eventLists } from '@/services/events/eventLists';
import { MATCH_EVENT_TYPES, TRAINING_EVENT_TYPES } from '@/services/events/eventRules';

const MOST_EVENTS = 80;
const TYPES = { match: MATCH_EVENT_TYPES, training: TRAINING_EVENT_TYPES };

const readings = createReadings<TeamEvent[]>();
const NONE: TeamEvent[] = [];

/** A pane that waits behind another must not miss what is created meanwhile. */
export const revisionOf = (events: readonly TeamEvent[]): string =>
  `${events.length} ${Math.max(0, ...events.map(({ updated_at }) => updated_at.getTime()))}`;

function useEvents(name: string, read: (clubId: string) => Promise<TeamEvent[]>, workspace: ClubWorkspace) {
  const { clubId, isRead, failed, error, refresh } = workspace;
  const reading = useReading(
    clubId ? readings([clubId, name], () => read(clubId)) : undefined,
    revisionOf(workspace.events),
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

/** Those that were called off stay until their day has passed. */
const MARKED = { withCalledOff: true };

/** The club's matches or trainings around today. */
export const useClubEvents = (kind: keyof typeof TYPES, workspace: ClubWorkspace) =>
  useEvents(kind, clubId => eventLists.listAroundToday(clubId, MOST_EVENTS, TYPES[kind], MARKED), workspace);
