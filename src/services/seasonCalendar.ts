/** Team events, friendly matches and fixtures on one time line. */
import type { CompetitionFixture } from '@/core/records/competitionResults';
import { MATCH_MINUTES } from '@/core/records/eventLength';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { TeamEvent, TeamEventType } from '@/core/records/teamEvent';
import { dayKey, MINUTE_MS, now } from '@/core/time';
import { formatDate } from '@/i18n/format';
import { isCalledOff, lastsUntil } from './events/comingEvents';
import { eventTypeLabel } from './events/eventLabels';
import { formatMatchTeams, friendlyKickOff } from './friendlies/friendlyFormat';

export const CALENDAR_ITEM_KINDS = ['team_event', 'friendly_match', 'competition_fixture'] as const;
export type CalendarItemKind = (typeof CALENDAR_ITEM_KINDS)[number];

export interface SeasonCalendarItem {
  id: string;
  kind: CalendarItemKind;
  title: string;
  subtitle: string;
  starts_at: Date;
  /** The last moment at which it is still on. Without it, a match's usual length counts. */
  ends_at?: Date;
  /** Empty for a fixture. */
  city: string;
  event_type?: TeamEventType;
  team_event_id?: string;
  friendly_match_id?: string;
  competition_fixture_id?: string;
  /** It was called off: the subtitle says why. Only a list that marks such items shows them. */
  is_off?: boolean;
}

export interface CalendarMonth {
  /** 2026-03 */
  key: string;
  /** Mars 2026 */
  label: string;
  items: SeasonCalendarItem[];
}

export const teamEventsToCalendarItems = (events: TeamEvent[]): SeasonCalendarItem[] =>
  events.map(event => ({
    id: `event-${event.id}`,
    kind: 'team_event',
    title: event.title,
    subtitle: isCalledOff(event)
      ? (event.cancellation_reason ?? '')
      : `${eventTypeLabel(event.event_type)} · ${event.organizer_name}`,
    starts_at: event.starts_at,
    ends_at: lastsUntil(event),
    city: event.city,
    event_type: event.event_type,
    team_event_id: event.id,
    competition_fixture_id: event.competition_fixture_id,
    ...(isCalledOff(event) && { is_off: true }),
  }));

export const friendlyMatchesToCalendarItems = (matches: FriendlyMatch[]): SeasonCalendarItem[] =>
  matches.map(match => ({
    id: `match-${match.id}`,
    kind: 'friendly_match',
    title: formatMatchTeams(match),
    subtitle: `Match amical · ${match.level_type}`,
    starts_at: friendlyKickOff(match),
    city: match.city,
    friendly_match_id: match.id,
  }));

export const competitionFixturesToCalendarItems = (fixtures: CompetitionFixture[]): SeasonCalendarItem[] =>
  fixtures.map(fixture => ({
    id: `comp-${fixture.id}`,
    kind: 'competition_fixture',
    title: `${fixture.home_name} vs ${fixture.away_name}`,
    subtitle: `Compétition · J${fixture.matchday}`,
    starts_at: fixture.kickoff_at,
    city: '',
    competition_fixture_id: fixture.id,
    team_event_id: fixture.team_event_id ?? undefined,
  }));

/** Like `isStillOn` of an event. */
export const isItemStillOn = ({ starts_at, ends_at, is_off }: SeasonCalendarItem, at = now()): boolean =>
  !is_off && (ends_at ?? new Date(starts_at.getTime() + MATCH_MINUTES * MINUTE_MS)) >= at;

/** An item shows no status, so a match that was called off would pass for an appointment. */
const isOn = ({ status }: FriendlyMatch) => status !== 'CANCELLED' && status !== 'DECLINED';

/** Of those that start together, team events come first and fixtures last. */
export const mergeSeasonCalendar = (
  events: TeamEvent[],
  matches: FriendlyMatch[],
  fixtures: CompetitionFixture[] = [],
): SeasonCalendarItem[] =>
  [
    ...teamEventsToCalendarItems(events),
    ...friendlyMatchesToCalendarItems(matches.filter(isOn)),
    ...competitionFixturesToCalendarItems(fixtures),
  ].sort((a, b) => a.starts_at.getTime() - b.starts_at.getTime());

/** By the device's own months, in the order in which they are first met. */
export function groupByMonth(items: SeasonCalendarItem[]): CalendarMonth[] {
  const months = new Map<string, CalendarMonth>();
  for (const item of items) {
    const key = dayKey(item.starts_at).slice(0, -3);
    const month = months.get(key) ?? { key, label: monthLabel(item.starts_at), items: [] };
    month.items.push(item);
    months.set(key, month);
  }
  return [...months.values()];
}

const monthLabel = (date: Date) => formatDate(date, 'month').replace(/^./, first => first.toUpperCase());

/** sam. 14 mars, 08:30 */
export const formatCalendarDate = (date: Date): string => formatDate(date, 'weekdayTime');
