/*
 * Holds the chosen range and follows the club's events between the two ends of that period, page
 * by page. From the loaded rows it derives the list to show, a hero and the remaining events.
 * While more pages exist, the loaded rows alone can't settle the hero or the total, so the
 * workspace's coming events join the search for the hero and a separate count supplies the total.
 * The result also bundles loading, error and refresh for the screen.
 */
import { useMemo, useState } from 'react';
import { createReadings } from '@/core/readings';
import type { TeamEvent } from '@/core/records/teamEvent';
import { loadError, loadedValue } from '@/core/useLatest';
import type { Listener } from '@/core/useLive';
import { type LivePages, useLivePages } from '@/core/useLivePages';
import { useReading } from '@/core/useReading';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { isCalledOff, isShownAsCalledOff } from '@/services/events/comingEvents';
import { eventLists } from '@/services/events/eventLists';
import { revisionOf } from '../schedule/useClubEvents';
import {
  type ClubCalendarRange,
  filterClubCalendarEvents,
  periodOf,
  resolveClubCalendarHero,
} from './clubCalendarRules';

function follow(
  listener: Listener<LivePages<TeamEvent>>,
  clubId: string | undefined,
  since: number,
  before: number,
): (() => void) | undefined {
  if (clubId) return eventLists.followClubBetween(clubId, new Date(since), new Date(before), listener);
  // Without a club there is nothing to subscribe to, so the listener gets an empty page at once
  // and there is no unsubscribe function to return.
  listener.onChange({ rows: [] });
  return undefined;
}

const counts = createReadings<number>();
/**
 * One shared array keeps the same identity between renders, so the memo below isn't recomputed
 * just because nothing has loaded.
 */
const NONE: TeamEvent[] = [];

/** The club's events of one day, one week or one month. */
export function useClubCalendar() {
  const [range, setRange] = useState<ClubCalendarRange>('week');
  const { clubId, isRead, failed, error, events: next, refresh } = useClubWorkspace();
  // periodOf builds new Date objects on each call. As milliseconds, two renders within the same
  // period give equal values.
  const since = periodOf(range).since.getTime();
  const before = periodOf(range).before.getTime();
  const pages = useLivePages(follow, clubId, since, before);
  const { more } = pages;
  const events = loadedValue(pages) ?? NONE;
  const count = () => eventLists.countClubBetween(clubId ?? '', new Date(since), new Date(before));
  // The count is asked for just when more pages exist and a club is known. Otherwise the loaded
  // rows are complete and planned is taken from their length.
  const counted = useReading(more && clubId ? counts([clubId, since, before], count) : undefined, revisionOf(next));

  const { shown, hero, others } = useMemo(() => {
    const inRange = events.filter(event => !isCalledOff(event) || isShownAsCalledOff(event));
    // The club's next event may stand on a later page.
    const known = more ? filterClubCalendarEvents([...inRange, ...next], range) : inRange;
    // An event may stand in both lists when they are joined; that does no harm here, since one
    // event is picked. The filter also sorts the joined list, which the choice of the hero relies
    // on.
    const first = resolveClubCalendarHero(known);
    // The hero may come from the coming events and be absent from the loaded rows; then others
    // holds all of shown.
    return { shown: inRange, hero: first, others: inRange.filter(({ id }) => id !== first?.id) };
  }, [events, more, next, range]);
  return {
    source: {
      // Without a club there is nothing to wait for, once that is known.
      loading: clubId ? pages.status === 'loading' : !isRead && !failed,
      error: loadError(pages) ?? (clubId ? undefined : error),
      refresh: () => Promise.all([pages.reload(), counted.refresh(), refresh()]),
      more,
    },
    range,
    setRange,
    shown,
    hero,
    others,
    /** Undefined until it is known. */
    planned: more ? counted.value : shown.filter(event => !isCalledOff(event)).length,
  };
}
