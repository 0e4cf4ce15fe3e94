/** An item of the season calendar as its card names it and as it is exported. */
import { HOUR_MS } from '@/core/time';
import type { Translate } from '@/i18n/translate';
import { eventTypeIn } from '@/services/events/eventLabels';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';
import type { CalendarExportEvent } from './calendarExportService';

/**
 * Just the start is read from an item, so every export is given this length: a kick-off at 18:30
 * ends at 20:30.
 */
const EXPORTED_LENGTH_MS = 2 * HOUR_MS;

/**
 * Being called off hides the kind altogether. A team event is named by its type; one without a
 * type, like a fixture, falls back to the default label.
 */
export function calendarKindLabel({ kind, event_type, is_off }: SeasonCalendarItem, t: Translate): string {
  if (is_off) return t('match.event.calledOff');
  if (kind === 'team_event' && event_type) return eventTypeIn(t, event_type);
  return t(kind === 'friendly_match' ? 'matchs.calendar.kind.friendly' : 'match.event.default');
}

/**
 * The team event is checked first, so an item with both ids is announced as a convocation.
 */
export function calendarLinkLabel(item: SeasonCalendarItem, t: Translate): string {
  if (item.team_event_id) return t('matchs.calendar.link.convocation');
  return t(item.friendly_match_id ? 'matchs.calendar.link.friendly' : 'matchs.calendar.link.open');
}

/** A fixture has no city. */
export const withCity = (text: string, city: string): string => (city ? `${text} · ${city}` : text);

/**
 * The end is reckoned in milliseconds, so it stays two hours after the start even across a clock
 * change: 16:30Z gives 18:30Z. An empty city is passed on as it is, and the export chooses the
 * words for it.
 */
export const toExportEvent = ({ id, title, subtitle, city, starts_at }: SeasonCalendarItem): CalendarExportEvent => ({
  id,
  title,
  description: `${subtitle} • Korvel Football`,
  location: city,
  startDate: starts_at,
  endDate: new Date(starts_at.getTime() + EXPORTED_LENGTH_MS),
});
