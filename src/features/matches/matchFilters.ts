/** How the calendar and the friendlies are narrowed, and what the week strip counts. */
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { addDays, isSameCalendarDay, now, startOfDay } from '@/core/time';
import { awaitsAnswer, concernsClub } from '@/services/friendlies/friendlyRules';
import { type CalendarItemKind, isItemStillOn, type SeasonCalendarItem } from '@/services/seasonCalendar';

export type CalendarKindFilter = 'all' | CalendarItemKind;
export type FriendlyStatusFilter = 'all' | 'open' | 'confirmed' | 'mine';

export interface CalendarFilter {
  search?: string;
  kind?: CalendarKindFilter;
  /** On unless it is false. */
  upcomingOnly?: boolean;
}

export interface FriendlyFilter {
  status?: FriendlyStatusFilter;
  search?: string;
  myClubId?: string;
}

export interface WeekDayCount {
  /** Local midnight. */
  date: Date;
  count: number;
  isToday: boolean;
}

/**
 * Only the search is trimmed. A blank one becomes '', which is part of any text, so it lets
 * everything through.
 */
const holds = (text: string, search: string) => text.toLowerCase().includes(search.trim().toLowerCase());

/**
 * An item that `is_off` passes `upcomingOnly` before the clock is looked at, so it stays listed.
 * Title, subtitle and city are searched one by one: a phrase that runs from one into the next
 * finds nothing.
 */
export const filterCalendarItems = (
  items: readonly SeasonCalendarItem[],
  { search = '', kind = 'all', upcomingOnly = true }: CalendarFilter,
  time = now(),
): SeasonCalendarItem[] =>
  items.filter(
    item =>
      (!upcomingOnly || item.is_off || isItemStillOn(item, time)) &&
      (kind === 'all' || item.kind === kind) &&
      [item.title, item.subtitle, item.city].some(text => holds(text, search)),
  );

/**
 * The Record type makes a new status fail to compile until it has its test here.
 */
const HAS_STATUS: Record<FriendlyStatusFilter, (match: FriendlyMatch, myClubId?: string) => boolean> = {
  all: () => true,
  open: awaitsAnswer,
  confirmed: ({ status }) => status === 'ACCEPTED',
  // Without a club id this narrows nothing, rather than hiding every friendly.
  mine: (match, myClubId) => !myClubId || concernsClub(match, myClubId),
};

/**
 * Joined into one text, so unlike in the calendar a search may span neighbouring fields. Empty
 * ones are dropped first, which leaves a single space between the rest.
 */
const wordsOf = ({ requester_club_name, opponent_club_name, city, level, category, message }: FriendlyMatch) =>
  [requester_club_name, opponent_club_name, city, level, category, message].filter(Boolean).join(' ');

export const filterFriendlyMatches = (
  matches: readonly FriendlyMatch[],
  { status = 'all', search = '', myClubId }: FriendlyFilter,
): FriendlyMatch[] => matches.filter(match => HAS_STATUS[status](match, myClubId) && holds(wordsOf(match), search));

/** Seven days from that of `from`, whatever day of the week it is. What is over counts too. */
export const countWeekEvents = (items: readonly SeasonCalendarItem[], from = now()): WeekDayCount[] =>
  Array.from({ length: 7 }, (_, day) => {
    const date = addDays(startOfDay(from), day);
    // Only the start is compared, so an item that lasts several days counts once.
    const count = items.filter(({ starts_at }) => isSameCalendarDay(starts_at, date)).length;
    return { date, count, isToday: isSameCalendarDay(date) };
  });
