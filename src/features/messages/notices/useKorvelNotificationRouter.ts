import { useEffect, useLayoutEffect, useRef } from 'react';
import { isDevelopmentClient } from '@/platform/device';
import { getLastNotificationTap, type NotificationTap, onNotificationTap } from '@/platform/notifications';
import { type NotificationRouterActions, routeNotificationData } from './routeNotification';

/**
 * Those that have been followed since the application started. The platform reports its last tap again to each new
 * listener, and another shell or account must not follow it a second time.
 */
const followed = new Set<string>();

/** Follows each tap on a notification once, in the shell that is shown. */
export function useKorvelNotificationRouter(actions: NotificationRouterActions): void {
  const current = useRef(actions);
  useLayoutEffect(() => {
    current.current = actions;
  });
  useEffect(() => {
    if (isDevelopmentClient()) return;
    let isMounted = true;
    const follow = ({ id, shownAt = 0, data }: NotificationTap) => {
      const key = `${id} ${shownAt}`;
      if (!isMounted || followed.has(key)) return;
      followed.add(key);
      routeNotificationData(data, current.current);
    };
    const stop = onNotificationTap(follow);
    getLastNotificationTap().then(tap => tap && follow(tap), console.warn);
    return () => {
      isMounted = false;
      stop();
    };
  }, []);
}
