/** The calendar as the recommendations see it, and what the device's own calendar gets of it. */
import { now } from '@/core/time';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { CalendarEvent } from '@/platform/calendar';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';

const MINUTE_MS = 60_000;
const MAX_ENTITIES = 20;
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

export interface DeviceCalendarDraft extends CalendarEvent {
  entityId: string;
}

/** What began within the last hour is still under way. */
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

export const mergeCalendarEntities = (
  { seasonItems }: { seasonItems: readonly SeasonCalendarItem[] },
  time = now(),
): CalendarEntity[] =>
  current(seasonItems.map(entityOf), time)
    .sort((a, b) => a.startsAt.getTime() - b.startsAt.getTime())
    .slice(0, MAX_ENTITIES);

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
