import { useMemo, useState } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { dayKey } from '@/core/time';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { eventLists } from '@/services/events/eventLists';
import {
  type ClubCalendarRange,
  filterClubCalendarEvents,
  readPeriodOf,
  resolveClubCalendarHero,
} from './clubCalendarRules';

/** `_day` reads again after midnight. */
async function readMonth(clubId: string | undefined, _day: string): Promise<TeamEvent[]> {
  const { since, before } = readPeriodOf();
  return clubId ? eventLists.listForClubBetween(clubId, since, before) : [];
}

/** The club's events of one day, one week or one month. */
export function useClubCalendar() {
  const { clubId } = useClubWorkspace();
  const [range, setRange] = useState<ClubCalendarRange>('week');
  const source = useLatest(readMonth, clubId, dayKey());
  const events = loadedValue(source);
  const { hero, others } = useMemo(() => {
    const shown = filterClubCalendarEvents(events ?? [], range);
    const next = resolveClubCalendarHero(shown);
    return { hero: next, others: shown.filter(event => event !== next) };
  }, [events, range]);
  return { source, isLoaded: events !== undefined, range, setRange, hero, others };
}
