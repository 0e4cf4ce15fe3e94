import { useCallback, useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { afterTap } from '@/platform/afterTap';
import { latest } from './latest';
import type { Held, Reading } from './readings';
import { useRetryWhenOnline } from './useRetryWhenOnline';

export interface LoadState {
  /** Until this screen's own read succeeds or fails. The previous value stays meanwhile. */
  loading: boolean;
  /** Why the last read failed. */
  error?: unknown;
  /** Reads again. Resolves when the value or the error is there, and never rejects. */
  refresh: () => Promise<void>;
}

const NOTHING = {};

/**
 * Subscribes to a reading: a cached value that several screens share. It is read on mount and when
 * the reading's key changes, which starts afresh. A new `revision` reads the same key again, and so
 * does the network's return after a failure.
 *
 * `loading` is per screen: if it were shared, a card that loads on mount would be unmounted by its
 * screen, in a loop.
 */
export function useReading<Value>(reading: Reading<Value> | undefined, revision?: string): Held<Value> & LoadState {
  const key = reading?.key;
  // biome-ignore lint/correctness/useExhaustiveDependencies: readings with the same key hold the same answers
  const hold = useCallback((onChange: () => void) => reading?.hold(onChange) ?? (() => {}), [key]);
  const { value, error } = useSyncExternalStore(hold, (): Held<Value> => reading?.get() ?? NOTHING);

  // A refresh called by an older command loads what the screen shows by then, if it is still
  // mounted.
  const shown = useRef(reading);
  useLayoutEffect(() => {
    shown.current = reading;
  });
  useEffect(
    () => () => {
      shown.current = undefined;
    },
    [],
  );

  const [start] = useState(latest);
  const [answeredKey, setAnsweredKey] = useState<string>();
  const ask = useCallback(
    async (way: 'open' | 'refresh') => {
      const asked = shown.current;
      const isNewest = start();
      setAnsweredKey(undefined);
      await asked?.[way]().catch(() => undefined); // the reading stores the error
      if (isNewest()) setAnsweredKey(asked?.key);
    },
    [start],
  );

  const before = useRef({ key, revision });
  useEffect(() => {
    const isRevised = before.current.key === key && before.current.revision !== revision;
    before.current = { key, revision };
    let isOver = false;
    afterTap(() => void (isOver || ask(isRevised ? 'refresh' : 'open')));
    return () => {
      isOver = true;
    };
  }, [key, revision, ask]);

  // 'open' lets all the screens that show this reading share one new read.
  useRetryWhenOnline(error !== undefined, () => ask('open'));

  const refresh = useCallback(() => ask('refresh'), [ask]);
  const loading = key !== undefined && answeredKey !== key;
  return { value, loading, error: loading ? undefined : error, refresh };
}
