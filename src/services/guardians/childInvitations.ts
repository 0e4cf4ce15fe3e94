/** What still waits for an answer in the name of a guardian's children. */
import type { GuardianNotification } from '@/core/records/guardianNotification';
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import type { Listener } from '@/core/useLive';
import { eventLists } from '../events/eventLists';
import { getPendingConvocationsSummary } from '../events/pendingConvocations';
import { NOTICES_LISTED } from './guardianNotifications';

export interface ChildInvitation {
  childUid: string;
  eventId: string;
  /** A seat in somebody's car, which the child has asked for. */
  isRide: boolean;
  title: string;
  startsAt: Date | null;
}

export type EventsOfChildren = ReadonlyMap<string, readonly TeamEvent[]>;

/** Each child's coming events, live. One whose events can't be read has none here; the child's own page says why. */
export function followEventsOfChildren({ onChange }: Listener<EventsOfChildren>, ...childUids: string[]): () => void {
  const known = new Map<string, readonly TeamEvent[]>();
  const put = (childUid: string, events: readonly TeamEvent[]) => {
    known.set(childUid, events);
    if (known.size === childUids.length) onChange(new Map(known));
  };
  if (childUids.length === 0) onChange(known);
  const stops = childUids.map(uid =>
    eventLists.followForUser(uid, undefined, {
      onChange: events => put(uid, events),
      onFailure(failure) {
        console.warn('[childInvitations]', failure);
        put(uid, []);
      },
    }),
  );
  return () => {
    for (const stop of stops) stop();
  };
}

/**
 * Notices stay as they were sent, so the events themselves say what is still open; the notices say what the guardian has
 * marked as read. An older one than the list holds counts as read. The soonest first.
 */
export function invitationsOf(
  eventsOf: EventsOfChildren,
  notices: readonly GuardianNotification[],
  at = now(),
): ChildInvitation[] {
  const isUnread = (childUid: string, eventId: string) => {
    const notice = notices.find(({ child_uid, event_id }) => child_uid === childUid && event_id === eventId);
    return notice ? notice.read_at === null : notices.length < NOTICES_LISTED;
  };
  const convocations = [...eventsOf].flatMap(([childUid, events]) =>
    getPendingConvocationsSummary(events, at)
      .eventsWithPending.filter(
        ({ event, pendingUids }) => pendingUids.includes(childUid) && isUnread(childUid, event.id),
      )
      .map(({ event: { id, title, starts_at } }) => ({
        childUid,
        eventId: id,
        isRide: false,
        title,
        startsAt: starts_at,
      })),
  );
  const rides = notices
    .filter(
      ({ source, read_at, event_starts_at: start }) =>
        source === 'carpool_offers' && !read_at && (!start || start > at),
    )
    .map(notice => ({
      childUid: notice.child_uid,
      eventId: notice.event_id,
      isRide: true,
      title: notice.event_title,
      startsAt: notice.event_starts_at,
    }));
  return [...convocations, ...rides].sort((a, b) => Number(a.startsAt) - Number(b.startsAt));
}
