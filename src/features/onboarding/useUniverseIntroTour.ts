import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { now } from '@/core/time';
import { korvelHaptics } from '@/motion/haptics';

const START_DELAY_MS = 500;
const FIRST_DWELL_MS = 1200;
const DWELL_MS = 1900;
/** A press that comes sooner after a turn was aimed at the page before. */
const REACTION_MS = 600;

interface Tour {
  /** As it is when the pager first shows. */
  enabled: boolean;
  /** How many pages there are. */
  count: number;
  onStep: (index: number) => void;
}

/** Shows one universe after the other and returns to the first, unless the user takes the lead. */
export function useUniverseIntroTour({ enabled, count, onStep }: Tour) {
  const [isTouring, setTouring] = useState(enabled);
  const turnedAt = useRef<number>(undefined);
  const step = useEffectEvent(onStep);
  useEffect(() => {
    if (!isTouring || count <= 1) return;
    let timer: ReturnType<typeof setTimeout>;
    const show = (index: number) => {
      if (index > 0) {
        korvelHaptics.tabSwitch();
        turnedAt.current = now().getTime();
      }
      step(index % count);
      if (index === count) return setTouring(false);
      timer = setTimeout(() => show(index + 1), index === 0 ? FIRST_DWELL_MS : DWELL_MS);
    };
    timer = setTimeout(() => show(0), START_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isTouring, count]);
  return {
    isTouring: isTouring && count > 1,
    /** Under a finger, nothing may change any more. */
    holdTour: () => setTouring(false),
    /** Tells whether the press that ends it was meant for what is shown now. */
    endTour(): boolean {
      const isMeant = turnedAt.current === undefined || now().getTime() - turnedAt.current >= REACTION_MS;
      turnedAt.current = undefined;
      setTouring(false);
      return isMeant;
    },
  };
}
