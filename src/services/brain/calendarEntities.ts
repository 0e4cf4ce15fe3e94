/** The calendar as the recommendations see it, and what the device's own calendar gets of it. */
import { atTime, now } from '@/core/time';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { CalendarEvent } from '@/platform/calendar';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';

const MINUTE_MS = 60_000;
const MAX_ENTITIES = 20;
const FIRST_GOAL_HOUR = 18;
const MAX_DRAFTS = 12;

export interface CalendarEntity {
  id: string;
  kind: 'event' | 'match' | 'goal';
  title: string;
  subtitle: string;
  startsAt: Date;
  city: string;
  tab: MainTabKey;
  sourceId: string;
  /** Added automatically, not by the user. */
  autoAdded: boolean;
}

/** What the recommendations suggest for today. */
export interface CalendarGoal {
  id: string;
  title: string;
  reason: string;
  tab: MainTabKey;
}

export interface DeviceCalendarDraft extends CalendarEvent {
  entityId: string;
}

/** The device's own calendar keeps what began within the last hour. Nobody looks there for what runs. */
const current = (entities: readonly CalendarEntity[], time: Date) =>
  entities.filter(({ startsAt }) => startsAt.getTime() >= time.getTime() - 60 * MINUTE_MS);

export const entityOf = ({ id, kind, title, subtitle, city, starts_at }: SeasonCalendarItem): CalendarEntity => ({
  id: `cal-${id}`,
  kind: kind === 'friendly_match' ? 'match' : 'event',
  title,
  subtitle,
  startsAt: starts_at,
  city,
  tab: 'matchs',
  sourceId: id,
  autoAdded: false,
});

/** The first is for 18:00 today, and each of the others an hour after the one before. */
const entityOfGoal = ({ id, title, reason, tab }: CalendarGoal, index: number, time: Date): CalendarEntity => ({
  id: `goal-${id}`,
  kind: 'goal',
  title,
  subtitle: reason,
  startsAt: atTime(time, FIRST_GOAL_HOUR + index),
  city: '',
  tab,
  sourceId: id,
  autoAdded: true,
});

interface CalendarSources {
  seasonItems: readonly SeasonCalendarItem[];
  aiGoals?: readonly CalendarGoal[];
}

/** The earliest first. */
export const mergeCalendarEntities = ({ seasonItems, aiGoals = [] }: CalendarSources, time = now()): CalendarEntity[] =>
  current([...seasonItems.map(entityOf), ...aiGoals.map((goal, index) => entityOfGoal(goal, index, time))], time)
    .sort((a, b) => a.startsAt.getTime() - b.startsAt.getTime())
    .slice(0, MAX_ENTITIES);

/** The entry of a match that the person has just joined. */
export const onMatchJoined = (sourceId: string, startsAt: Date, title: string, city: string): CalendarEntity => ({
  id: `joined-${sourceId}`,
  kind: 'match',
  title,
  subtitle: 'Match rejoint',
  startsAt,
  city,
  tab: 'matchs',
  sourceId,
  autoAdded: true,
});

export const draftOf = ({ id, kind, title, subtitle, city, startsAt }: CalendarEntity): DeviceCalendarDraft => ({
  entityId: id,
  title: `Korvel · ${title}`,
  notes: subtitle,
  location: city,
  startDate: startsAt,
  endDate: new Date(startsAt.getTime() + (kind === 'match' ? 90 : 60) * MINUTE_MS),
});

export const buildDeviceCalendarDrafts = (entities: readonly CalendarEntity[], time = now()): DeviceCalendarDraft[] =>
  current(entities, time).slice(0, MAX_DRAFTS).map(draftOf);
