import { useEffect, useEffectEvent } from 'react';
import { waitAtMost } from '@/core/timeLimit';
import { lateComponent } from '@/navigation/lateComponent';
import type { BrandSessionRevealProps } from './BrandSessionReveal';

const LONGEST_WAIT_MS = 1000;

const reveal = lateComponent(() => import('./BrandSessionReveal').then(({ BrandSessionReveal }) => BrandSessionReveal));

/** For whoever knows that a reveal is likely to follow. */
export const prefetchSessionReveal = reveal.fetch;

/** The reveal, out of the first script. One that can't be fetched in time counts as played: nobody waits for it. */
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
