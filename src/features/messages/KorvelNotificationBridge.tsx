import { lateComponent } from '@/navigation/lateComponent';

const bridge = lateComponent<object>(async () => (await import('./notices/NotificationBridge')).NotificationBridge);

/** Keeps the device's reminders, tells of new messages, and follows taps on notices within the shell around it. */
export function KorvelNotificationBridge() {
  const { Component } = bridge.useArrival(true);
  return Component ? <Component /> : null;
}
