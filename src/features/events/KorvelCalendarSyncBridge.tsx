import { lateComponent } from '@/navigation/lateComponent';
import { hasCalendar } from '@/platform/calendar';

const sync = lateComponent<object>(async () => (await import('./calendar/DeviceCalendarSync')).DeviceCalendarSync);

/** Lets a person's events follow into the device's calendar. A browser has none, and is spared the script and reads. */
export function KorvelCalendarSyncBridge() {
  const isWanted = hasCalendar();
  const { Component } = sync.useArrival(isWanted);
  return isWanted && Component ? <Component /> : null;
}
