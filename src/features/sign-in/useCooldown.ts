import { useEffect, useState } from 'react';
import { now } from '@/core/time';

/**
 * The wait before another e-mail. It uses the clock, because timers pause while the user is in
 * their mail application.
 */
export function useCooldown(): [secondsLeft: number, start: (seconds: number) => void] {
  const [end, setEnd] = useState(0);
  const [left, setLeft] = useState(0);
  const isRunning = left > 0;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setLeft(Math.max(0, Math.ceil((end - now().getTime()) / 1000))), 500);
    return () => clearInterval(timer);
  }, [end, isRunning]);

  function start(seconds: number): void {
    setEnd(now().getTime() + seconds * 1000);
    setLeft(seconds);
  }
  return [left, start];
}
