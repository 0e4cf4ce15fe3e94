import { useMemo, useState } from 'react';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { isCalledOff } from '@/services/events/comingEvents';
import { useClubEventsBetween } from '../schedule/useClubEvents';
import {
  type ClubCalendarRange,
  filterClubCalendarEvents,
  readPeriodOf,
  resolveClubCalendarHero,
} from './clubCalendarRules';

/** The club's events of one day, one week or one month. */
export function useClubCalendar() {
  const [range, setRange] = useState<ClubCalendarRange>('week');
  const { since, before } = readPeriodOf(range);
  const { events, source } = useClubEventsBetween(since, before, useClubWorkspace());
  const { shown, hero, others, planned } = useMemo(() => {
    const inRange = filterClubCalendarEvents(events, range);
    const next = resolveClubCalendarHero(inRange);
    return {
      shown: inRange,
      hero: next,
      others: inRange.filter(event => event !== next),
      planned: inRange.filter(event => !isCalledOff(event)).length,
    };
  }, [events, range]);
  return { source, range, setRange, shown, hero, others, planned };
}
