/** Who has yet to answer, over a list of events, and whom a reminder would reach today. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { isSameCalendarDay, now } from '@/core/time';
import { byStart, isStillOn } from './comingEvents';
import { getPendingInviteeUids } from './eventRules';

export interface ConvocationsSummary {
  totalPendingCount: number;
  eventsWithPending: { event: TeamEvent; pendingUids: string[]; pendingCount: number }[];
}

/** An answer is still of use while the event is under way. */
export function getPendingConvocationsSummary(events: readonly TeamEvent[], time = now()): ConvocationsSummary {
  const eventsWithPending = events
    .filter(event => isStillOn(event, time))
    .flatMap(event => {
      const pendingUids = getPendingInviteeUids(event);
      return pendingUids.length > 0 ? [{ event, pendingUids, pendingCount: pendingUids.length }] : [];
    });
  const totalPendingCount = eventsWithPending.reduce((total, { pendingCount }) => total + pendingCount, 0);
  return { totalPendingCount, eventsWithPending };
}

export const REMINDED_TODAY = 'Relancé aujourd’hui';
/** For a screen that can't tell which of the two it is. */
export const NOBODY_TO_REMIND = 'Personne à relancer : tous ont répondu, ou ont déjà été relancés aujourd’hui.';

export const isRemindedToday = ({ last_reminder_at }: Pick<TeamEvent, 'last_reminder_at'>, time = now()): boolean =>
  last_reminder_at !== undefined && isSameCalendarDay(last_reminder_at, time);

/** At least one. */
export type Dates = [TeamEvent, ...TeamEvent[]];

/** By person, the dates that wait for their answer, the soonest first. Whoever was reminded of one today is left out. */
export function remindersDue(events: readonly TeamEvent[], time = now()): Map<string, Dates> {
  const due = new Map<string, Dates>();
  const { eventsWithPending } = getPendingConvocationsSummary([...events].sort(byStart), time);
  for (const { event, pendingUids } of eventsWithPending)
    for (const uid of pendingUids) {
      const dates = due.get(uid);
      if (dates) dates.push(event);
      else due.set(uid, [event]);
    }
  for (const [uid, dates] of due) if (dates.some(event => isRemindedToday(event, time))) due.delete(uid);
  return due;
}
