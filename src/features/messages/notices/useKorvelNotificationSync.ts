import { useEffect, useLayoutEffect, useRef } from 'react';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { totalCarpoolAvailableSeats } from '@/services/carpool/eventCarpoolRules';
import { userRsvp } from '@/services/events/eventRules';
import type { NotificationSyncFlags } from '@/services/reminders/localNoticeRules';
import { syncKorvelLocalNotifications } from '@/services/reminders/localNotifications';

/** Several lists arrive one after the other. */
const REST_MS = 1200;

interface Calendar {
  /** Undefined until they have been read: reminders must not be cancelled for events that are only unknown. */
  events: TeamEvent[] | undefined;
  matches: FriendlyMatch[];
}

/** Changes with whatever a reminder says or when it is shown, and not with a minor's minutes of screen time. */
export const signatureOf = ({ uid, city }: User, { events, matches }: Calendar, flags: NotificationSyncFlags): string =>
  JSON.stringify([
    uid,
    city,
    flags.mercatoIncomplete,
    flags.weeklyQuestionOpen,
    events?.map(event => [
      event.id,
      event.starts_at,
      event.title,
      userRsvp(event, uid),
      totalCarpoolAvailableSeats(event.carpool_slots),
    ]),
    matches.map(({ id, status }) => [id, status]),
  ]);

/** Keeps the device's reminders in step with the user's calendar. */
export function useKorvelNotificationSync(user: User, calendar: Calendar, flags: NotificationSyncFlags): void {
  const latest = useRef({ user, calendar, flags });
  useLayoutEffect(() => {
    latest.current = { user, calendar, flags };
  });
  const signature = calendar.events && signatureOf(user, calendar, flags);
  useEffect(() => {
    if (!signature) return;
    const timer = setTimeout(() => {
      const { user: reader, calendar: known, flags: due } = latest.current;
      void syncKorvelLocalNotifications(reader, known.events ?? [], known.matches, due);
    }, REST_MS);
    return () => clearTimeout(timer);
  }, [signature]);
}
