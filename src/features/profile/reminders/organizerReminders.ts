/** The coming events of an organizer that still wait for answers. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { DAY_MS, now } from '@/core/time';
import { getPendingInviteeUids } from '@/services/events/eventRules';
import { teamEventsService } from '@/services/events/teamEventsService';

export interface OrganizerReminderItem {
  event: TeamEvent;
  /** At least 1. */
  pendingCount: number;
}

const DAYS_AHEAD = 14;
const MOST_SHOWN = 5;

/** The soonest first. `events` are the person's own, in this order already. */
export const remindersOf = (events: readonly TeamEvent[]): OrganizerReminderItem[] =>
  events
    .map(event => ({ event, pendingCount: getPendingInviteeUids(event).length }))
    .filter(({ pendingCount }) => pendingCount > 0)
    .slice(0, MOST_SHOWN);

export async function readOrganizerReminders(uid: string | undefined): Promise<OrganizerReminderItem[]> {
  if (!uid) return [];
  const since = now();
  const until = new Date(since.getTime() + DAYS_AHEAD * DAY_MS + 1); // the last moment counts too
  return remindersOf(await teamEventsService.listOrganizedWithin(uid, since, until));
}
