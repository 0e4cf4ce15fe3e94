import { useEffect, useState } from 'react';
import { MINUTE_MS, now } from '@/core/time';
import { useIsOnScreen } from './useIsOnScreen';

const thisMinute = () => Math.floor(now().getTime() / MINUTE_MS) * MINUTE_MS;

/** When the present minute began, in milliseconds. It is renewed while the screen is shown. */
export function useMinute(): number {
  const [time, setTime] = useState(thisMinute);
  const isOnScreen = useIsOnScreen();
  useEffect(() => {
    if (!isOnScreen) return;
    const tick = () => setTime(thisMinute());
    tick();
    const timer = setInterval(tick, MINUTE_MS);
    return () => clearInterval(timer);
  }, [isOnScreen]);
  return time;
}
