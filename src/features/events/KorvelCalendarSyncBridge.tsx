import { lateComponent } from '@/navigation/lateComponent';
import { hasCalendar } from '@/platform/calendar';

const sync = lateComponent<object>(async () => (await import('./calendar/DeviceCalendarSync')).DeviceCalendarSync);

/**
 * Syncs the user's events to the device's calendar. A browser has none, and skips the script and
 * the reads.
 */
export function KorvelCalendarSyncBridge() {
  const isWanted = hasCalendar();
  const { Component } = sync.useArrival(isWanted);
  return isWanted && Component ? <Component /> : null;
}
