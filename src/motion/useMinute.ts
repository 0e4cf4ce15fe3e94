import { useEffect, useState } from 'react';
import { MINUTE_MS, now } from '@/core/time';

const thisMinute = () => Math.floor(now().getTime() / MINUTE_MS) * MINUTE_MS;

/**
 * When the present minute began, in milliseconds. It is renewed behind other screens too: a large screen that followed
 * whether it is shown would be rendered whole by the tap that leaves it.
 */
export function useMinute(): number {
  const [time, setTime] = useState(thisMinute);
  useEffect(() => {
    const timer = setInterval(() => setTime(thisMinute()), MINUTE_MS);
    return () => clearInterval(timer);
  }, []);
  return time;
}
