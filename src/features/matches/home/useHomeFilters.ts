/*
 * Holds what the user has typed or picked on the calendar and friendlies pages, and derives the
 * lists that those pages show. The calendar runs through merging, sorting, search and kind, then
 * the selected day, and ends as a flat list and as groups by month. The week's counts come from
 * `appointments` alone, so no filter changes them.
 */
import { useMemo, useState } from 'react';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { isSameCalendarDay } from '@/core/time';
import { byStart } from '@/services/events/comingEvents';
import { groupByMonth, type SeasonCalendarItem, teamEventsToCalendarItems } from '@/services/seasonCalendar';
import {
  type CalendarKindFilter,
  countWeekEvents,
  type FriendlyStatusFilter,
  filterCalendarItems,
  filterFriendlyMatches,
} from '../matchFilters';

/** Gives each item its overall index, which staggers the cards' entrance. */
function staggerByMonth(items: SeasonCalendarItem[]) {
  // Shared by the months on purpose: with two items in the first month and three in the second,
  // the indexes run 0, 1 and then 2, 3, 4.
  let index = 0;
  return groupByMonth(items).map(month => ({ ...month, items: month.items.map(item => ({ item, index: index++ })) }));
}

interface Lists {
  items: readonly SeasonCalendarItem[];
  /** Those of them that are the person's own: only these are counted. */
  appointments: readonly SeasonCalendarItem[];
  /** Listed where they stood, and counted nowhere. */
  calledOff: TeamEvent[];
  matches: readonly FriendlyMatch[];
  myClubId: string | undefined;
}

/** The filters of the calendar and of the friendlies, and the filtered lists. */
export function useHomeFilters({ items, appointments, calledOff, matches, myClubId }: Lists) {
  const [calendarSearch, onCalendarSearchChange] = useState('');
  const [calendarKind, onCalendarKindChange] = useState<CalendarKindFilter>('all');
  const [selectedDay, setSelectedDay] = useState<Date>();
  const [amicauxSearch, onAmicauxSearchChange] = useState('');
  const [amicauxStatus, onAmicauxStatusChange] = useState<FriendlyStatusFilter>('all');

  const weekDays = useMemo(() => countWeekEvents(appointments), [appointments]);
  const calendar = useMemo(() => {
    // The spread makes a new array, so sorting doesn't reorder the caller's list. Sorting after
    // the merge puts called-off events among the others by start.
    const all = [...items, ...teamEventsToCalendarItems(calledOff)].sort(byStart);
    const listed = filterCalendarItems(all, { search: calendarSearch, kind: calendarKind }).filter(
      item => !selectedDay || isSameCalendarDay(item.starts_at, selectedDay),
    );
    // Items marked `is_off` stay in the month groups but are left out of the flat list.
    return {
      filteredCalendar: listed.filter(item => !item.is_off),
      staggeredCalendarGroups: staggerByMonth(listed),
    };
  }, [items, calledOff, calendarSearch, calendarKind, selectedDay]);
  const filteredMatches = useMemo(
    () => filterFriendlyMatches(matches, { status: amicauxStatus, search: amicauxSearch, myClubId }),
    [matches, amicauxStatus, amicauxSearch, myClubId],
  );

  // Picking the selected day again clears it. Days are compared by calendar date, as two `Date`
  // objects for the same day are not equal.
  const onSelectDay = (day: Date) =>
    setSelectedDay(selected => (selected && isSameCalendarDay(selected, day) ? undefined : day));

  return {
    ...calendar,
    ...{ weekDays, selectedDay, onSelectDay },
    ...{ calendarSearch, onCalendarSearchChange, calendarKind, onCalendarKindChange },
    ...{ filteredMatches, amicauxSearch, onAmicauxSearchChange, amicauxStatus, onAmicauxStatusChange },
  };
}

export type HomeFilters = ReturnType<typeof useHomeFilters>;
