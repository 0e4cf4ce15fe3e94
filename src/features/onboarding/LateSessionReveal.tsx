import { useEffect, useEffectEvent } from 'react';
import { waitAtMost } from '@/core/timeLimit';
import { lateComponent } from '@/navigation/lateComponent';
import type { BrandSessionRevealProps } from './BrandSessionReveal';

const LONGEST_WAIT_MS = 1000;

const reveal = lateComponent(() => import('./BrandSessionReveal').then(({ BrandSessionReveal }) => BrandSessionReveal));

/** Call when a reveal is likely to follow. */
export const prefetchSessionReveal = reveal.fetch;

/**
 * The reveal, loaded lazily. If it doesn't load in time it counts as played, so nobody waits for
 * it.
 */
export function LateSessionReveal(props: BrandSessionRevealProps) {
  const { Component: Reveal } = reveal.useArrival(false);
  const skip = useEffectEvent(props.onComplete);

  useEffect(() => {
    if (Reveal) return;
    let isAwaited = true;
    const arrival = reveal.fetch().then(hasArrived => {
      if (hasArrived) isAwaited = false;
    });
    void waitAtMost(LONGEST_WAIT_MS, arrival).then(() => isAwaited && skip());
    return () => {
      isAwaited = false;
    };
  }, [Reveal]);

  return Reveal ? <Reveal {...props} /> : null;
}
