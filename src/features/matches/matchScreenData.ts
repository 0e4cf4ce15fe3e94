import { useMemo } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { now } from '@/core/time';
import { convocationsOf } from '@/services/events/eventRules';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';

export interface MatchScreenData {
  pendingConvocations: TeamEvent[];
  myUpcomingEvents: TeamEvent[];
  nextItem?: SeasonCalendarItem;
}

/**
 * What lies ahead of a user. The lists update with the records, not the clock, so no card vanishes
 * under a finger.
 */
export function useMatchScreenData(
  profile: User | undefined,
  events: readonly TeamEvent[],
  items: readonly SeasonCalendarItem[],
): MatchScreenData {
  return useMemo(() => {
    if (!profile) return { pendingConvocations: [], myUpcomingEvents: [] };
    const time = now();
    const isComing = ({ starts_at }: { starts_at: Date }) => starts_at > time;
    return { ...convocationsOf(events.filter(isComing), profile.uid), nextItem: items.find(isComing) };
  }, [profile, events, items]);
}
