import { useEffect, useLayoutEffect, useRef } from 'react';
import { bestEffort } from '@/core/bestEffort';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { roleAmong } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { useAppTheme } from '@/core/session/useProductLine';
import { now } from '@/core/time';
import type { CalendarEntity } from '@/services/brain/calendarEntities';
import { useKorvelBrain } from '@/services/brain/useKorvelBrain';
import { isCalendarSyncEnabled, setLastCalendarSyncAt } from './calendarSyncSettings';
import { syncEntitiesToDeviceCalendar } from './syncDeviceCalendar';

/** How long the calendar must stay unchanged before it is synced. */
const REST_MS = 8000;

const hasNoSeason = roleAmong('physio', 'sponsor');

/** Changes when an entry comes or goes, or says something else. */
const signatureOf = (calendar: readonly CalendarEntity[]) =>
  JSON.stringify(calendar.map(({ id, title, startsAt, city }) => [id, title, startsAt, city]));

async function syncInBackground(user: User, calendar: readonly CalendarEntity[]): Promise<void> {
  if (!(await isCalendarSyncEnabled(user.uid)) || !(await syncEntitiesToDeviceCalendar(user, calendar))) return;
  await setLastCalendarSyncAt(user.uid, now().getTime());
}

export function useDeviceCalendarSync(profile: User | undefined, productLine: ProductLine): void {
  const person = hasNoSeason(profile?.role) ? undefined : profile;
  const { ownCalendar } = useKorvelBrain(person, productLine);
  const newest = useRef({ person, ownCalendar });
  useLayoutEffect(() => {
    newest.current = { person, ownCalendar };
  });

  const uid = person?.uid;
  const signature = signatureOf(ownCalendar);
  // An empty calendar is synced too: its last event may just have been deleted.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new signature restarts the wait
  useEffect(() => {
    if (!uid) return;
    const timer = setTimeout(() => {
      const { person, ownCalendar } = newest.current;
      if (person) void bestEffort('[calendar] sync', () => syncInBackground(person, ownCalendar));
    }, REST_MS);
    return () => clearTimeout(timer);
  }, [uid, signature]);
}

export function DeviceCalendarSync() {
  useDeviceCalendarSync(useAuth().profile, useAppTheme().productLine);
  return null;
}
