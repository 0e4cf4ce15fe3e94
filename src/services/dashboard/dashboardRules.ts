/** Derives a home screen's data from a user's records. */
import { computeKorvelPulse, type KorvelPulse } from '@/core/accounts/pulse';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { isMap } from '@/core/records/read';
import type { RecruitmentApplication, RecruitmentStats } from '@/core/records/recruitment';
import type { TeamEvent } from '@/core/records/teamEvent';
import { type User, userFromFirestore } from '@/core/records/user';
import { now } from '@/core/time';
import { nextEvents } from '../events/comingEvents';
import { convocationsOf } from '../events/eventRules';
import { concernsClub } from '../friendlies/friendlyRules';
import { appointmentsOf, ownCalendarOf } from '../ownCalendar';
import { isItemStillOn, mergeSeasonCalendar, type SeasonCalendarItem } from '../seasonCalendar';

const CALENDAR_ITEMS = 12;
const OPEN_MATCHES = 5;

export interface DashboardRecords {
  stats?: RecruitmentStats;
  teamEvents: TeamEvent[];
  /** All clubs' matches, not only the user's. */
  matches: FriendlyMatch[];
  detections: TeamEvent[];
  /** Newest first; only players have any. */
  myApplications: RecruitmentApplication[];
}

export interface Dashboard extends Omit<DashboardRecords, 'matches'> {
  pulse: KorvelPulse;
  calendarItems: SeasonCalendarItem[];
  /** Without other teams' dates and other clubs' offers, which are no appointments of this person. */
  appointments: SeasonCalendarItem[];
  /** Of the whole calendar, so it may lie beyond `calendarItems`. */
  nextItem?: SeasonCalendarItem;
  /**
   * Only the user's own, picked before the calendar is cut, so that the club's events don't crowd
   * them out.
   */
  ownCalendarItems: SeasonCalendarItem[];
  pendingConvocations: TeamEvent[];
  myUpcomingEvents: TeamEvent[];
  openMatches: FriendlyMatch[];
  /** The two calendar fields come from the device's cache. */
  fromCache: boolean;
}

export const NO_RECORDS: DashboardRecords = { teamEvents: [], matches: [], detections: [], myApplications: [] };

/** Whoever has no club organizes under their own id. */
export const clubIdOf = (user: User): string => user.profile.club_id || user.uid;

const isOpen = (match: FriendlyMatch) => match.status === 'OPEN';

/** The person's events, their club's friendlies, and those that any club may still accept. */
export function calendarOf(user: User, { teamEvents, matches }: DashboardRecords): SeasonCalendarItem[] {
  return mergeSeasonCalendar(
    teamEvents,
    matches.filter(match => isOpen(match) || concernsClub(match, clubIdOf(user))),
  );
}

const calendarFields = (calendar: SeasonCalendarItem[], time: Date) => ({
  calendarItems: calendar.slice(0, CALENDAR_ITEMS),
  nextItem: calendar.find(item => isItemStillOn(item, time)),
});

export function buildDashboard(user: User, records: DashboardRecords, time = now()): Dashboard {
  const { matches, ...lists } = records;
  const coming = nextEvents(records.teamEvents, time);
  const { pendingConvocations, myUpcomingEvents } = convocationsOf(coming, user.uid);
  return {
    ...lists,
    ...calendarFields(calendarOf(user, records), time),
    appointments: appointmentsOf(user, records.teamEvents, matches).slice(0, CALENDAR_ITEMS),
    ownCalendarItems: ownCalendarOf(user, records.teamEvents, matches),
    pendingConvocations,
    myUpcomingEvents,
    openMatches: matches.filter(isOpen).slice(0, OPEN_MATCHES),
    pulse: computeKorvelPulse(user, {
      pendingConvocations: pendingConvocations.length,
      applicationsCount: records.myApplications.length,
      upcomingEvents: myUpcomingEvents.length,
    }),
    fromCache: false,
  };
}

/** Before the first response: no records, and the pulse of a player who has filled in nothing. */
export const BLANK_DASHBOARD = buildDashboard(userFromFirestore('', {}), NO_RECORDS);

export const withCachedCalendar = (dashboard: Dashboard, cached: SeasonCalendarItem[], time = now()): Dashboard => ({
  ...dashboard,
  ...calendarFields(cached, time),
  fromCache: true,
});

/** The backend gives the entries of a map in no fixed order. */
const inNameOrder = (_name: string, value: unknown) =>
  isMap(value) ? Object.fromEntries(Object.entries(value).sort(([a], [b]) => (a < b ? -1 : 1))) : value;

/**
 * A key that changes only when the user record changes in a way that is worth a reload. A minor's
 * device writes its minutes and its journal to the record all day, each time with a new timestamp,
 * and a missing `created_at` reads as now.
 */
export const revisionOf = ({ parental_runtime, parental_settings, created_at, updated_at, ...rest }: User): string =>
  JSON.stringify(rest, inNameOrder);
