import { useCallback, useEffect, useLayoutEffect, useRef, useState, useSyncExternalStore } from 'react';
import { latest } from './latest';
import type { Held, Reading } from './readings';

export interface LoadState {
  /** Until this screen's own question is answered, well or badly. What was there before stays meanwhile. */
  loading: boolean;
  /** Why the last read failed. */
  error?: unknown;
  /** Reads again; ends when the answer is held, and never fails. */
  refresh: () => Promise<void>;
}

const NOTHING = {};

/**
 * Shows a shared reading, or nothing without one. It is read when the screen arrives and when the question changes,
 * which starts afresh; a new `revision` reads the same question again.
 *
 * `loading` is each screen's own: a card that set it for all would make its screen hide it, and then ask again for ever.
 */
export function useReading<Value>(reading: Reading<Value> | undefined, revision?: string): Held<Value> & LoadState {
  const key = reading?.key;
  // biome-ignore lint/correctness/useExhaustiveDependencies: readings with the same key hold the same answers
  const hold = useCallback((onChange: () => void) => reading?.hold(onChange) ?? (() => {}), [key]);
  const { value, error } = useSyncExternalStore(hold, (): Held<Value> => reading?.get() ?? NOTHING);

  // A refresh that an older command calls asks for what the screen shows by then, if it is still there.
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
      await asked?.[way]().catch(() => undefined); // the failure is held with the reading
      if (isNewest()) setAnsweredKey(asked?.key);
    },
    [start],
  );

  const before = useRef({ key, revision });
  useEffect(() => {
    const isRevised = before.current.key === key && before.current.revision !== revision;
    before.current = { key, revision };
    void ask(isRevised ? 'refresh' : 'open');
  }, [key, revision, ask]);

  const refresh = useCallback(() => ask('refresh'), [ask]);
  const loading = key !== undefined && answeredKey !== key;
  return { value, loading, error: loading ? undefined : error, refresh };
}
