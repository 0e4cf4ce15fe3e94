import { useCallback, useEffect, useRef, useState } from 'react';
import { latest } from '@/core/latest';
import { showFailure } from '@/core/useCommand';
import { useOnce } from '@/core/useOnce';
import { healthProgramPreferencesService as progress } from '@/services/health/healthProgramPreferencesService';

/** How long a change stays on the screen before the next day follows, so that a double tap can't reach that one. */
const SHOWN_MS = 500;
const NONE: number[] = [];

/** The days of a program that a player has done, and the one that they look at. */
export function useProgramDays(uid: string, programId: string, length: number) {
  const [held, setHeld] = useState({ uid, days: NONE, selected: 1 });
  if (held.uid !== uid) setHeld({ uid, days: NONE, selected: 1 });
  const { days, selected } = held;
  const [start] = useState(latest);

  const show = useCallback(
    (changes: Partial<typeof held>) => setHeld(now => (now.uid === uid ? { ...now, ...changes } : now)),
    [uid],
  );

  useEffect(() => {
    const isNewest = start();
    const tell = (found: number[]) => isNewest() && show({ days: found });
    void progress.getCompletedDays(uid, programId, tell).then(tell);
    return () => void start();
  }, [uid, programId, start, show]);

  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  const [toggle, isToggling] = useOnce(async () => {
    start(); // what is still loading is older than this change
    const isDone = !days.includes(selected);
    const changed = isDone ? [...days, selected].sort((a, b) => a - b) : days.filter(day => day !== selected);
    show({ days: changed });
    try {
      await progress.setCompletedDays(uid, programId, changed);
    } catch (failure) {
      show({ days });
      return showFailure(failure, { fallback: 'Enregistrement impossible.' });
    }
    await new Promise(resolve => {
      pause.current = setTimeout(resolve, SHOWN_MS);
    });
    if (isDone && selected < length)
      setHeld(now => (now.uid === uid && now.selected === selected ? { ...now, selected: selected + 1 } : now));
  });

  return { days, selected, select: (day: number) => show({ selected: day }), toggle, isToggling };
}
