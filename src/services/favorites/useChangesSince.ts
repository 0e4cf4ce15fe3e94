import { useCallback, useLayoutEffect, useRef, useState } from 'react';

const NONE = new Map<string, never>();

/** What the user has changed in a list since it was read. A new reading of the list includes it, and drops it here. */
export function useChangesSince<Value>(list: unknown) {
  const [noted, setNoted] = useState<{ list: unknown; changes: ReadonlyMap<string, Value> }>({ list, changes: NONE });
  const newest = useRef(list);
  useLayoutEffect(() => {
    newest.current = list;
  });
  const note = useCallback((key: string, value: Value) => {
    const { current } = newest;
    setNoted(before => ({
      list: current,
      changes: new Map([...(before.list === current ? before.changes : NONE), [key, value]]),
    }));
  }, []);
  return { changes: noted.list === list ? noted.changes : NONE, note };
}
