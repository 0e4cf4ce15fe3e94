import { useEffect, useState } from 'react';
import { MINUTE_MS, now } from '@/core/time';
import { useIsOnScreen } from '@/motion/useIsOnScreen';

/** The present, in milliseconds, renewed each minute while the screen is shown. */
export function useMinute(): number {
  const [time, setTime] = useState(() => now().getTime());
  const isOnScreen = useIsOnScreen();
  useEffect(() => {
    if (!isOnScreen) return;
    const tick = () => setTime(now().getTime());
    tick();
    const timer = setInterval(tick, MINUTE_MS);
    return () => clearInterval(timer);
  }, [isOnScreen]);
  return time;
}
