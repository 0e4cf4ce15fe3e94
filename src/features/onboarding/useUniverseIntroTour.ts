import { useEffect, useEffectEvent, useState } from 'react';
import { korvelHaptics } from '@/motion/haptics';

const START_DELAY_MS = 500;
const FIRST_DWELL_MS = 1200;
const DWELL_MS = 1900;

interface Tour {
  /** As it is when the pager first shows. */
  enabled: boolean;
  /** How many pages there are. */
  count: number;
  onStep: (index: number) => void;
}

/** Shows one universe after the other, until it is over or the user takes the lead. */
export function useUniverseIntroTour({ enabled, count, onStep }: Tour) {
  const [isTouring, setTouring] = useState(enabled);
  const step = useEffectEvent(onStep);
  useEffect(() => {
    if (!isTouring || count <= 1) return;
    let timer: ReturnType<typeof setTimeout>;
    const show = (index: number) => {
      if (index >= count) return setTouring(false);
      if (index > 0) korvelHaptics.tabSwitch();
      step(index);
      timer = setTimeout(() => show(index + 1), index === 0 ? FIRST_DWELL_MS : DWELL_MS);
    };
    timer = setTimeout(() => show(0), START_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isTouring, count]);
  return { isTouring: isTouring && count > 1, endTour: () => setTouring(false) };
}
