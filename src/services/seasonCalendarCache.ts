/** Each person's last calendar on this device, to show before the backend answers and when it can't be reached. */
import { bestEffort } from '@/core/bestEffort';
import { anyOf, oneOf, optionalDate, optionalListOf, type Stored, textOnly, toMap, toText } from '@/core/records/read';
import type { TeamEventType } from '@/core/records/teamEvent';
import { DAY_MS, now } from '@/core/time';
import { getStoredJson, setStored } from '@/platform/deviceStore';
import { CALENDAR_ITEM_KINDS, type SeasonCalendarItem } from './seasonCalendar';

const VALID_MS = 7 * DAY_MS;

/**
 * The uid is part of the key, so two accounts that use the same device don't read each other's
 * calendar.
 */
const keyOf = (uid: string) => `korvel:season-calendar:${uid}`;

/**
 * An item needs an id, a known kind and a readable start, because the calendar is sorted and
 * grouped by start. Without one of them the whole item is dropped; the other fields may be
 * missing.
 */
function readItem(stored: Stored): SeasonCalendarItem | undefined {
  const id = textOnly(stored.id);
  const kind = oneOf(stored.kind, CALENDAR_ITEM_KINDS);
  const starts_at = optionalDate(stored.starts_at);
  if (!id || !kind || !starts_at) return undefined;
  return {
    id,
    kind,
    title: toText(stored.title),
    subtitle: toText(stored.subtitle),
    starts_at,
    ends_at: optionalDate(stored.ends_at),
    city: toText(stored.city),
    event_type: anyOf<TeamEventType>(stored.event_type),
    team_event_id: textOnly(stored.team_event_id),
    friendly_match_id: textOnly(stored.friendly_match_id),
    competition_fixture_id: textOnly(stored.competition_fixture_id),
  };
}

/** Undefined for an entry that is missing, broken or older than a week. */
export async function loadSeasonCalendarCache(uid: string): Promise<SeasonCalendarItem[] | undefined> {
  const entry = toMap(await getStoredJson(keyOf(uid)));
  const cachedAt = optionalDate(entry.cachedAt);
  // An entry exactly seven days old still counts; one millisecond more and it is ignored.
  if (!cachedAt || now().getTime() - cachedAt.getTime() > VALID_MS) return undefined;
  // `readItem` gives undefined for a damaged item, and the filter drops it, so the others still
  // show.
  return optionalListOf(entry.items, readItem)?.filter(item => item !== undefined);
}

/**
 * JSON turns the dates into text, which is why loading passes them through `optionalDate`.
 */
export const saveSeasonCalendarCache = (uid: string, items: SeasonCalendarItem[]): Promise<void> =>
  bestEffort('[seasonCalendar] saveSeasonCalendarCache', () =>
    setStored({ [keyOf(uid)]: JSON.stringify({ cachedAt: now(), items }) }),
  );
