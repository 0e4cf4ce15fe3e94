import { useMemo, useState } from 'react';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { isSameCalendarDay } from '@/core/time';
import { groupByMonth, type SeasonCalendarItem } from '@/services/seasonCalendar';
import {
  type CalendarKindFilter,
  countWeekEvents,
  type FriendlyStatusFilter,
  filterCalendarItems,
  filterFriendlyMatches,
} from '../matchFilters';

/** Gives each item its overall index, which staggers the cards' entrance. */
function staggerByMonth(items: SeasonCalendarItem[]) {
  let index = 0;
  return groupByMonth(items).map(month => ({ ...month, items: month.items.map(item => ({ item, index: index++ })) }));
}

interface Lists {
  items: readonly SeasonCalendarItem[];
  matches: readonly FriendlyMatch[];
  myClubId: string | undefined;
}

/** The filters of the calendar and of the friendlies, and the filtered lists. */
export function useHomeFilters({ items, matches, myClubId }: Lists) {
  const [calendarSearch, onCalendarSearchChange] = useState('');
  const [calendarKind, onCalendarKindChange] = useState<CalendarKindFilter>('all');
  const [selectedDay, setSelectedDay] = useState<Date>();
  const [amicauxSearch, onAmicauxSearchChange] = useState('');
  const [amicauxStatus, onAmicauxStatusChange] = useState<FriendlyStatusFilter>('all');

  const weekDays = useMemo(() => countWeekEvents(items), [items]);
  const calendar = useMemo(() => {
    const filteredCalendar = filterCalendarItems(items, { search: calendarSearch, kind: calendarKind }).filter(
      item => !selectedDay || isSameCalendarDay(item.starts_at, selectedDay),
    );
    return { filteredCalendar, staggeredCalendarGroups: staggerByMonth(filteredCalendar) };
  }, [items, calendarSearch, calendarKind, selectedDay]);
  const filteredMatches = useMemo(
    () => filterFriendlyMatches(matches, { status: amicauxStatus, search: amicauxSearch, myClubId }),
    [matches, amicauxStatus, amicauxSearch, myClubId],
  );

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
