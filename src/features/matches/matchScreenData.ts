import { useMemo } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { nextEvents } from '@/services/events/comingEvents';
import { convocationsOf } from '@/services/events/eventRules';
import { isItemStillOn, type SeasonCalendarItem } from '@/services/seasonCalendar';

export interface MatchScreenData {
  pendingConvocations: TeamEvent[];
  myUpcomingEvents: TeamEvent[];
  nextItem: SeasonCalendarItem | undefined;
}

/**
 * What runs and lies ahead of a user: an event keeps its card while people are late and the roll is called. The lists update with the records, not the clock, so no card vanishes
 * under a finger.
 */
export function useMatchScreenData(
  profile: User | undefined,
  events: readonly TeamEvent[],
  items: readonly SeasonCalendarItem[],
): MatchScreenData {
  return useMemo(() => {
    if (!profile) return { pendingConvocations: [], myUpcomingEvents: [], nextItem: undefined };
    return { ...convocationsOf(nextEvents(events), profile.uid), nextItem: items.find(item => isItemStillOn(item)) };
  }, [profile, events, items]);
}
