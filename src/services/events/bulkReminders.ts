/** Reminds everybody who hasn't answered: one notice for each person, once a day, whoever of the staff asks for it. */
import { serverTimestamp } from 'firebase/firestore';
import { orEmpty } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { tell } from '../notices/tell';
import { reminder } from '../notices/whoHears';
import type { TeamEventActor } from './eventAccess';
import { reachedBy } from './eventReach';
import { teamEvents } from './eventRecords';
import { getPendingInviteeUids } from './eventRules';
import { getPendingConvocationsSummary, remindersDue } from './pendingConvocations';

export interface BulkRsvpReminderResult {
  /** Events that somebody was reminded of. */
  eventCount: number;
  /** Reminders that reached an inbox or the push outbox, one for each person. */
  remindedCount: number;
  recipientUids: string[];
}

/** The events that somebody is to be reminded of. */
const eventsDue = (events: readonly TeamEvent[], time: Date): TeamEvent[] => [
  ...new Set([...remindersDue(events, time).values()].flat()),
];

const stamp = (last_reminder_at: Date | null) => ({ last_reminder_at, updated_at: serverTimestamp() });

/** Marks the events first, so that a colleague who asks at the same moment reminds nobody again. Returns them as they were. */
const claimFor = (events: readonly TeamEvent[], time: Date): Promise<TeamEvent[]> =>
  transact(async tx => {
    const found = await Promise.all(events.map(({ id }) => teamEvents.getIn(tx, id)));
    const stored = found.flatMap(event => {
      if (!event) return [];
      // After a lost response, the mark is our own.
      const isOwnMark = event.last_reminder_at?.getTime() === time.getTime();
      return [isOwnMark ? { ...event, last_reminder_at: undefined } : event];
    });
    for (const { id } of eventsDue(stored, time)) tx.update(teamEvents.at(id), stamp(time));
    return stored;
  });

const unclaim = (events: readonly TeamEvent[]): Promise<void> =>
  transact(async tx => {
    for (const { id, last_reminder_at } of events) tx.update(teamEvents.at(id), stamp(last_reminder_at ?? null));
  });

async function withReachedInvitees(event: TeamEvent): Promise<TeamEvent> {
  const invitee_uids = await orEmpty(reachedBy(event, getPendingInviteeUids(event)), '[reminders] reachedBy');
  return { ...event, invitee_uids };
}

/** The access rules, not the actor, decide whose reminders arrive: those of the event's staff. */
export async function executeBulkRsvpReminders(
  events: readonly TeamEvent[],
  _actor?: TeamEventActor,
): Promise<BulkRsvpReminderResult> {
  const time = now();
  const awaited = getPendingConvocationsSummary(events, time).eventsWithPending.map(({ event }) => event);
  const claimed = await claimFor(awaited, time);
  const due = [...remindersDue(await Promise.all(claimed.map(withReachedInvitees)), time)];
  const counts = await Promise.all(due.map(([uid, dates]) => tell(reminder(uid, dates))));
  const reached = due.filter((_, index) => counts[index]);
  if (reached.length === 0) await bestEffort('[reminders] unclaim', () => unclaim(eventsDue(claimed, time)));
  return {
    eventCount: new Set(reached.flatMap(([, dates]) => dates)).size,
    remindedCount: reached.length,
    recipientUids: reached.map(([uid]) => uid),
  };
}
