/** The periods of the club's calendar, and what it shows of an event. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { addDays, now, startOfDay, startOfWeek } from '@/core/time';
import { formatCount } from '@/i18n/format';
import type { ClubEventKind } from '@/kits/club/look/clubDesignSystem';
import { byStart, isCalledOff, isStillOn } from '@/services/events/comingEvents';
import { calledOffLine } from '@/services/events/eventLabels';
import { isCoachMatchEvent, isCoachTrainingEvent } from '@/services/events/eventRules';
import { CALENDAR_KINDS, resolveClubCalendarEventKind, resolveClubCalendarNav } from '../schedule/calendarKinds';
import { formatMatchClock, formatMatchDay } from '../schedule/eventCardRules';

export type ClubCalendarRange = 'day' | 'week' | 'month';

interface Period {
  since: Date;
  /** The first moment after it. */
  before: Date;
}

/**
 * Gives a half-open period: since belongs to it, before is already the next one. For 12 June at
 * 15:00, 'day' runs from 12 June 00:00 to 13 June 00:00. Both ends are built from calendar days
 * rather than by adding hours to the given moment.
 */
export function periodOf(range: ClubCalendarRange, day = now()): Period {
  if (range === 'day') return { since: startOfDay(day), before: startOfDay(addDays(day, 1)) };
  if (range === 'week') return { since: startOfWeek(day), before: addDays(startOfWeek(day), 7) };
  // Date rolls an overflowing month into the next year: for 15 December, monthFrom(1) asks for
  // month 12 and gets 1 January. Asking for day 1 also keeps a 31st from spilling over a shorter
  // month.
  const monthFrom = (offset: number) => new Date(day.getFullYear(), day.getMonth() + offset, 1);
  return { since: monthFrom(0), before: monthFrom(1) };
}

/**
 * An event that starts exactly at before is out, so one at midnight between two days counts for
 * the later day and not for both.
 */
export function isClubCalendarInRange(date: Date, range: ClubCalendarRange, day = now()): boolean {
  const { since, before } = periodOf(range, day);
  return date >= since && date < before;
}

/** The earliest first. */
export const filterClubCalendarEvents = (
  events: readonly TeamEvent[],
  range: ClubCalendarRange,
  day = now(),
): TeamEvent[] => events.filter(({ starts_at }) => isClubCalendarInRange(starts_at, range, day)).sort(byStart);

/** The next event of the period or, when it is over, its first. */
export function resolveClubCalendarHero(events: readonly TeamEvent[], at = now()): TeamEvent | undefined {
  // A called-off event can't be the hero, so the result is undefined when the list is empty or
  // everything in it is called off. The search takes the first match and doesn't sort, so the
  // caller must pass the events in order of start.
  const on = events.filter(event => !isCalledOff(event));
  return on.find(event => isStillOn(event, at)) ?? on[0];
}

export interface ClubCalendarItemModel {
  id: string;
  title: string;
  kind: ClubEventKind;
  kindLabel: string;
  clockLabel: string;
  dayLabel: string;
  /** The pane that lists its kind. */
  nav: ReturnType<typeof resolveClubCalendarNav>;
  isMatch: boolean;
  isTraining: boolean;
}

export function buildClubCalendarItemModel(event: TeamEvent): ClubCalendarItemModel {
  const kind = resolveClubCalendarEventKind(event);
  const kindLabel = CALENDAR_KINDS[kind].label;
  // A title made of spaces falls back to the label of its kind. In dayLabel the called-off part is
  // false for an event that stands, and the filter drops it so that no lone separator remains.
  return {
    id: event.id,
    title: event.title.trim() || kindLabel,
    kind,
    kindLabel,
    clockLabel: formatMatchClock(event.starts_at),
    dayLabel: [formatMatchDay(event.starts_at), isCalledOff(event) && calledOffLine(event)].filter(Boolean).join(' · '),
    nav: resolveClubCalendarNav(event),
    isMatch: isCoachMatchEvent(event),
    isTraining: isCoachTrainingEvent(event),
  };
}

const PREFIXES: Record<ClubCalendarRange, string> = { day: 'Aujourd’hui', week: 'Cette semaine', month: 'Ce mois' };

/**
 * Zero has its own wording: 'week' with 0 gives "Cette semaine · rien de planifié".
 */
export const resolveClubCalendarSubtitle = (range: ClubCalendarRange, count: number): string =>
  `${PREFIXES[range]} · ${count === 0 ? 'rien de planifié' : formatCount(count, 'événement')}`;
